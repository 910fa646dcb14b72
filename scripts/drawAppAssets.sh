#!/usr/bin/env bash
# Makes the launcher icons and notification sounds of src/assets/android. Needs ImageMagick and ffmpeg.
set -euo pipefail
cd "$(dirname "$0")/../src/assets/android"

# The crow of AppLogo, inside the safe zone of an adaptive icon.
mark() {
  local head=$1 beak=$2
  convert -size 1024x1024 xc:none -draw "translate 172,182 scale 6.6,6.6
    fill '$head' path 'M67.4,26.7 A31.5,31.5 0 1,0 67.4,73.3 L58.6,63.7 A18.5,18.5 0 1,1 58.6,36.3 Z'
    circle 63,31.5 69.5,31.5 circle 63,68.5 69.5,68.5 circle 49,45 53.5,45
    fill '$beak' path 'M61,43.5 Q77,42 87,52 Q74,57 61,56.5 Q57.5,50 61,43.5 Z'" -depth 8 -strip "$3"
}

mark '#F5F0E8' '#FABE00' mark.png
mark white white monochrome.png
convert mark.png -gravity center -crop 720x720+0+0 +repage -resize 512x512 -background '#0B0B0C' -flatten -strip icon.png
convert monochrome.png -gravity center -crop 560x560+0+0 +repage -resize 192x192 -strip notification.png

# A struck bell: frequency, start and the length of the bar that it repeats in.
bell() { echo "gte(mod(t,$3),$2)*sin(2*PI*$1*t)*exp(-6*(mod(t,$3)-$2))"; }
sound() { ffmpeg -v error -y -f lavfi -i "aevalsrc='0.3*($3)':s=22050:d=$2" -c:a libvorbis -q:a 1 -bitexact "raw/$1.ogg"; }

sound message_tone 1 "$(bell 880 0 2)+$(bell 1319 0.12 2)"
sound call_ring_30s 30 "$(bell 659 0 2.5)+$(bell 831 0.2 2.5)+$(bell 988 0.4 2.5)+$(bell 1319 0.6 2.5)+$(bell 988 1 2.5)"

# A few soft key taps.
mkdir -p ../sounds
ffmpeg -v error -y -f lavfi -i "aevalsrc='0.25*sin(2*PI*(1500+300*sin(23*floor(t/0.13)))*t)*exp(-110*mod(t,0.13))':s=16000:d=0.65" -bitexact ../sounds/typing.wav
# What an open app rings with: one bar of the same bells, to be looped.
ffmpeg -v error -y -f lavfi -i "aevalsrc='0.3*($(bell 659 0 2.5)+$(bell 831 0.2 2.5)+$(bell 988 0.4 2.5)+$(bell 1319 0.6 2.5)+$(bell 988 1 2.5))':s=16000:d=2.5" -bitexact ../sounds/call_ringtone.wav

# The prize game: a tap on glass, its bursting, a rising chime, and a music box to be looped.
tone() { ffmpeg -v error -y -f lavfi -i "aevalsrc='$4':s=$3:d=$2" -bitexact "../sounds/cg_$1.wav"; }
tone tick 0.12 16000 "0.4*sin(2*PI*2100*t)*exp(-45*t)"
tone break 0.7 16000 "0.25*(random(0)*2-1)*exp(-14*t)+0.12*(sin(2*PI*3150*t)+sin(2*PI*4270*t)+sin(2*PI*5330*t))*exp(-7*t)"
tone win 1.4 16000 "0.22*($(bell 784 0 2)+$(bell 988 0.1 2)+$(bell 1175 0.2 2)+$(bell 1568 0.3 2))"
# A note each half second, from a scale in which any two go together.
melody="$(bell 196 0 4)+$(bell 294 2 4)"
halves=0
for note in 784 1175 988 1175 880 1319 1175 988 784 1175 1319 1568 1319 1175 988 880; do
  melody+="+$(bell $note "$((halves / 2)).$((halves % 2 * 5))" 8)"
  halves=$((halves + 1))
done
tone music 8 8000 "0.16*($melody)"
