#!/bin/sh -e
# Makes all drawings again, after a change to something that they share, such as the palette: tools/art/make.sh
# `git status` shows which of them look different.
cd "$(dirname "$0")"
grep -l __main__ ./*.py | xargs -n 1 -P "$(nproc)" python3
