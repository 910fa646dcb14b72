/*
 * Shows the form of a Bitcoin top-up: amount, network, quote and the button that creates the
 * invoice. The typed text is the one source of the amount: presets and keyboard both write it
 * through `changeAmount`, and each render derives the number from it again. That number selects
 * the preset, asks for the quote and enables the button. The text, the method and the sending
 * belong to `topUp`, which the caller owns.
 */
import { eur } from '@/core/format/money/fiat';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { ravudFigure } from '@/money/payments/bitcoin/btcAmounts';
import { btcLeftToday, type BtcConfig } from '@/money/payments/bitcoin/BtcConfig';
import { btcErrorText } from '@/money/payments/bitcoin/btcErrorText';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { Card } from '@/ui/Card';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet } from '@/ui/primitives';
import { outcomeText } from '@/ui/screen/outcomeText';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { NetworkChoice } from './NetworkChoice';
import { cleanTypedEuros, presetsFor, topUpAmount } from './topUpAmount';
import type { BtcTopUp } from './useBtcTopUp';
import { useTopUpQuote } from './useTopUpQuote';

export function TopUpForm({ config, topUp }: { config: BtcConfig; topUp: BtcTopUp }) {
  const s = usePack(btcStrings);
  const { typed, changeAmount, method, pickMethod, creation } = topUp;
  // Undefined while the text is no number or lies outside what can be paid now. With a minimum of
  // 10, typing "5" gives undefined: no preset matches, no quote is asked for and the button stays
  // disabled.
  const amount = topUpAmount(typed, config);
  const quote = useTopUpQuote(amount);
  // Stands where the quote will be: a dash when there is no amount to ask about, an ellipsis when
  // there is one but no quote for it has come.
  const awaited = amount === undefined ? '—' : '…';
  // These are the config's general limits. The amount itself is checked against `btcMaxNow`, which
  // is why the hint below also names what is left today.
  const bounds = fill(s.btcLimits, { min: eur(config.minEur), max: eur(config.maxEur) });

  return (
    <>
      <Typography color="mute">{s.btcTopupSheetText}</Typography>
      <Typography variant="eyebrow">{s.btcAmountEur}</Typography>
      <BrandSegmented
        options={presetsFor(config).map((value) => ({ value, label: eur(value) }))}
        value={amount}
        onChange={(euros) => changeAmount(String(euros))}
      />
      <BrandInput
        accessibilityLabel={s.btcAmountEur}
        leading={<Typography variant="heading">€</Typography>}
        hint={`${bounds} · ${fill(s.btcLeftToday, { n: eur(btcLeftToday(config)) })}`}
        keyboardType="decimal-pad"
        value={typed}
        onChangeText={(text) => changeAmount(cleanTypedEuros(text))}
        style={styles.field}
      />
      <NetworkChoice config={config} value={method} onChange={pickMethod} />
      <Card style={styles.quote}>
        <Typography variant="heading">
          {quote === undefined ? awaited : fill(s.btcYouGet, { n: ravudFigure(quote) })}
        </Typography>
        <Typography variant="caption">{fill(s.btcFeeNote, { n: config.invoiceMinutes })}</Typography>
        {!config.kycApproved && (
          <Typography variant="caption">{fill(s.btcKycHint, { n: eur(config.kycThresholdEur) })}</Typography>
        )}
      </Card>
      {creation.error ? (
        <Notice tone="danger" message={outcomeText(creation.error, btcErrorText(creation.error, s))} />
      ) : null}
      <BigButton
        icon="arrow-right"
        title={s.btcCreate}
        loading={creation.busy}
        disabled={amount === undefined}
        onPress={() => amount !== undefined && creation.submit(amount)}
      />
    </>
  );
}

const styles = StyleSheet.create({ field: { marginBottom: 0 }, quote: { gap: 4 } });
