/*
 * Lets the member type an amount of vCVQ, see its price in euros and confirm the exchange. The
 * amounts, the quote and the payment state all come from `useConversion`; the panel keeps no state
 * and only turns them into text. Input goes back through `conversion.type`, whether from the field
 * or from the button for the maximum, and the confirm button calls `conversion.convert`.
 */
import { dotted } from '@/core/format/dotted';
import { cleanAmountInput, toDecimalText } from '@/lib/amount';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { eur } from '@/money/bank/kit/eur';
import { Field } from '@/money/bank/kit/Field';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { Panel } from '@/money/bank/kit/Panel';
import { ResultNotice } from '@/money/bank/kit/ResultNotice';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

import { QuoteRows } from './QuoteRows';
import { useConversion } from './useConversion';
import { vcvqText } from './vcvqText';

/** Exchanges the unlocked part of the member's vCVQ for euros on the business account. */
export function VcvqEurPanel() {
  const t = useT();
  const conversion = useConversion();
  // `free` is a number from the start, 0 until something is loaded, so the button for the maximum
  // stays disabled until then. It follows the quote where that names a free balance, and can
  // differ from `balance.free`.
  const { info, quote, quoteError, free, busy, result } = conversion;
  // The empty object leaves all three undefined until the info has arrived.
  const { balance, dailyLeftEur, dailyMaxEur } = info.data ?? {};
  // Tests `balance` and not `free`, since a `free` of 0 may also mean that nothing is loaded yet;
  // the dots then stand in for the amount. The locked part is mentioned only when it is above 0.
  const amounts = [
    balance ? t('bqVcFree', { amount: vcvqText(free) }) : '…',
    balance && balance.locked > 0 && t('bqVcLocked', { amount: vcvqText(balance.locked) }),
  ];

  // The daily limit prefers the quote's figure to that of the info, as the quote is polled more
  // often. An unclear amount puts a hint about decimals in place of the balances. Field and
  // maximum are locked while a payment is busy, so the amount cannot change under it.
  return (
    <Panel>
      <View style={s.row}>
        <IconBubble name="trending-up" />
        <Text role="heading" style={[s.h2, s.grow]}>
          {t('bqVcTitle')}
        </Text>
      </View>
      <Text style={s.p}>{t('bqVcText')}</Text>
      {info.error !== undefined && (
        <Text role="alert" style={s.error}>
          {errText(t, info.error)}
        </Text>
      )}
      <View style={styles.entry}>
        <View style={s.grow}>
          <Field
            label={t('bqVcAmount')}
            keyboardType="decimal-pad"
            placeholder="0"
            editable={!busy}
            value={conversion.typed}
            onChangeText={(text) => conversion.type(cleanAmountInput(text))}
          />
        </View>
        <BButton
          variant="secondary"
          title={t('bqVcMax')}
          disabled={free <= 0 || busy}
          onPress={() => conversion.type(toDecimalText(free, 2))}
        />
      </View>
      <Text style={s.hint}>{conversion.isUnclear ? t('bqAmountDecimals') : dotted(...amounts)}</Text>
      {info.data && (
        <Text style={s.hint}>
          {t('bqVcDaily', { left: eur(quote?.dailyLeftEur ?? dailyLeftEur), max: eur(dailyMaxEur) })}
        </Text>
      )}
      {conversion.isQuoting && (
        <View style={[s.row, styles.quoting]}>
          <ActivityIndicator aria-hidden size="small" color={B.mute} />
          <Text style={s.small}>{t('bqVcQuoting')}</Text>
        </View>
      )}
      {quoteError !== undefined && (
        <Text role="alert" style={[s.error, styles.quoting]}>
          {errText(t, quoteError)}
        </Text>
      )}
      {quote && <QuoteRows quote={quote} />}
      {result && <ResultNotice {...result} />}
      <BButton
        icon="lock"
        title={t(busy ? 'bqVcBusy' : 'bqVcConfirm')}
        loading={busy}
        disabled={!conversion.canConvert}
        onPress={conversion.convert}
        style={styles.button}
      />
      <Text style={s.hint}>{t('bqVcNote')}</Text>
    </Panel>
  );
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  quoting: { marginTop: 10 },
  button: { marginTop: 14 },
});
