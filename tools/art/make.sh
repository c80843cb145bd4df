#!/bin/sh -e
# Makes all drawings anew, after a change of what they share, as the palette: tools/art/make.sh
# `git status` shows which of them look different.
cd "$(dirname "$0")"
for tool in $(grep -l __main__ ./*.py); do
    python3 "$tool"
done
