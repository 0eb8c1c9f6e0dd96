#!/usr/bin/env bash
# Runs a development tool. See ./tool.sh --help for the list.
source "$(dirname "$0")/scripts/common.sh"

need_packages "${game_packages[@]}" "${test_packages[@]}" || echo "Trying without them." >&2
build tools/Grimlet.Tools

# Tools that draw get a virtual screen where there is no real one.
if [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ] && [[ " $* " =~ \ (gallery|bench|--window|--shots)\  ]]; then
  exec "$root/scripts/virtual-screen.sh" dotnet "$(program Grimlet.Tools)" "$@"
fi
exec dotnet "$(program Grimlet.Tools)" "$@"
