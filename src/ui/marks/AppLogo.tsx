import Svg, { Circle, Path, Rect } from 'react-native-svg';

/** Our mark: the letter C as a crow's head. It looks the same in every theme. */
export function AppLogo({ size = 64 }: { size?: number }) {
  return (
    <Svg role="img" accessibilityLabel="Corvanta" width={size} height={size} viewBox="0 0 100 100">
      <Rect width={100} height={100} rx={26} fill="#141210" />
      <Path
        d="M63 31.5A25 25 0 1 0 63 68.5"
        fill="none"
        stroke="#F5F0E8"
        strokeWidth={13}
        strokeLinecap="round"
      />
      <Path d="M61 43.5Q77 42 87 52Q74 57 61 56.5Q57.5 50 61 43.5Z" fill="#FABE00" />
      <Circle cx={49} cy={45} r={4.5} fill="#F5F0E8" />
    </Svg>
  );
}
