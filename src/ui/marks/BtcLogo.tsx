import Svg, { Circle, Path } from 'react-native-svg';

/** The sign is drawn as strokes, since not every phone's font has it. */
export function BtcLogo({ size = 36 }: { size?: number }) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 32 32">
      <Circle cx={16} cy={16} r={16} fill="#F7931A" />
      <Path
        d="M10.5 10h7a2.8 2.8 0 0 1 0 5.6H13h5.2a3.2 3.2 0 0 1 0 6.4h-7.7M13 10v12M14 7v3M17.2 7v3M14 22v3M17.2 22v3"
        transform="rotate(14 16 16)"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={2.2}
      />
    </Svg>
  );
}
