#!/bin/sh
# Prints the path of the browser for the tests and benchmarks: the one that CHROMIUM names, or else this computer's own.
if [ -n "$CHROMIUM" ]; then
  command -v "$CHROMIUM" && exit
else
  for browser in chromium chromium-browser google-chrome '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'; do
    command -v "$browser" && exit
  done
fi
echo 'Install Chromium or Chrome, or set CHROMIUM to the path of one. Then try again.' >&2
exit 1
