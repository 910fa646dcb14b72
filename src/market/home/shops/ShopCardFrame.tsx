/*
 * The common frame of shop and shortcut cards: a square for a picture or an icon, with a one-line
 * title below. Its width is a share of the screen's, and the square takes its height from that.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { rowStyles } from '@/market/home/rowStyles';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { useWidthShare } from '@/ui/theme/scaling';

/** Two of them fill a phone's width. */
export const useShopCardSide = () => useWidthShare(42);

interface Props {
  /**
   * Also read out as the card's label, so a title that is cut off is still heard in full.
   */
  title: string;
  /**
   * Called without the press event.
   */
  onPress: () => void;
  /** Fills the square above the title. */
  children?: ReactNode;
  /**
   * The colour behind the children, seen wherever they don't cover the square.
   */
  fill?: string;
  disabled?: boolean;
  /**
   * Comes last in the list of styles, so a width in it replaces the usual one.
   */
  style?: StyleProp<ViewStyle>;
}

export function ShopCardFrame({ title, onPress, children, fill = P.surfaceAlt, disabled, style }: Props) {
  const width = useShopCardSide();
  return (
    <Touchable
      accessibilityLabel={title}
      disabled={disabled}
      onPress={() => onPress()}
      style={[rowStyles.card, { width }, style]}
    >
      <View style={[styles.square, { backgroundColor: fill }]}>{children}</View>
      <Typography variant="strong" numberOfLines={1} style={rowStyles.cardBody}>
        {title}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  square: { width: '100%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
});
