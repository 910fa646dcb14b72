import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  value: string | number;
  label: string;
  /** Stands under the value. */
  unit?: string;
  /** A drawing above the value. */
  mark?: ReactNode;
  /** For the one figure that asks for attention. */
  highlight?: boolean;
}

/** From these lengths on a value is set smaller, so that three tiles fit side by side. */
const LONG_VALUE = 8;
const WHOLE_DATE = 10;

/** A figure over its label, on the page or in a card. Several in a row share the width equally. */
export function FigureTile({ value, label, unit, mark, highlight }: Props) {
  const text = String(value);
  const { length } = text;
  return (
    <View
      accessible
      aria-label={`${label}: ${unit ? `${value} ${unit}` : value}`}
      style={[styles.tile, highlight && styles.highlit]}
    >
      {mark}
      <Typography
        variant="title"
        color={highlight ? 'info' : 'ink'}
        center
        // A date may go on in a second line. A number would read as two.
        numberOfLines={length >= WHOLE_DATE && text.includes(' ') ? 2 : 1}
        adjustsFontSizeToFit
        style={[length >= LONG_VALUE && styles.long, length >= WHOLE_DATE && styles.longest]}
      >
        {value}
      </Typography>
      {unit ? <Typography variant="caption">{unit}</Typography> : null}
      <Typography variant="caption" center {...labelFit(label)}>
        {label}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 6,
    borderRadius: 14,
    backgroundColor: P.surfaceAlt,
  },
  highlit: { backgroundColor: P.infoSoft },
  long: { fontSize: 17 },
  longest: { fontSize: 15 },
});
