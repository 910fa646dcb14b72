import { sumBy, uniq } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { MyGiftCards } from '@/money/giftCards/GiftCard';
import { asVcvq, giftMoney } from '@/money/giftCards/giftMoney';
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

/** "€25,00 + $10.00". Empty without any. */
const sumsText = (codes: string[], amountOf: (code: string) => number) =>
  codes
    .filter((code) => amountOf(code) > 0)
    .map((code) => giftMoney(amountOf(code), code))
    .join(' + ');

export function BalancePanel({ mine, currency, rates }: Props) {
  const s = usePack(giftStrings);
  // A member may hold cards of both currencies, whichever is sold where they are now.
  const codes = uniq([currency, ...Object.keys(mine.balances)]);
  const totalOf = (code: string) => mine.balances[code] ?? 0;
  const dollars = sumBy(codes, (code) => toUsd(totalOf(code), code, rates));
  const active = mine.cards.filter(({ status }) => status === 'active');
  const bonus = sumsText(codes, (code) =>
    sumBy(active, (card) => (card.currency === code ? card.balanceBonus : 0)),
  );
  const count = fill(active.length === 1 ? s.activeOne : s.activeMany, { n: active.length });
  const included = bonus !== '' && fill(s.bonusIncluded, { amount: bonus });

  return (
    <FramedCard style={styles.panel}>
      <View style={styles.head}>
        <Icon name="gift" size={18} color={P.accent} />
        <Text style={cs.name}>{s.balance}</Text>
      </View>
      <Text style={[cs.anton, styles.total]}>{sumsText(codes, totalOf) || giftMoney(0, currency)}</Text>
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
