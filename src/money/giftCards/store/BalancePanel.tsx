/*
 * Sums up the member's gift cards in one panel: the balance by currency, its worth in vCVQ, the
 * number of active cards and the bonus they include. The totals come from `mine.balances`, while
 * the count and the bonus come from the cards themselves.
 */
import { groupBy, mapValues, sum, sumBy } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { MyGiftCards } from '@/money/giftCards/GiftCard';
import { asVcvq, giftSums } from '@/money/giftCards/giftMoney';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { toUsd } from '@/money/region/fiat';
import type { TokenRates } from '@/money/region/TokenRates';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  mine: MyGiftCards;
  /** Of the cards on sale. */
  currency: string;
  rates: TokenRates | null;
}

export function BalancePanel({ mine, currency, rates }: Props) {
  const s = usePack(giftStrings);
  // Amounts in different currencies can't be added as they are, so each is turned into dollars
  // first. Without balances the sum is 0.
  const dollars = sum(Object.entries(mine.balances).map(([code, amount]) => toUsd(amount, code, rates)));
  const active = mine.cards.filter(({ status }) => status === 'active');
  // Two active EUR cards with bonuses of 2 and 3 give `{ EUR: 5 }`.
  const bonuses = mapValues(
    groupBy(active, (card) => card.currency),
    (cards) => sumBy(cards, ({ balanceBonus }) => balanceBonus),
  );
  // Cards without a bonus still leave an entry such as `{ EUR: 0 }`, so the values are tested and
  // not the keys.
  const hasBonus = Object.values(bonuses).some((bonus) => bonus > 0);
  // Zero takes the plural, as in "0 active cards".
  const count = fill(active.length === 1 ? s.activeOne : s.activeMany, { n: active.length });
  const included = hasBonus && fill(s.bonusIncluded, { amount: giftSums(bonuses, currency) });

  return (
    <FramedCard style={styles.panel}>
      <View style={styles.head}>
        <Icon name="gift" size={18} color={P.accent} />
        <Text style={cs.name}>{s.balance}</Text>
      </View>
      <Text style={[cs.anton, styles.total]}>{giftSums(mine.balances, currency)}</Text>
      <Text style={[cs.body, styles.vcvq]}>{`= ${asVcvq(dollars, 'USD', rates)}`}</Text>
      <Text style={cs.body}>{dotted(count, included)}</Text>
      <Text style={cs.mute}>{s.balanceNote}</Text>
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 2, marginBottom: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  total: { fontSize: 36, lineHeight: 50 },
  vcvq: { color: P.accent },
});
