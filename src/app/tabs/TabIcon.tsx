/*
 * Draws the glyph of one tab inside a round chip that turns red when the tab is focused. A table
 * maps each tab name to a drawing function, which gets the focus and the colour and may ignore
 * either. The chat tab also carries the badge with the unseen count.
 */
import type { ReactElement } from 'react';

import { extraScreens } from '@/navigation/extraScreens';
import type { TabName } from '@/navigation/routeLayout';
import { screens } from '@/navigation/screens';
import { Icon } from '@/ui/icons/Icon';
import { AppLogo } from '@/ui/marks/AppLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { isDarkTheme, P } from '@/ui/theme/P';
import { verticalScale } from '@/ui/theme/scaling';

import { OwnAvatar } from './OwnAvatar';
import { UnseenChatBadge } from './UnseenChatBadge';

const CHIP_SIZE = verticalScale(34);
const FILLABLE_SIZE = verticalScale(27);
const STROKE_SIZE = verticalScale(25);

type DrawGlyph = (look: { focused: boolean; color: string }) => ReactElement;

const logo: DrawGlyph = () => <AppLogo size={verticalScale(28)} />;

/**
 * Focus swaps the shape as well as the colour: `planet` when focused, `planet-outline` at rest.
 */
const fillable =
  (name: 'planet' | 'bag-handle' | 'chatbubble-ellipses' | 'newspaper'): DrawGlyph =>
  ({ focused, color }) => (
    <Icon type="Ionicons" name={focused ? name : `${name}-outline`} size={FILLABLE_SIZE} color={color} />
  );

/**
 * These icons keep one shape, so focus shows in their colour and the chip alone.
 */
const stroke =
  (name: 'shopping-bag' | 'box' | 'zap'): DrawGlyph =>
  ({ color }) => <Icon name={name} size={STROKE_SIZE} color={color} />;

/**
 * Typed by `TabName`, so a new tab name does not compile until it has a glyph here.
 */
const GLYPHS: Record<TabName, DrawGlyph> = {
  [extraScreens.buyerHome]: logo,
  [screens.fennik]: fillable('planet'),
  [screens.zibbo]: fillable('bag-handle'),
  [screens.nfts]: fillable('chatbubble-ellipses'),
  [screens.corvNewsTab]: fillable('newspaper'),
  // A function of its own because the avatar takes neither the focus nor the colour.
  [screens.menu]: () => <OwnAvatar size={verticalScale(30)} />,
  [extraScreens.sellerHome]: logo,
  [screens.Orders]: stroke('shopping-bag'),
  [screens.product]: stroke('box'),
  [extraScreens.sellerAdsTab]: stroke('zap'),
};

interface Props {
  name: TabName;
  focused: boolean;
  unseenChats: number;
}

export function TabIcon({ name, focused, unseenChats }: Props) {
  // Used only at rest; a focused glyph takes `P.onRed` to stand out on the red chip.
  const restingColor = isDarkTheme() ? P.ink : P.mute;

  return (
    <View style={[styles.chip, focused && styles.focusedChip]}>
      {GLYPHS[name]({ focused, color: focused ? P.onRed : restingColor })}
      {name === screens.nfts && <UnseenChatBadge count={unseenChats} />}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    width: CHIP_SIZE,
    height: CHIP_SIZE,
    borderRadius: 999,
    alignItems: 'center',
    justifyContent: 'center',
  },
  focusedChip: { backgroundColor: P.red },
});
