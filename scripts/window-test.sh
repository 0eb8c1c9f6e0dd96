#!/usr/bin/env bash
# Starts the real program on the current X screen and plays it with real mouse and key events:
# consent, logo, the first steps of the first fight, pause, the hub, the shop, and out by Esc.
# A second start is ended by the system while its sound is stuck.
source "$(dirname "$(readlink -f "$0")")/common.sh"

data=$(mktemp -d)
log="$data/output.log"
start_game() {
  : >"$log"
  dotnet "$(program Grimlet.Desktop)" --size 540x960 --data "$data" --debug >"$log" 2>&1 &
  game=$!
}

start_game
trap 'kill -KILL $game 2>/dev/null || true; wait $game || true; rm -rf "$data"' EXIT

fail() {
  echo "The window test failed: $1" >&2
  tail -n 40 "$log" >&2
  exit 1
}

# Repeats an action until the game has logged some words, or logged them $times times.
until_logged() {
  local words=$1 deadline=$((SECONDS + 90))
  shift
  until [ "$(grep -cF "$words" "$log")" -ge "${times:-1}" ]; do
    kill -0 $game 2>/dev/null || fail "the game ended before it logged '$words'"
    [ $SECONDS -lt $deadline ] || fail "the game never logged '$words'"
    "$@"
    sleep 0.3
  done
}

click() { xdotool mousemove --window "$window" "$1" "$2" sleep 0.1 mousedown 1 sleep 0.1 mouseup 1; }

hold_key() { xdotool keydown "$1" sleep "$2" keyup "$1"; }

# The height of a dialog depends on the fonts, so its right-hand button is sought down a line.
click_down_the_right() { for y in 660 700 740 780; do click 380 $y; done; }

buy_on_the_lower_right() { click 443 790 && sleep 0.5 && click_down_the_right; }

# Esc also closes the pause popup, so a press gets a while to show before the next.
pause() {
  hold_key Escape 0.1
  for _ in {1..30}; do
    grep -qF "Open FightPauseUI" "$log" || sleep 0.1
  done
}

check_errors() { ! grep -q '^Error' "$log" || fail "an error was logged: $(grep -m 3 '^Error' "$log")"; }

window=$(timeout 90 xdotool search --sync --onlyvisible --name '^Grimlet$') || fail "no window opened"
until_logged "onGDPRAgreeEvent result = True" click_down_the_right
until_logged "Open LogoPanel" true
until_logged "Open FightUI" true

# The first objective is a flag straight ahead.
until_logged "is done" hold_key w 0.3
until_logged "Open FightPauseUI" pause

# The hub is entered for the second time, the logo having been the first.
times=2 until_logged "CacheAndOpenUI" click 160 632

# Turned towards the player, the wheel leads down the shop to what it sells for money.
until_logged "Open ShopUI" click 54 920
xdotool mousemove --window "$window" 270 500 click --repeat 20 --delay 50 5
until_logged "Delivered" buy_on_the_lower_right

deadline=$((SECONDS + 90))
while kill -0 $game 2>/dev/null; do
  [ $SECONDS -lt $deadline ] || fail "Esc did not quit the hub"
  hold_key Escape 0.1
  sleep 0.2
done
wait $game || fail "the game ended with status $?"

check_errors

# Sound that goes into a full pipe gets stuck as it does when the system's sound server has ended.
mkfifo "$data/speakers"
exec 8<>"$data/speakers"
echo "pcm.!default { type file file '$data/speakers' format raw slave.pcm { type null } }" >"$data/alsa.conf"
export PULSE_SERVER=none ALSA_CONFIG_PATH="$data/alsa.conf"

start_game
until_logged "Open LogoPanel" true
kill -TERM $game
timeout 10 tail --pid=$game -f /dev/null || fail "it did not end while its sound was stuck"
wait $game || fail "a signal ended the game with status $?"
check_errors
