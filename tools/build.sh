# Used by run, test, bench/run and the tools: installs what is missing, then builds TARGET into FOLDER.
#     build TARGET FOLDER [CMAKE OPTION...]

set -e                                                  # "sh test" passes over the -e in its first line

PATH=/usr/bin:$PATH                                     # Conda and Homebrew bring tools that don't find the system's libraries
[ -w "${TMPDIR-/tmp}" ] || unset TMPDIR                 # may name a missing folder, or after "su" another user's

PACKAGES="g++ make cmake pkg-config fontconfig fonts-quicksand fonts-noto-cjk
    libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev libsdl2-mixer-dev
    nlohmann-json3-dev libcurl4-openssl-dev libssl-dev libgtest-dev"

is_installed() {
    dpkg-query -W -f '${Status}' "$1" 2>/dev/null | grep -q "ok installed"
}

install_missing() {
    command -v dpkg-query >/dev/null || return 0        # elsewhere CMake says what it misses
    missing=
    for package in $PACKAGES; do
        [ "$package" = libcurl4-openssl-dev ] && is_installed "libcurl4-*-dev" && continue   # there can be only one
        is_installed "$package" || missing="$missing $package"
    done
    [ -n "$missing" ] || return 0
    # Most desktops have this JACK; apt would take the other one, and remove it
    is_installed libjack-jackd2-0 && missing="$missing libjack-jackd2-dev"
    echo "Installing what is missing, which may take a few minutes:$missing"
    sudo=
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || { echo "That takes root, and there is no sudo here: please install them first."; exit 1; }
        sudo=sudo
    fi
    # A source of other packages may be gone, which fails the update, and doesn't matter
    $sudo env DEBIAN_FRONTEND=noninteractive sh -c "apt-get update -qq
        apt-get install -y -qq --no-remove --no-install-recommends $missing >/dev/null"
}

# As many compilers at once as the memory allows, too: each takes up to 0.7 GB, and a container may have little of the machine's.
count_jobs() {
    { grep MemAvailable /proc/meminfo
      cat /sys/fs/cgroup/memory.max /sys/fs/cgroup/memory/memory.limit_in_bytes
    } 2>/dev/null | awk -v jobs="$(nproc)" '
        { most = ($2 ? $2 * 1024 : $1) / 7e8 }
        most > 0 && most < jobs { jobs = most }
        END { print jobs < 1 ? 1 : int(jobs) }'
}

build() {
    target=$1 folder=$2
    shift 2
    cd -P .                                             # by another way, through a link, all would be built anew
    if ! { mkdir -p "$folder" && touch "$folder"; } 2>/dev/null; then
        [ -e "$folder/$target" ] || { echo "$target can't be built: nothing can be written to $PWD/$folder"; exit 1; }
        echo "Nothing can be written to $PWD/$folder: $target is as it was built there last"
        return
    fi
    case $PWD in
        *[]\"\#\;:*?\<\>\|\\[]*)
            echo "Nothing can be built in $PWD: please choose a folder without \" # ; : * ? < > | \\ [ and ] in its path"
            exit 1 ;;
    esac
    install_missing
    cache=$folder/CMakeCache.txt
    if [ -e "$cache" ] && ! [ "$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$cache")" -ef . ]; then
        rm -r "$folder"                                 # the game was moved or copied: CMake can't go on there
    fi
    said=$(cmake -S . -B "$folder" "$@" 2>&1) || { echo "$said"; exit 1; }
    # A system upgrade may have replaced a library by one with another name, which make doesn't notice
    ! ldd "$folder/$target" 2>/dev/null | grep -q "not found" || rm "$folder/$target"
    [ -e "$folder/$target" ] || echo "Building $target, which takes a few minutes the first time" || true
    cmake --build "$folder" --target "$target" --parallel "$(count_jobs)" -- --quiet
}
