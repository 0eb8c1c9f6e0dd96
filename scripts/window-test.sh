#!/usr/bin/env bash
# Starts the real program on the current X screen and plays its first moments with real mouse and key events.
source "$(dirname "$0")/common.sh"

data=$(mktemp -d)
log="$data/output.log"
dotnet "$(program Grimlet.Desktop)" --size 540x960 --data "$data" --debug >"$log" 2>&1 &
game=$!
trap 'kill $game 2>/dev/null || true; wait $game || true; rm -rf "$data"' EXIT

fail() {
  echo "The window test failed: $1" >&2
  tail -n 40 "$log" >&2
  exit 1
}

# Repeats an action until the game has logged some words.
until_logged() {
  local words=$1 deadline=$((SECONDS + 90))
  shift
  until grep -qF "$words" "$log"; do
    kill -0 $game 2>/dev/null || fail "the game ended before it logged '$words'"
    [ $SECONDS -lt $deadline ] || fail "the game never logged '$words'"
    "$@"
    sleep 0.3
  done
}

click() { xdotool mousemove --window "$window" "$1" "$2" sleep 0.1 mousedown 1 sleep 0.1 mouseup 1; }

# The height of a dialog depends on the fonts, so its right-hand button is sought down a line.
click_down_the_right() { for y in 660 700 740 780; do click 380 $y; done; }

window=$(timeout 90 xdotool search --sync --onlyvisible --name '^Grimlet$') || fail "no window opened"
until_logged "onGDPRAgreeEvent result = True" click_down_the_right
until_logged "Open LogoPanel" true

! grep -q '^Error' "$log" || fail "an error was logged: $(grep -m 3 '^Error' "$log")"
