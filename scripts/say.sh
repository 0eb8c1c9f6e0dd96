#!/usr/bin/env bash
# Plays by hand from any shell: scripts/say.sh FOLDER LINE... hands each line to the game of that folder, and prints its answer.
# The first line starts the game, with its saves in the folder. For what to say, see docs/testing.md.
set -euo pipefail
root=$(cd "$(dirname "$(readlink -f "$0")")/.." && pwd)
mkdir -p "$1"
cd "$1"
shift

runs() { [ -f pid ] && kill -0 "$(cat pid)" 2>/dev/null; }

if ! runs; then
  rm -f lines answers
  mkfifo lines
  touch answers
  # Opened both ways, the pipe stays open between the lines.
  setsid "$root/tool.sh" drive --window --data saves <>lines >>answers 2>&1 &
  echo $! >pid
fi

for line; do
  runs || { echo "The game has ended." >&2; exit 1; }
  seen=$(wc -l <answers)
  echo "$line" >lines
  tail -n +$((seen + 1)) --pid "$(cat pid)" -f answers | sed '/^$/q' || true
  [ "$line" != quit ] || tail --pid "$(cat pid)" -f /dev/null
done
