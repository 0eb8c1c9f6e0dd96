#!/usr/bin/env bash
# Runs a development tool. See ./tool.sh --help for the list.
source "$(dirname "$(readlink -f "$0")")/scripts/common.sh"

need_packages "${game_packages[@]}" "${test_packages[@]}" || echo "Trying without them." >&2

# The benchmark runs the code in the form in which a player gets it.
if [ "${1:-}" = bench ]; then
  tools=$(precompiled tools/Grimlet.Tools)
else
  build tools/Grimlet.Tools
  tools=$(program Grimlet.Tools)
fi

# Tools that draw get a virtual screen where there is no real one.
if [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ] && [[ " $* " =~ \ (gallery|--window|--shots)\  ]]; then
  exec "$root/scripts/virtual-screen.sh" dotnet "$tools" "$@"
fi
exec dotnet "$tools" "$@"
