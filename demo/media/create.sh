#!/bin/sh
# Draws the clip that every stream of the demo repeats: 64 seconds of slow colours with two sound tracks.
# Eight seconds are a whole number of both pictures and sound frames, so the parts join without a gap.
set -e
cd "$(dirname "$0")"
rm -f ./*.m4s
ffmpeg -v error -y \
  -f lavfi -i "gradients=s=640x360:r=25:d=64:n=4:c0=0x0b1a3a:c1=0x275b7a:c2=0xfd6100:c3=0x3d0f45:speed=0.004:seed=7" \
  -f lavfi -i "aevalsrc='0.1*sin(2*PI*196*t)*(1+sin(PI*t/4))+0.06*sin(2*PI*294*t)':s=48000:d=64" \
  -f lavfi -i "aevalsrc='0.1*sin(2*PI*262*t)*(1+sin(PI*t/4))+0.06*sin(2*PI*392*t)':s=48000:d=64" \
  -map 0:v -map 1:a -map 2:a \
  -c:v libx264 -profile:v main -pix_fmt yuv420p -preset veryslow -crf 30 -g 200 -keyint_min 200 -sc_threshold 0 -bf 0 \
  -c:a aac -ac 1 -b:a 32k \
  -f dash -seg_duration 8 -use_template 1 -use_timeline 0 \
  -init_seg_name 'init-$RepresentationID$.m4s' -media_seg_name 'part-$RepresentationID$-$Number$.m4s' \
  -adaptation_sets "id=0,streams=0 id=1,streams=1 id=2,streams=2" reference.mpd
rm reference.mpd part-1-9.m4s part-2-9.m4s # the encoder's run-out
