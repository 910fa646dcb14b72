/*
 * Draws the Google logo as four stroked paths, each after the first starting where the one before
 * ends.
 */
import Svg, { Path } from 'react-native-svg';

/**
 * The colour doubles as the React key, so no two entries may share one.
 */
const STROKES = [
  { color: '#EA4335', d: 'M18.1 5.4A9 9 0 0 0 4 7.9' },
  { color: '#FBBC05', d: 'M4 7.9A9 9 0 0 0 4 16.1' },
  { color: '#34A853', d: 'M4 16.1A9 9 0 0 0 17.9 18.8' },
  { color: '#4285F4', d: 'M17.9 18.8A9 9 0 0 0 21 12.2H12' },
];

export function GoogleLogo() {
  return (
    <Svg aria-hidden width={26} height={26} viewBox="0 0 24 24">
      {STROKES.map(({ color, d }) => (
        <Path key={color} d={d} fill="none" stroke={color} strokeWidth={4} />
      ))}
    </Svg>
  );
}
