# Makes the machine ready: the .NET SDK must be there; on Debian and its relatives missing system packages are installed.
# ./play, ./test and .ci/run source this file.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# a later SDK builds the game, too, but only the runtime of .NET 10 runs it
if ! command -v dotnet >/dev/null || ! dotnet --list-sdks | grep '^[1-9][0-9]\.' >/dev/null ||
    ! dotnet --list-runtimes | grep '^Microsoft.NETCore.App 10\.' >/dev/null; then
    echo "The .NET 10 SDK is missing. Get it from https://dotnet.microsoft.com/download" >&2
    exit 1
fi

# Installs the packages that are missing among those named; false when that didn't work.
install_packages() {
    command -v dpkg-query >/dev/null || return 0
    local missing=() package installed
    installed=$(dpkg-query -W -f ' ${Package}:${db:Status-Status} ' "$@" 2>/dev/null || true)
    for package in "$@"; do [[ $installed == *" $package:installed "* ]] || missing+=("$package"); done
    [ ${#missing[@]} -eq 0 ] && return 0

    local root=()
    [ "$(id -u)" -eq 0 ] || root=(sudo -n)
    echo "Installing system packages..."
    "${root[@]}" apt-get update -qq >/dev/null 2>&1 || true
    "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends \
        -o DPkg::Lock::Timeout=120 "${missing[@]}" >/dev/null 2>&1 && return 0

    echo "These system packages are missing: ${missing[*]}" >&2
    echo "Get them with: sudo apt-get install ${missing[*]@Q}" >&2
    return 1
}

if [ "$(uname)" = Linux ]; then
    unset DOTNET_SYSTEM_GLOBALIZATION_INVARIANT
    packages=(ca-certificates libgl1 libegl1 libgl1-mesa-dri libfontconfig1 fonts-dejavu-core fonts-wqy-microhei
        libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2 libxss1 libxtst6 libdecor-0-0 libdecor-0-plugin-1-cairo)
    # that small font draws every character as in mainland China; the large one knows each country's forms
    case ${LC_ALL:-${LC_MESSAGES:-${LANG:-}}} in ja* | ko* | zh*) packages+=(fonts-noto-cjk) ;; esac

    # .NET builds and fetches nothing without these two, whose packages' names end with their version
    libraries=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null || true) # not every Linux has it
    needed=()
    [[ $libraries == *libicuuc.so* ]] || needed+=('^libicu[0-9]+$') # numbers, dates and sorting of all languages
    [[ $libraries == *libssl.so* ]] || needed+=('^libssl3(t64)?$')
    install_packages "${needed[@]}" "${packages[@]}" || [ ${#needed[@]} -eq 0 ] || exit 1
fi
