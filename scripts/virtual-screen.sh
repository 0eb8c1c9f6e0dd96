#!/usr/bin/env bash
# Runs a command on a virtual X screen of its own. Safe to use many times at once.
set -euo pipefail
number=$(mktemp)
Xvfb -displayfd 3 -screen 0 2200x2000x24 -nolisten tcp 3>"$number" >/dev/null 2>&1 &
server=$!
trap 'kill $server 2>/dev/null; rm -f "$number"' EXIT

until [ -s "$number" ]; do
  kill -0 $server 2>/dev/null || { echo "Xvfb did not start." >&2; exit 1; }
  sleep 0.05
done
DISPLAY=":$(cat "$number")" "$@"
