import type { ReactNode } from 'react';

import { Touchable } from '@/ui/buttons/Touchable';
import { Text, View } from '@/ui/primitives';
import { GradientText } from '@/ui/text/GradientText';

import { brand } from './brand';

interface Props {
  icon: ReactNode;
  headline: string;
  lede?: string;
  /** Not drawn: it says for screen readers what a tap does. */
  ctaLabel: string;
  onPress?: () => void;
}

/** What to begin with where the seller has nothing yet. All of it is one button. */
export function BrandEmptyCard({ icon, headline, lede, ctaLabel, onPress }: Props) {
  return (
    <Touchable accessibilityLabel={ctaLabel} onPress={() => onPress?.()} style={brand.card}>
      <View style={brand.cardTopRow}>
        <View style={brand.cardIconTile}>{icon}</View>
        <GradientText style={brand.cardHeadline}>{headline}</GradientText>
      </View>
      {lede ? <Text style={brand.cardLede}>{lede}</Text> : null}
    </Touchable>
  );
}
