# Shared by play.sh, test.sh and tool.sh.
set -euo pipefail
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
# In English, since test.sh reads what it counts.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_CLI_UI_LANGUAGE=en

game_packages=(libgl1 libgl1-mesa-dri libglx-mesa0 libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2 libfontconfig1 fonts-lato fonts-noto-cjk)
test_packages=(xvfb xauth xdotool)

if ! command -v dotnet >/dev/null; then
  echo "Grimlet needs the .NET 10 SDK: https://dotnet.microsoft.com/download" >&2
  exit 1
fi

# Installs those of the named Debian packages that are missing, or prints the line that does.
need_packages() {
  command -v dpkg-query >/dev/null && command -v apt-get >/dev/null || return 0
  local missing=() package as_root=()
  local installed
  installed=$(dpkg-query -W -f='${Package} ${db:Status-Status}\n' "$@" 2>/dev/null || true)
  for package; do
    grep -qx "$package installed" <<<"$installed" || missing+=("$package")
  done
  [ ${#missing[@]} -gt 0 ] || return 0

  if [ "$(id -u)" != 0 ]; then
    as_root=(sudo -n)
    if ! sudo -n true 2>/dev/null; then
      echo "Some packages are missing. Install them with: sudo apt-get install ${missing[*]}" >&2
      return 1
    fi
  fi
  echo "Installing ${missing[*]}"
  "${as_root[@]}" apt-get update -qq
  "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

# Whether no source file has changed since the stamp was made.
unchanged() { [ -f "$1" ] && [ -z "$(find "$root/src" "$root/tools" "$root"/Directory.* -newer "$1" -print -quit)" ]; }

# Runs a dotnet command quietly, unless no source file has changed since it last succeeded under that name.
when_changed() {
  local stamp="$root/artifacts/$1" output status=0
  shift
  unchanged "$stamp" && return 0

  # Two builds at once would fall over each other's files. The build's own helpers live on, so they must not keep the lock.
  mkdir -p "$root/artifacts"
  exec 9>"$root/artifacts/build.lock"
  ! command -v flock >/dev/null || flock 9
  if ! unchanged "$stamp"; then
    touch "$stamp.new"
    if output=$(dotnet "$@" -c Release -v quiet -clp:NoSummary 2>&1 9>&-); then
      mv "$stamp.new" "$stamp"
    else
      status=1
      echo "$output" >&2
    fi
  fi
  exec 9>&-
  return $status
}

build() { when_changed "$(basename "$1").built" build "$root/$1"; }

# Builds a project folder into machine code, which takes longer but halves the launch, and prints the program's path.
# Where that cannot be done, an ordinary build has to do.
precompiled() {
  local name folder
  name=$(basename "$1")
  folder="$root/artifacts/precompiled/$name"
  [ -d "$folder" ] || echo "Building for the first time, which takes a minute or so." >&2
  # The folder is given from the project's own, since publishing fails where its path has an apostrophe.
  if when_changed "$name.precompiled" publish "$root/$1" -p:PublishDir="../../artifacts/precompiled/$name/" -p:ContentInPlace=true 2>/dev/null; then
    echo "$folder/$name.dll"
  else
    build "$1" && program "$name"
  fi
}

# The path of a built program.
program() { echo "$root/artifacts/bin/$1/release/$1.dll"; }
