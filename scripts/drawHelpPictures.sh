#!/usr/bin/env bash
# Makes the pictures of src/assets/help: a glyph on a gradient. Needs ImageMagick.
set -euo pipefail
cd "$(dirname "$0")/.."
ICONS=node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons

draw() {
  local file=$1 glyph=$2 colors=$3 character=' '
  [ -z "$glyph" ] || character=$(node -p "String.fromCodePoint(require('./$ICONS/glyphmaps/Feather.json')['$glyph'])")
  convert -size 720x420 -define gradient:direction=SouthEast "gradient:$colors" \
    -fill '#FFFFFF14' -draw 'circle 640,40 640,260' -draw 'circle 60,420 60,240' \
    -font "$ICONS/Fonts/Feather.ttf" -pointsize 170 -fill white -gravity center -annotate 0 "$character" \
    -quality 88 -strip "src/assets/help/$file.webp"
}

draw faqUser1 compass '#FF7A3D-#E8142E'
draw faqUser2 users '#A142F4-#4285F4'
draw faqUser3 credit-card '#34A853-#0B5F52'
draw faqUser4 shopping-bag '#FABE00-#F7631E'
# The banner's title lies over its middle.
draw faqHero '' '#E8142E-#5A0A2E'
draw emptyOrder package '#6B665E-#262421'
draw btcVideoReference play-circle '#F7931A-#8A4300'
