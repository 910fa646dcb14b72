#!/usr/bin/env bash
# Makes the launcher icons and notification sounds of src/assets/android. Needs ImageMagick and ffmpeg.
set -euo pipefail
cd "$(dirname "$0")/../src/assets/android"

# An open ring with a dot in its mouth, inside the safe zone of an adaptive icon.
mark() {
  local ring=$1 dot=$2
  convert -size 1024x1024 "$ring" \
    \( -size 1024x1024 xc:black -fill white -draw 'circle 512,512 758,512' \
    -fill black -draw 'circle 512,512 646,512' -draw 'polygon 512,512 812,212 812,812' \
    -fill white -draw 'circle 646,646 702,646' -draw 'circle 646,378 702,378' \) \
    -alpha off -compose CopyOpacity -composite \
    -compose Over -fill "$dot" -draw 'circle 706,512 752,512' -depth 8 -strip "$3"
}

mark 'gradient:#FF7A3D-#E8142E' '#FFDB00' mark.png
mark xc:white white monochrome.png
convert mark.png -gravity center -crop 720x720+0+0 +repage -resize 512x512 -background '#0B0B0C' -flatten -strip icon.png
convert monochrome.png -gravity center -crop 560x560+0+0 +repage -resize 192x192 -strip notification.png

# A struck bell: frequency, start and the length of the bar that it repeats in.
bell() { echo "gte(mod(t,$3),$2)*sin(2*PI*$1*t)*exp(-6*(mod(t,$3)-$2))"; }
sound() { ffmpeg -v error -y -f lavfi -i "aevalsrc='0.3*($3)':s=22050:d=$2" -c:a libvorbis -q:a 1 -bitexact "raw/$1.ogg"; }

sound message_tone 1 "$(bell 880 0 2)+$(bell 1319 0.12 2)"
sound call_ring_30s 30 "$(bell 659 0 2.5)+$(bell 831 0.2 2.5)+$(bell 988 0.4 2.5)+$(bell 1319 0.6 2.5)+$(bell 988 1 2.5)"
