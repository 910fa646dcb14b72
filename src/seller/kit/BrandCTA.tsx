/*
 * Draws the seller's main button by giving `ButtonBase` a fixed look; pressing and loading are
 * left to that component.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { ButtonBase } from '@/ui/buttons/ButtonBase';
import { P } from '@/ui/theme/P';

import { brand } from './brand';

interface Props {
  label: string;
  onPress?: () => void;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Red, and yellow while it is pressed. */
export function BrandCTA({ label, ...props }: Props) {
  // `look` comes after the spread props, so a caller can change the outer style but not these
  // colours.
  return (
    <ButtonBase
      {...props}
      title={label}
      look={{
        box: brand.cta,
        text: brand.ctaLabel,
        paint: { box: { backgroundColor: P.red }, ink: P.onRed },
        whenPressed: { box: { backgroundColor: P.yellow }, ink: P.onYellow },
      }}
    />
  );
}
