/*
 * Shows the bank details for paying the activation fee by transfer, each with a button that copies
 * it. The details become a list of rows first, and a single layout then renders them all, so a new
 * detail needs only a new row. If part of the money has already arrived, an extra paragraph names
 * the balance and what is missing.
 */
import { money2 } from '@/core/format/money/amounts';
import { env } from '@/env';
import type { BankActivation } from '@/money/bank/client/BankActivation';
import { B } from '@/money/bank/kit/B';
import { eur } from '@/money/bank/kit/eur';
import { compactIban, inGroups } from '@/money/bank/kit/iban';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { IconButton } from '@/ui/buttons/IconButton';
import { copyWithToast } from '@/ui/copyWithToast';
import { StyleSheet, Text, View } from '@/ui/primitives';

interface Props {
  /**
   * The activation fee alone. The sum to send is transfer.amount, and the text names both along
   * with the deposit fee.
   */
  fee: number;
  /**
   * Not nullable here: the parent mounts this only when the activation offers a transfer.
   */
  transfer: NonNullable<BankActivation['transfer']>;
}

export function ActivationByTransfer({ fee, transfer }: Props) {
  const t = useT();
  const { amount, depositFee, balance, missing, iban, bic, reference } = transfer;
  // A row sets copied only where the clipboard should get something other than the text on screen:
  // the IBAN is shown in groups but copied compact, and the amount is copied through money2 rather
  // than eur. Other rows copy their value. Labels double as React keys, so they must differ from
  // each other. Without a reference its row is left out.
  const rows = [
    { label: t('bqActBeneficiary'), value: transfer.holder },
    { label: 'IBAN', value: inGroups(iban), copied: compactIban(iban) },
    { label: 'BIC / SWIFT', value: bic },
    { label: t('bqActBank'), value: transfer.bankName },
    ...(reference ? [{ label: t('bqActReference'), value: reference }] : []),
    { label: t('bqActAmountToSend'), value: eur(amount), copied: money2(amount) },
  ];

  return (
    <Panel>
      <Text role="heading" style={s.h2}>
        {t('bqActTransferTitle')}
      </Text>
      <Text style={s.p}>
        {t('bqActTransferText', {
          amount: eur(amount),
          company: env.cardMerchantName,
          fee: eur(fee),
          depositFee: eur(depositFee),
        })}
      </Text>
      {balance > 0 && (
        <Text style={[s.p, styles.partial]}>
          {t('bqActTransferPartial', { balance: eur(balance), missing: eur(missing), amount: eur(amount) })}
        </Text>
      )}
      {rows.map(({ label, value, copied = value }) => (
        <View key={label} style={[s.row, styles.row]}>
          <View style={s.grow}>
            <Text style={s.hint}>{label}</Text>
            <Text selectable style={[s.body, styles.value]}>
              {value}
            </Text>
          </View>
          <IconButton
            icon="copy"
            size={18}
            label={`${t('bqActCopy')} ${label}`}
            onPress={() => copyWithToast(copied, t('bqActCopied'))}
          />
        </View>
      ))}
    </Panel>
  );
}

/**
 * The left-to-right direction keeps IBANs and amounts in reading order when the app runs in a
 * right-to-left language.
 */
const styles = StyleSheet.create({
  partial: { color: B.amberInk },
  row: { marginTop: 6 },
  value: { alignSelf: 'flex-start', writingDirection: 'ltr' },
});
