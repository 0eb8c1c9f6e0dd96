#!/usr/bin/env bash
# Makes a folder for each system that runs the game without anything installed: scripts/release.sh [SYSTEM...]
source "$(dirname "$0")/common.sh"

[ $# -gt 0 ] || set -- linux-x64 win-x64 osx-arm64
for system; do
  folder="artifacts/release/Grimlet-$system"
  rm -rf "${root:?}/$folder"
  dotnet publish "$root/src/Grimlet.Desktop" -c Release -r "$system" --self-contained -p:PublishDir="../../$folder/" -v quiet -clp:NoSummary
  rm -f "$root/$folder"/lib*.pdb
  echo "$folder"
done
