# What ./start and ./check have in common.

export EXPO_OFFLINE=1 EXPO_NO_TELEMETRY=1
# With `production`, npm would leave out the packages that build and test the client.
unset NODE_ENV

# Installs the project's packages if they are missing or older than the lock file.
install_packages() {
  if [ ! -f node_modules/.package-lock.json ] || [ package-lock.json -nt node_modules/.package-lock.json ]; then
    echo "Installing packages …"
    npm ci --loglevel=error || return 1
    touch node_modules/.package-lock.json
  fi
}

# Builds the client for a platform. The build gets the date of its beginning: code that was saved meanwhile is newer, so
# ./start builds it the next time.
build() {
  touch node_modules/.build-begun
  CI=1 npx expo export --platform "$1" --output-dir "$2" > "build-$1.log" 2>&1 || { tail -60 "build-$1.log"; return 1; }
  touch -r node_modules/.build-begun "$2/metadata.json"
}
