import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { rowStyles } from '@/market/home/rowStyles';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { horizontalScale, wp } from '@/ui/theme/scaling';

export const SHOP_CARD_SIDE = (wp(100) - horizontalScale(60)) / 2;

interface Props {
  title: string;
  onPress: () => void;
  /** Fills the square above the title. */
  children?: ReactNode;
  fill?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ShopCardFrame({ title, onPress, children, fill = P.surfaceAlt, disabled, style }: Props) {
  return (
    <Touchable
      accessibilityLabel={title}
      disabled={disabled}
      onPress={() => onPress()}
      style={[rowStyles.card, styles.card, style]}
    >
      <View style={[styles.square, { backgroundColor: fill }]}>{children}</View>
      <Typography variant="strong" numberOfLines={1} style={rowStyles.cardBody}>
        {title}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { width: SHOP_CARD_SIDE },
  square: { width: '100%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
});
