/*
 * Draws one payout as a card: a heading with the amount, a message, and three steps with the
 * current one lit. The status alone decides the lighting: each step compares its own number from
 * `PAYOUT_STATUS` with it, and the line between the steps lights one of its halves. The card keeps
 * no state, so a new status has to come in through its props.
 */
import { convertBlance } from '@/core/format/money/amounts';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { appGlyphs } from '@/ui/icons/appGlyphs';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { PAYOUT_STATUS, type PayoutProgressItem } from './PayoutProgressItem';
import { payoutStrings } from './payoutStrings';

/**
 * Also places the line between the steps: 37 / 2 - 1 = 17.5 from the top, so that its height of 2
 * is centred on the squares.
 */
const SQUARE = 37;

/**
 * In the order drawn. A name serves as key in `PAYOUT_STATUS` and in `payoutStrings` alike, so a
 * new step needs an entry in both.
 */
const STEPS = [
  { name: 'awaiting', glyph: appGlyphs.AwaitingPayoutIcon },
  { name: 'processing', glyph: appGlyphs.ProcessingPayoutIcon },
  { name: 'complete', glyph: appGlyphs.CompletedPayoutIcon },
] as const;

interface Props {
  payout: PayoutProgressItem;
  message: string;
  width: number;
}

export function PayoutProgressCard({ payout: { amount, symbol, status }, message, width }: Props) {
  const s = usePack(payoutStrings);
  // Lights the first half of the line while awaiting and the second half for both later stages,
  // never the two together.
  const isAwaiting = status === PAYOUT_STATUS.awaiting;

  return (
    <View style={[styles.card, { width }]}>
      <Typography role="heading" variant="heading" center>
        {fill(s.payoutFor, { amount: convertBlance(amount), symbol })}
      </Typography>
      <Typography color="mute" center>
        {message}
      </Typography>
      <View style={styles.steps}>
        <View style={styles.connectors}>
          <View style={[styles.connector, isAwaiting && styles.lit]} />
          <View style={[styles.connector, !isAwaiting && styles.lit]} />
        </View>
        {STEPS.map(({ name, glyph }) => {
          // One step at most is lit. Those already passed go back to mute: at status 2 only the
          // last square is lit.
          const isCurrent = PAYOUT_STATUS[name] === status;
          return (
            <View key={name} style={styles.step}>
              <View style={[styles.square, isCurrent && styles.lit]}>
                <Icon {...glyph} size={15} color={isCurrent ? P.bg : P.ink} />
              </View>
              <Typography variant="caption" color={isCurrent ? 'ink' : 'mute'} center>
                {s[name]}
              </Typography>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The connectors lie outside the row's layout and come first in the tree, so the squares are drawn
 * over the line.
 */
const styles = StyleSheet.create({
  card: { gap: 8, paddingHorizontal: 16 },
  steps: { flexDirection: 'row', marginTop: 12 },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  square: {
    width: SQUARE,
    height: SQUARE,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  // From the middle of the first step to the middle of the last.
  connectors: { position: 'absolute', top: SQUARE / 2 - 1, start: '16%', end: '16%', flexDirection: 'row' },
  connector: { flex: 1, height: 2, backgroundColor: P.line },
  lit: { backgroundColor: P.accent },
});
