/*
 * Draws a carved pumpkin as layered vector shapes. Later shapes cover earlier ones: stem and
 * tendril, then the ribs from the outer pair to the middle, then highlight, creases and face.
 */
import Svg, { Ellipse, Path } from 'react-native-svg';

/**
 * Three closed triangles. `GRIN` can be appended directly because it begins with its own absolute
 * `M`.
 */
const EYES_AND_NOSE = 'M12.5 25L16.5 18.5L20.5 25ZM27.5 25L31.5 18.5L35.5 25ZM22 29.5L24 26L26 29.5Z';
const GRIN =
  'M11 31L15 32.5L17 35L19.5 33H22L24 35.5L26 33H28.5L31 35L33 32.5L37 31Q34 40 24 40Q14 40 11 31Z';

/**
 * `size` is the width; the height follows the 48 by 46 box, so 96 gives 92.
 */
export function PumpkinGlyph({ size = 92 }: { size?: number }) {
  return (
    <Svg width={size} height={(size * 46) / 48} viewBox="0 0 48 46">
      <Path d="M21.5 12L22.5 3.5L27 4.5L26.5 12Z" fill="#6B4A23" />
      <Path d="M26.5 8Q31 2.5 34.5 6.5" stroke="#3B7A2E" strokeWidth={2} strokeLinecap="round" fill="none" />
      <Ellipse cx={11} cy={27} rx={9} ry={15} fill="#D94E0E" />
      <Ellipse cx={37} cy={27} rx={9} ry={15} fill="#D94E0E" />
      <Ellipse cx={17} cy={27} rx={11} ry={16} fill="#F2600F" />
      <Ellipse cx={31} cy={27} rx={11} ry={16} fill="#F2600F" />
      <Ellipse cx={24} cy={27} rx={13} ry={17} fill="#FF7A1C" />
      <Ellipse cx={20} cy={21} rx={4} ry={6} fill="#FF9A3D" opacity={0.6} />
      <Path
        d="M19 12Q13 27 19 42M29 12Q35 27 29 42"
        stroke="#C2430A"
        strokeWidth={1}
        opacity={0.5}
        fill="none"
      />
      <Path d={EYES_AND_NOSE + GRIN} fill="#2A1208" />
    </Svg>
  );
}
