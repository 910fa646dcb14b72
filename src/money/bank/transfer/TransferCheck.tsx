/*
 * Lays out the agreed transfer with its fee and total, and passes confirming and editing on to the
 * transfer state. The rows read `agreed.body` and not the draft, so they show what `send` hands to
 * the bank. A quote can be missing, while it is fetched or after that failed; only one that calls
 * the balance short disables the confirm button.
 */
import { useEffect, useEffectEvent } from 'react';

import type { BankAccountInfo } from '@/money/bank/client/BankAccount';
import { Amount } from '@/money/bank/kit/Amount';
import { BButton } from '@/money/bank/kit/BButton';
import { eur } from '@/money/bank/kit/eur';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import type { TransferState } from './useTransfer';

const SHORT_IBAN_LENGTH = 9;

interface Props {
  acct: BankAccountInfo;
  agreed: NonNullable<TransferState['agreed']>;
  transfer: TransferState;
}

/** The last look at a transfer before it is sent. */
export function TransferCheck({ acct, agreed: { body, quote, isQuoting }, transfer }: Props) {
  const t = useT();
  // What was short may be covered by now, also since the member looked at another tab.
  const checkShort = useEffectEvent(() => quote?.sufficient === false && transfer.check());
  // Runs on mount and whenever the balance changes, and prices again only if the last quote was
  // short. The quote stays out of the dependencies: with it there, each answer that is still short
  // would ask again. `void` drops the `false` that an effect must not return.
  useEffect(() => void checkShort(), [acct.balance]);
  const scheme = body.scheme === 'SEPA' ? 'bqKindSepaOut' : 'bqIntlSwift';
  // With `||`, an empty reference falls back to the IBAN's end too. Spaces count towards the nine
  // characters, as in "1234 5678".
  const account = acct.deposit?.reference || acct.ibanFormatted.slice(-SHORT_IBAN_LENGTH);
  // A row without a value is left out below, such as an absent BIC or the total before a quote.
  // Labels serve as keys, so they must differ.
  const rows = [
    { label: t('bqType'), value: t(quote?.internal ? 'bqKindInternal' : scheme) },
    { label: 'IBAN', value: body.iban, mono: true },
    { label: 'BIC / SWIFT', value: body.bic },
    { label: t('bqReference'), value: body.reference },
    { label: t('bqFrom'), value: `${acct.holder} · ${account}` },
    { label: t('bqKindFee'), value: quote ? eur(quote.fee) : t('bqFeeCalc') },
    { label: t('bqTotalDebit'), value: quote && eur(quote.total) },
  ];

  return (
    <Panel style={styles.panel}>
      <Text role="heading" style={s.h2}>
        {t('bqCheck')}
      </Text>
      <Text style={s.p}>{t('bqNoCancel')}</Text>
      <View style={styles.amount}>
        <Amount value={body.amount} />
        <Text style={s.small}>{t('bqTo', { name: body.beneficiaryName })}</Text>
      </View>
      {rows.map(({ label, value, mono }) =>
        value ? (
          <View key={label} style={[s.row, s.ruled, styles.row]}>
            <Text style={s.small}>{label}</Text>
            <Text style={[s.body, styles.value, mono && s.mono]}>{value}</Text>
          </View>
        ) : null,
      )}
      {quote?.sufficient === false && (
        <Text role="alert" style={s.error}>
          {t('bqInsufficient')}
        </Text>
      )}
      <BButton
        icon="lock"
        title={t('bqConfirmSend')}
        loading={isQuoting || transfer.busy}
        disabled={quote?.sufficient === false}
        onPress={transfer.send}
        style={styles.button}
      />
      <BButton variant="ghost" title={t('bqEdit')} disabled={transfer.busy} onPress={transfer.edit} />
    </Panel>
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 12 },
  amount: { marginVertical: 14 },
  row: { paddingVertical: 10 },
  // A long number breaks, in place of leaving the card.
  value: { flexShrink: 1, minWidth: 0, marginStart: 'auto', fontSize: 13 },
  button: { marginTop: 16 },
});
