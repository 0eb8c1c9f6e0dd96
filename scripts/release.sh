#!/usr/bin/env bash
# Makes a folder for each system that runs the game without anything installed: scripts/release.sh [SYSTEM...]
source "$(dirname "$(readlink -f "$0")")/common.sh"

# Whoever gets the folder also gets the names of its parts' makers, and the licences that the parts bring along.
pass_on_licences() {
  local folder=$1 packages part name version spec maker text file
  field() { sed -nE "s|.*<$1[^>]*>([^<]+)</.*|\\1|p" <<<"$spec" | head -1; }
  packages=$(dotnet nuget locals global-packages --list | sed 's/^[^ ]* //')
  mkdir "$folder/licences"
  sed -nE 's|^    "(runtimepack\.)?([^",]+)/([^"]+)": \{$|\2 \3|p' "$folder/Grimlet.Desktop.deps.json" | while read -r name version; do
    part="${packages%/}/${name,,}/$version"
    [ -d "$part" ] || continue      # the game's own
    spec=$(cat "$part"/*.nuspec)
    maker=$(field copyright)
    echo "$name $version ($(field license)): ${maker:-$(field authors)}"
    for text in "$part"/*; do
      file=${text##*/}
      case ${file,,} in *licen[cs]e* | *notice*) cp "$text" "$folder/licences/$name $file" ;; esac
    done
  done >"$folder/licences/parts.txt"
}

[ $# -gt 0 ] || set -- linux-x64 win-x64 osx-arm64
for system; do
  folder="artifacts/release/Grimlet-$system"
  rm -rf "${root:?}/$folder"
  dotnet publish "$root/src/Grimlet.Desktop" -c Release -r "$system" --self-contained -p:PublishDir="../../$folder/" -v quiet -clp:NoSummary
  rm -f "$root/$folder"/lib*.pdb
  pass_on_licences "$root/$folder"
  echo "$folder"
done
