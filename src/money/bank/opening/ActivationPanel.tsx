/*
 * Leads a member through paying the fee that activates a new account. It loads what is still to
 * pay and shows the ways of paying that the answer contains: from the wallet, by transfer, or
 * both. The answer is read again when the status changes or a payment is reported, so a transfer
 * that arrives meanwhile turns the panel into its confirmation.
 */
import { useOnPayment } from '@/core/payment/useOnPayment';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { Bank } from '@/money/bank/client/Bank';
import type { BankStatus } from '@/money/bank/client/BankStatus';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { eur } from '@/money/bank/kit/eur';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

import { ActivationByTransfer } from './ActivationByTransfer';
import { ActivationFromWallet } from './ActivationFromWallet';

interface Props {
  /** Whenever it is read anew, so is what is still to pay. */
  status: BankStatus;
  /**
   * Called after a payment from the wallet, and by the button shown when the fee turns out to be
   * paid already.
   */
  onActivated: () => unknown;
}

/** Takes the one-off fee that makes a new account usable. */
export function ActivationPanel({ status, onActivated }: Props) {
  const t = useT();
  const { ok } = useStrings();
  const source = useLoad(['bank-activation'], Bank.activation);
  const { data: activation, reload } = source;
  // The status is only a signal here; nothing of it is displayed.
  useOnChange(status, reload);
  useOnPayment(reload);

  // A failed load takes over the panel only if there is nothing to show. When a later reload
  // fails, the activation read before stays.
  if (!activation && source.error !== undefined)
    return (
      <View>
        <Text role="alert" style={s.error}>
          {errText(t, source.error)}
        </Text>
        <BButton variant="ghost" title={t('bqRetry')} onPress={reload} />
      </View>
    );
  if (!activation) return <ActivityIndicator color={B.mute} />;
  // Paid by some other way than the button in this panel, such as a transfer. The parent is told
  // only on the press, so the member gets to read the confirmation.
  if (!activation.isPending)
    return (
      <Panel>
        <Text style={s.body}>{t('bqActActivated')}</Text>
        <BButton title={ok} onPress={() => void onActivated()} style={styles.ok} />
      </Panel>
    );

  // Wallet and transfer are each optional, and each panel appears only with its data. The transfer
  // panel gets this amount as its fee, because its transfer has an amount of its own.
  const { amount, wallet, transfer } = activation;
  return (
    <View style={styles.panels}>
      <Panel>
        <IconBubble name="unlock" />
        <Text role="heading" style={[s.h2, styles.title]}>
          {t('bqActTitle')}
        </Text>
        <Text style={s.p}>{t('bqActText', { amount: eur(amount) })}</Text>
        <Text style={s.hint}>{t('bqActPendingNote')}</Text>
      </Panel>
      {wallet && <ActivationFromWallet amount={amount} wallet={wallet} onActivated={onActivated} />}
      {transfer && <ActivationByTransfer fee={amount} transfer={transfer} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panels: { gap: 12 },
  title: { marginTop: 12 },
  ok: { marginTop: 12 },
});
