/*
 * Draws a blue disc with two white arcs, left and right, and a dollar sign between them. The group
 * gives all the strokes one width and round ends.
 */
import Svg, { Circle, G, Path } from 'react-native-svg';

export function UsdcLogo({ size = 36 }: { size?: number }) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 2000 2000">
      <Circle cx={1000} cy={1000} r={1000} fill="#2775CA" />
      <G fill="none" stroke="#FFFFFF" strokeWidth={120} strokeLinecap="round">
        <Path d="M760 355A690 690 0 0 0 760 1645M1240 355A690 690 0 0 1 1240 1645" />
        <Path d="M1190 830C1170 660 810 660 810 850S1210 960 1210 1150 820 1350 795 1170M1000 560V690M1000 1310V1440" />
      </G>
    </Svg>
  );
}
