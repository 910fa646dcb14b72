/*
 * Draws one product of the store as a tile with its face, amount, bonus and promotion badge. A tap
 * passes the product to `asking.ask`, and `asking.asked` then names the product that is being
 * asked about. All tiles read that same value, so one request holds back taps on each of them.
 */
import { BLACK_FRIDAY_GOLD, HALLOWEEN_ORANGE } from '@/config/season/season';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { GiftFace } from '@/money/giftCards/covers/GiftFace';
import type { GiftProduct } from '@/money/giftCards/GiftCatalog';
import { giftMoney } from '@/money/giftCards/giftMoney';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { GradientText } from '@/ui/text/GradientText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { Asking } from './useOffer';

interface Props {
  product: GiftProduct;
  /** Sales are open. */
  isOpen: boolean;
  asking: Asking;
}

export function ProductTile({ product, isOpen, asking }: Props) {
  const s = usePack(giftStrings);
  const { id, faceAmount, currency, bonusPercent, promo, image } = product;
  const amount = giftMoney(faceAmount, currency);
  // Any promotion with another theme gets the Halloween look, both in the emoji and in the colour.
  const isGold = promo?.theme === 'blackfriday';
  // Spoken for the whole tile, and given to the face as well.
  const label = fill(s.cardLabel, { amount });
  // Stays undefined at 0 percent, so that no bonus is shown or spoken.
  const bonus = bonusPercent > 0 ? fill(s.giftBonusLine, { n: bonusPercent }) : undefined;

  // Closed sales fade the tile, but a running request does not: it only disables the tiles and
  // puts a spinner on the one that was tapped.
  return (
    <Touchable
      accessibilityLabel={label}
      spoken={bonus}
      aria-busy={asking.asked === id}
      disabled={!isOpen || asking.asked !== undefined}
      onPress={() => asking.ask(product)}
      style={[styles.tile, !isOpen && styles.closed]}
    >
      {promo && (
        <View style={[styles.badge, isGold && styles.gold]}>
          <Text style={styles.badgeText}>{`${isGold ? '🖤' : '🎃'} ${promo.badge}`}</Text>
        </View>
      )}
      <GiftFace
        image={image}
        amount={amount}
        bonusPercent={bonusPercent}
        radius={10}
        shadow={0}
        label={label}
      />
      <Text style={styles.amount}>{amount}</Text>
      {bonus ? <GradientText style={styles.bonus}>{bonus}</GradientText> : null}
      {asking.asked === id && <ActivityIndicator aria-hidden />}
    </Touchable>
  );
}

/**
 * `gold` has to come after `badge` in the style array, since it overrides the orange background.
 */
const styles = StyleSheet.create({
  tile: { width: '48%', alignItems: 'stretch', gap: 4 },
  closed: { opacity: 0.5 },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 999,
    backgroundColor: HALLOWEEN_ORANGE,
  },
  gold: { backgroundColor: BLACK_FRIDAY_GOLD },
  badgeText: { fontFamily: fonts.PoppinsSemiBold, fontSize: 11, lineHeight: 16, color: P.black },
  amount: { fontFamily: fonts.PoppinsSemiBold, fontSize: 16, color: P.ink },
  bonus: { alignSelf: 'flex-start', fontFamily: fonts.PoppinsSemiBold, fontSize: 13, lineHeight: 19 },
});
