/*
 * Holds everything the verification page needs: the loaded offer, the balance, the chosen weeks
 * and the payment. A purchase first passes confirm, which offers a top-up or asks about a freshly
 * read price, and only then reaches send. The outcome ends in a toast, a top-up offer or an error
 * alert. The offer and the balance are reloaded together, also when useOnMoney calls for it.
 */
import { useState } from 'react';

import { money } from '@/core/format/money/money';
import { readFailure } from '@/core/http/readFailure';
import { agreeToPrice } from '@/core/payment/agreeToPrice';
import { useOnMoney } from '@/core/payment/useOnPayment';
import { usePayment } from '@/core/payment/usePayment';
import { plainWords } from '@/core/sending/plainWords';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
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
  const reload = () => Promise.all([offer.reload(), balances.reload()]);
  useOnMoney(reload);

  const [weeks, setWeeks] = useState(1);
  // Without an offer the price is 0, which means unknown and not free. The total is then 0 too,
  // and canPay is true for a known balance of 0 or more, so whoever uses these values must check
  // for a zero price first.
  const config = offer.data?.config ?? NO_PRICE;
  const balance = balances.data?.rAVUD;
  const total = totalFor(config.priceUsdc, weeks);
  // A balance not yet known counts as too low, so nothing is paid on a guess.
  const canPay = balance !== undefined && balance >= total;

  async function offerTopUp() {
    const question = {
      title: strings.walletLowBalance,
      message: strings.verifyTopUpText,
      confirmText: strings.walletTopUp,
      cancelText,
    };
    if (await confirmAlert(question)) navigate(screens.corvantaPayHome);
  }

  const { pay, busy } = usePayment({
    what: ['tick'],
    terms: weeks,
    newIdAfter: 'answer',
    async confirm(isStillHere) {
      // The result is false even if the member accepts the top-up, since that only opens another
      // screen. The purchase has to be started again afterwards.
      if (!canPay) {
        await offerTopUp();
        return false;
      }
      return agreeToPrice({
        isStillHere,
        // Reads the price anew instead of using config, which may be old: if the page shows 5.39
        // and the server now says 7.50, the question for one week names 7.50. The check of canPay
        // above still used the old price, so the server can refuse for lack of balance all the
        // same.
        async read() {
          const { config: now } = await fetchVerification();
          // A price that is missing from the answer arrives here as 0. Without this throw the
          // question would offer the tick for nothing.
          if (now.priceUsdc === 0) throw new Error(strings.walletError);
          return fill(strings.verifyConfirm, { weeks, amount: money(totalFor(now.priceUsdc, weeks)) });
        },
        ask: (message) =>
          confirmAlert({
            title: strings.verifyTitle,
            message,
            confirmText: strings.verifyPay,
            cancelText,
          }),
      });
    },
    send: (requestId) => payForTick(weeks, requestId),
    onDone: () => toast.show(strings.verifyDone, toast.LONG),
    onRefused(error) {
      const { body, message } = readFailure(error);
      // The error text in the answer's body goes before the general message, because the code
      // looked for below may stand in either. It is matched anywhere within the text.
      const reason = readText(body.error) ?? message;
      if (reason.includes('INSUFFICIENT_BALANCE')) void offerTopUp();
      else showAlert({ title: strings.walletError, message: plainWords(error) });
    },
  });

  return {
    isLoading: offer.status === 'loading',
    hasFailed: offer.status === 'failed',
    status: offer.data?.status,
    config,
    balance,
    weeks,
    total,
    canPay,
    busy,
    chooseWeeks: setWeeks,
    buy: pay,
    reload,
  };
}
