/*
 * Offers to pay the activation fee from the member's wallet, or to top the wallet up when it falls
 * short. Paying goes through usePayment, which gets a confirmation step that reads the price
 * again, since the needed amount depends on a rate. On success a toast shows and onActivated tells
 * the parent. An error stays on screen until the wallet comes to cover the fee.
 */
import { useState } from 'react';

import { money2 } from '@/core/format/money/amounts';
import { readFailure } from '@/core/http/readFailure';
import { agreeToPrice } from '@/core/payment/agreeToPrice';
import { holdsByRate } from '@/core/payment/holdsByRate';
import { useOnCovered } from '@/core/payment/useOnCovered';
import { usePayment } from '@/core/payment/usePayment';
import { Bank } from '@/money/bank/client/Bank';
import type { BankActivation } from '@/money/bank/client/BankActivation';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { eur } from '@/money/bank/kit/eur';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { StyleSheet, Text } from '@/ui/primitives';
import { toast } from '@/ui/toast';

const RATE_DECIMALS = 4;

type Wallet = NonNullable<BankActivation['wallet']>;

/**
 * The amount is the fee in euros; the wallet carries what that takes at the current rate, and
 * whether the balance is sufficient.
 */
interface Props {
  amount: number;
  wallet: Wallet;
  onActivated: () => unknown;
}

export function ActivationFromWallet({ amount, wallet, onActivated }: Props) {
  const t = useT();
  // Takes the wallet as an argument so that the price on screen and the one read later are worded
  // by the same code, and equal prices give equal texts.
  const priceText = ({ neededRavud, rate }: Wallet) =>
    t('bqActWalletText', { vusdc: money2(neededRavud), rate: rate.toFixed(RATE_DECIMALS) });

  // Passes the price on screen as shown and a fresh one through read, with the dialog to ask the
  // member.
  const agreesToPrice = (isStillHere: () => boolean) =>
    agreeToPrice({
      isByRate: true,
      isStillHere,
      shown: priceText(wallet),
      async read() {
        // An answer without a wallet falls back to the one on screen.
        const { wallet: now = wallet } = await Bank.activation();
        // While holdsByRate accepts the new amount against the old, the old text is returned,
        // identical to shown. Otherwise the text carries the new amount and rate.
        return priceText(holdsByRate(now.neededRavud, wallet.neededRavud) ? wallet : now);
      },
      ask: (message) =>
        confirmAlert({
          title: t('bqActWalletTitle'),
          message,
          confirmText: t('bqActWalletPay', { amount: eur(amount) }),
          cancelText: t('bqCancel'),
        }),
    });

  const { pay, busy, error } = usePayment({
    what: ['bank-activation'],
    terms: wallet.neededRavud,
    confirm: agreesToPrice,
    send: Bank.activateFromWallet,
    onDone() {
      toast.show(t('bqActActivated'), toast.LONG);
      // Not awaited: the payment is done whatever the parent does next.
      void onActivated();
    },
  });
  // The error that a sufficient balance has made obsolete. It is compared by identity: once error
  // A is stored here it stays hidden, while error B from a later attempt shows again.
  const [overcome, setOvercome] = useState<unknown>();
  useOnCovered(!wallet.sufficient, () => setOvercome(error));
  // This code gets a message of its own because its text needs the amount, which errText is not
  // given.
  const isShort = readFailure(error).code === 'BANK_OPEN_INSUFFICIENT_WALLET';

  return (
    <Panel>
      <Text role="heading" style={s.h2}>
        {t('bqActWalletTitle')}
      </Text>
      <Text style={s.p}>{priceText(wallet)}</Text>
      <Text style={s.hint}>
        {t('bqActWalletBalance', { vusdc: money2(wallet.ravud), eur: eur(wallet.eurEquivalent) })}
      </Text>
      {!wallet.sufficient && (
        <Text style={[s.p, styles.short]}>
          {t('bqActWalletShort', { vusdc: money2(wallet.missingRavud), eur: eur(wallet.missingEur) })}
        </Text>
      )}
      {error !== undefined && error !== overcome && (
        <Text role="alert" style={s.error}>
          {isShort ? t('bqE_BANK_OPEN_INSUFFICIENT_WALLET', { amount: eur(amount) }) : errText(t, error)}
        </Text>
      )}
      {wallet.sufficient ? (
        <BButton
          icon="credit-card"
          title={t('bqActWalletPay', { amount: eur(amount) })}
          loading={busy}
          onPress={pay}
          style={styles.button}
        />
      ) : (
        <BButton
          icon="plus"
          title={t('bqActTopUp')}
          onPress={() => navigate(screens.corvantaPayHome, { action: 'topup' })}
          style={styles.button}
        />
      )}
    </Panel>
  );
}

const styles = StyleSheet.create({
  short: { color: B.amberInk },
  button: { marginTop: 12 },
});
