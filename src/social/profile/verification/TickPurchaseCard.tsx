/*
 * Draws the card on which a member buys or extends the tick. It keeps no state: the screen passes
 * in the result of useVerification, the chips call back into it to change the weeks, and the main
 * button starts its payment. The bank and bitcoin options below take their own way and report back
 * through reload.
 */
import { formatNumber } from '@/core/format/formatNumber';
import { money } from '@/core/format/money/money';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Card } from '@/ui/Card';
import { UsdcLogo } from '@/ui/marks/UsdcLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { WEEK_OPTIONS } from './tickRules';
import type { Verification } from './useVerification';
import { verificationStrings } from './verificationStrings';

export function TickPurchaseCard({ verification }: { verification: Verification }) {
  const strings = usePack(verificationStrings);
  const { status, config, balance, weeks, total, canPay, busy, chooseWeeks, buy, reload } = verification;
  // Both other ways to pay get these same props. They are disabled while a rAVUD payment runs, so
  // that a second purchase cannot be started beside it. The const assertion keeps kind as the
  // literal 'verify' instead of a plain string.
  const otherWay = { kind: 'verify', body: () => ({ weeks }), disabled: busy, onCreated: reload } as const;

  // An unknown balance shows as a dash in the normal colour, because red would claim that it is
  // too low. With a price of 5.39 and 2 weeks the total is 10.78: a balance of 10 turns red and
  // the button offers a top-up, while 10.78 is just enough to pay. A price of 0 means that none
  // could be read, so the button is disabled.
  return (
    <Card bold style={styles.card}>
      <Typography variant="eyebrow">
        {status?.verified ? strings.verifyExtendTitle : strings.verifyBuy}
      </Typography>
      <View style={styles.row}>
        <UsdcLogo size={30} />
        <Typography variant="display">{money(config.priceUsdc)}</Typography>
        <Typography color="mute">{strings.verifyPerWeek}</Typography>
      </View>
      <Typography variant="caption">
        ≈ {formatNumber(config.priceEur, 'it-IT', 2, 3)} € · {strings.verifyOnlyRavud}
      </Typography>
      <Typography variant="eyebrow">{strings.verifyWeeks}</Typography>
      <View style={styles.row}>
        {WEEK_OPTIONS.map((option) => (
          <Chip
            key={option}
            label={String(option)}
            selected={option === weeks}
            disabled={busy}
            onPress={() => chooseWeeks(option)}
            style={styles.fill}
          />
        ))}
      </View>
      <View style={styles.row}>
        <Typography style={styles.fill}>{strings.verifyTotal}</Typography>
        <Typography variant="heading">{money(total)} rAVUD</Typography>
      </View>
      <View style={styles.row}>
        <Typography color="mute" style={styles.fill}>
          {strings.walletBalance}
        </Typography>
        <Typography variant="strong" color={balance === undefined || canPay ? 'ink' : 'danger'}>
          {balance === undefined ? '—' : money(balance)}
        </Typography>
      </View>
      <BrandButton
        title={canPay ? fill(strings.verifyPayCta, { amount: money(total) }) : strings.verifyTopUpCta}
        variant={canPay ? 'primary' : 'secondary'}
        loading={busy}
        disabled={config.priceUsdc === 0}
        onPress={() => buy()}
      />
      <BankPayOption {...otherWay} />
      <BtcPayOption {...otherWay} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { gap: 8, flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
