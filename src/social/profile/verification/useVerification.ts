import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { money } from '@/core/format/money/money';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { useRequestId } from '@/core/useRequestId';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import { totalFor } from './tickRules';
import { NO_PRICE, fetchVerification, payForTick } from './verificationApi';
import { verificationStrings } from './verificationStrings';

export type Verification = ReturnType<typeof useVerification>;

export function useVerification() {
  const strings = usePack(verificationStrings);
  const { cancel: cancelText } = useStrings();
  const offer = useLoad(['verification'], fetchVerification);
  const balances = useLoad(['balances'], () => WalletOffline.balances());
  const reload = () => void Promise.all([offer.reload(), balances.reload()]);
  useOnReturn(useIsFocused(), reload);

  // Each new choice of weeks is another purchase, with a request id of its own.
  const [{ weeks, purchase }, setChoice] = useState({ weeks: 1, purchase: 0 });
  const withRequestId = useRequestId();
  const config = offer.data?.config ?? NO_PRICE;
  const balance = balances.data?.rAVUD;
  const total = totalFor(config.priceUsdc, weeks);
  const canPay = balance !== undefined && balance >= total;

  const startOver = (chosen: number) => setChoice((now) => ({ weeks: chosen, purchase: now.purchase + 1 }));

  async function offerTopUp() {
    const question = {
      title: strings.walletLowBalance,
      message: strings.verifyTopUpText,
      confirmText: strings.walletTopUp,
      cancelText,
    };
    if (await confirmAlert(question)) navigate(screens.corvantaPayHome);
  }

  function reportFailure(error: unknown) {
    const { body, message } = readFailure(error);
    // Short of a refusal the payment may have gone through, so the next press must repeat its id.
    if (isRefusal(error)) startOver(weeks);
    const reason = readText(body.error) ?? message;
    if (reason.includes('INSUFFICIENT_BALANCE')) void offerTopUp();
    else showAlert({ title: strings.walletError, message: reason || strings.walletError });
  }

  const payment = useSubmit(async () => {
    await withRequestId((requestId) => payForTick(weeks, requestId), String(purchase));
    toast.show(strings.verifyDone, toast.LONG);
    reload();
  }, reportFailure);

  const question = useSubmit(async () => {
    if (!canPay) return offerTopUp();
    const message = fill(strings.verifyConfirm, { weeks, amount: money(total) });
    if (
      await confirmAlert({ title: strings.verifyTitle, message, confirmText: strings.verifyPay, cancelText })
    )
      payment.submit();
  });

  return {
    isLoading: offer.status === 'loading',
    status: offer.data?.status,
    config,
    balance,
    weeks,
    total,
    canPay,
    busy: payment.busy,
    chooseWeeks: (chosen: number) => chosen !== weeks && startOver(chosen),
    buy: question.submit,
    reload,
  };
}
