# Installs the project's packages if they are missing or older than the lock file. ./start and ./check use this function.
install_packages() {
  if [ ! -f node_modules/.package-lock.json ] || [ package-lock.json -nt node_modules/.package-lock.json ]; then
    echo "Installing packages …"
    npm ci --loglevel=error || return 1
    touch node_modules/.package-lock.json
  fi
}

export EXPO_OFFLINE=1 EXPO_NO_TELEMETRY=1
