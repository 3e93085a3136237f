#!/bin/sh
# Draws the clip that every stream of the demo repeats: 64 seconds of a landscape seen from
# a train, with two sound tracks. Each layer passes exactly once in this time. Nearer layers are longer, so they pass
# faster. Eight seconds are a whole number of both video and audio frames, so the parts join without a gap.
set -e
cd "$(dirname "$0")"
rm -f ./*.m4s
around='format=yuva444p,scroll=h=1/1600,crop=640:360:0:0'
ffmpeg -v error -y \
  -loop 1 -framerate 25 -t 64 -i sky.svg \
  -loop 1 -framerate 25 -t 64 -i far.svg \
  -loop 1 -framerate 25 -t 64 -i hills.svg \
  -loop 1 -framerate 25 -t 64 -i forest.svg \
  -f lavfi -i "aevalsrc='0.1*sin(2*PI*196*t)*(1+sin(PI*t/4))+0.06*sin(2*PI*294*t)':s=48000:d=64" \
  -f lavfi -i "aevalsrc='0.1*sin(2*PI*262*t)*(1+sin(PI*t/4))+0.06*sin(2*PI*392*t)':s=48000:d=64" \
  -filter_complex "[1]$around[far];[2]$around[hills];[3]$around[forest];[0][far]overlay[a];[a][hills]overlay[b];[b][forest]overlay[v]" \
  -map '[v]' -map 4:a -map 5:a \
  -c:v libx264 -profile:v main -pix_fmt yuv420p -preset veryslow -crf 30 -g 200 -keyint_min 200 -sc_threshold 0 -bf 0 \
  -c:a aac -ac 1 -b:a 32k \
  -f dash -seg_duration 8 -use_template 1 -use_timeline 0 \
  -init_seg_name 'init-$RepresentationID$.m4s' -media_seg_name 'part-$RepresentationID$-$Number$.m4s' \
  -adaptation_sets "id=0,streams=0 id=1,streams=1 id=2,streams=2" reference.mpd
rm reference.mpd part-1-9.m4s part-2-9.m4s # the encoder's run-out
# The small pictures that a viewer sees while seeking: one of every four seconds, all on one sheet.
cat init-0.m4s part-0-*.m4s | ffmpeg -v error -y -i - -vf 'select=not(mod(n\,100)),scale=240:135,tile=4x4' -frames:v 1 -q:v 6 sheet.jpg
