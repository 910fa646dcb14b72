/*
 * Splits the text from eur at its comma and draws the rest, from the comma on, in a smaller size
 * on the same line.
 */
import { Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';
import { eur } from './eur';

const SMALL_PART = 0.55;

interface Props {
  value: number;
  size?: number;
  color?: string;
}

/** A large amount, with its cents written smaller. */
export function Amount({ value, size = 34, color = B.ink }: Props) {
  const text = eur(value);
  // "1.234,50 €" is cut into "1.234" and ",50 €"; at size 34 the second part is drawn at 19, which
  // is 18.7 rounded.
  const comma = text.indexOf(',');
  const look = {
    color,
    fontFamily: fonts.PoppinsSemiBold,
    letterSpacing: -0.5,
    fontVariant: ['tabular-nums' as const],
  };
  return (
    <Text adjustsFontSizeToFit numberOfLines={1} style={[look, { fontSize: size, writingDirection: 'ltr' }]}>
      {text.slice(0, comma)}
      <Text style={[look, { fontSize: Math.round(size * SMALL_PART) }]}>{text.slice(comma)}</Text>
    </Text>
  );
}
