#!/usr/bin/env bash
# Runs every check: format, build, content, tests, a play through the campaign, and the real program in a real window.
source "$(dirname "$(readlink -f "$0")")/scripts/common.sh"
cd "$root"

need_packages "${game_packages[@]}" "${test_packages[@]}"
logs=$(mktemp -d)
trap 'rm -rf "$logs"' EXIT

# Runs a check in the background; its output is shown if it fails.
job() {
  local name=$1
  shift
  { "$@" >"$logs/$name.log" 2>&1 || touch "$logs/$name.failed"; } &
}

# A process runs one game at a time, so a project's test classes are dealt out over several.
# They run as on a German computer, where a number that is written or read without care has a comma.
test_project() {
  local project=$1 shards=$2 assembly classes shard filter
  assembly=$(program "$project")
  classes=$(dotnet test "$assembly" --list-tests | sed -nE 's/^ +(Grimlet[^(]*)\.[^.(]+(\(.*)?$/\1/p' | sort -u)
  [ -n "$classes" ] || { echo "No tests found in $project." >&2; exit 1; }
  for ((shard = 0; shard < shards; shard++)); do
    filter=$(awk -v n="$shards" -v i="$shard" 'NR % n == i { printf "%sFullyQualifiedName~%s.", bar, $0; bar = "|" }' <<<"$classes")
    [ -z "$filter" ] || job "$project-$shard" env LC_ALL=de_DE.UTF-8 dotnet test "$assembly" --filter "$filter" --blame-hang-timeout 15m --blame-hang-dump-type none --results-directory "$logs"
  done
}

job format dotnet format whitespace . --folder --verify-no-changes --exclude artifacts
echo "Building"
dotnet build -c Release -v quiet -clp:NoSummary

echo "Testing"
job style dotnet format style --no-restore --severity warn --verify-no-changes
job content dotnet "$(program Grimlet.Tools)" check
job campaign dotnet "$(program Grimlet.Tools)" autoplay --passes 60
job first-passes scripts/virtual-screen.sh dotnet "$(program Grimlet.Tools)" autoplay --passes 2 --window
job sweep dotnet "$(program Grimlet.Tools)" sweep branch-400001 --only Focus --every 25 --jobs 1
test_project Grimlet.Game.Tests "$(getconf _NPROCESSORS_ONLN)"
test_project Grimlet.Engine.Tests 1
test_project Grimlet.Server.Tests 1
wait

# Alone, since it plays in real time.
job window scripts/virtual-screen.sh scripts/window-test.sh
wait

status=0
for failure in "$logs"/*.failed; do
  [ -e "$failure" ] || continue
  status=1
  echo "--- $(basename "$failure" .failed) failed"
  cat "${failure%.failed}.log"
done
cat "$logs"/Grimlet.*.log | awk -F'[:,]' '/^(Passed|Failed)!/ { failed += $2; passed += $4 } END { printf "%d passed, %d failed\n", passed, failed }'
exit $status
