/*
 * Loads the deposit yield and shows its rate, its two conditions and what it earns. The texts come
 * from the string pack, with amounts formatted here before they are filled in. News from the bank
 * or a return to the screen renews the data. Whether a condition is met, and whether the deposit
 * earns, is taken from the loaded flags and not worked out here.
 */
import { dotted } from '@/core/format/dotted';
import { phoneNumber } from '@/core/format/phoneNumber';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { Banking } from '@/money/balance/client/Banking';
import { B } from '@/money/bank/kit/B';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useBankNews } from '@/money/bank/useBankNews';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { yieldStrings } from './yieldStrings';

/** This card writes its amounts the phone's way: "€1,234.5" and "0.41 rAVUD". */
const plain = (amount: number) => phoneNumber(amount, 2);
const euros = (amount: number) => `€${plain(amount)}`;
const ravud = (amount: number) => `${plain(amount)} rAVUD`;

/** What the euros on the account earn. It only adds to the page, which does without it. */
export function DepositYieldCard() {
  const texts = usePack(yieldStrings);
  const { data, renew } = useLoad(['deposit-yield'], Banking.depositYield);
  useBankNews(renew);
  // Data that has not arrived is treated like a yield that is not enabled: the card takes no space
  // and shows no loading or error state.
  if (!data?.enabled) return null;

  const rate = data.apyPercent;
  const share = data.requiredVcvqSharePercent;
  // Each line sets what the member has against what is needed, so 250 of 1000 euros reads "€250 /
  // €1,000". The percentages are printed as they arrive, without `plain`. The finished text is
  // also the row's key.
  const conditions = [
    {
      isMet: data.meetsEur,
      text: `${texts.condEur}: ${euros(data.eligibleEur)} / ${euros(data.minEur)}`,
    },
    { isMet: data.meetsVcvq, text: `${texts.condVcvq}: ${data.vcvqSharePercent}% / ${share}%` },
  ];
  // Shown only when `data.eligible` is set. With nothing paid yet, the second entry is `false` in
  // place of a sentence about zero.
  const earning = [
    fill(texts.active, { amount: ravud(data.estimatedDailyRavud) }),
    data.totalPaidRavud > 0 && fill(texts.earned, { amount: ravud(data.totalPaidRavud) }),
  ];

  return (
    <Panel style={styles.card}>
      <View style={s.row}>
        <Text role="heading" style={[s.h2, s.grow]}>
          {texts.title}
        </Text>
        <Text style={styles.rate}>{fill(texts.perYear, { rate })}</Text>
      </View>
      <Text style={[s.small, styles.line]}>
        {fill(texts.intro, { rate, minimum: euros(data.minEur), share })}
      </Text>
      {conditions.map(({ isMet, text }) => (
        <View key={text} style={[s.row, styles.line]}>
          <Text aria-hidden style={[styles.mark, isMet && styles.met]}>
            {isMet ? '✓' : '○'}
          </Text>
          <Text style={[s.small, s.grow]}>{text}</Text>
        </View>
      ))}
      <Text style={[s.body, styles.line]}>{data.eligible ? dotted(...earning) : texts.meet}</Text>
    </Panel>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 12 },
  line: { marginTop: 8 },
  rate: { fontFamily: fonts.PoppinsBold, fontSize: 14, color: P.redText },
  mark: { width: 16, fontFamily: fonts.PoppinsBold, fontSize: 14, color: B.mute },
  met: { color: B.green },
});
