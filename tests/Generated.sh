#!/bin/sh -e
# Tables, ground and drawings are what their tools make, so that the next run of a tool undoes nobody's work.
cd "$(dirname "$0")/.."
copy=$(mktemp -d)
trap 'rm -r "$copy"' EXIT
cp -r tools tests assets "$copy"
(
    cd "$copy"
    tools/prices
    tools/art/make.sh
    python3 tools/map/ground.py
    python3 tools/map/plant.py
    python3 tools/map/check.py
)
diff -rq -x __pycache__ assets "$copy/assets" && diff -q tests "$copy/tests" || {
    echo "Change the tools, not what they write, and run them: tools/prices, tools/art/make.sh, tools/map/README.md"
    exit 1
}
