#!/bin/sh -e
# Checks that the tables are what tools/prices writes, so that its next run undoes nobody's work, and that the map is sound.
cd "$(dirname "$0")/.."
copy=$(mktemp -d)
trap 'rm -r "$copy"' EXIT
cp -r tools tests assets "$copy"
python3 "$copy/tools/prices"                            # not by itself: many machines start nothing from /tmp
diff -r assets/config "$copy/assets/config" && diff tests/PlannedIncome.json "$copy/tests/PlannedIncome.json" || {
    echo "Change the curves in tools/prices, not what it writes, and run it."
    exit 1
}
python3 tools/map/check.py
