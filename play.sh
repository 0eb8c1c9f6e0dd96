#!/usr/bin/env bash
# Builds Grimlet if needed and starts it. See ./play.sh --help for the options.
source "$(dirname "$(readlink -f "$0")")/scripts/common.sh"

need_packages "${game_packages[@]}" || echo "Trying without them." >&2
game=$(precompiled src/Grimlet.Desktop)
exec dotnet "$game" "$@"
