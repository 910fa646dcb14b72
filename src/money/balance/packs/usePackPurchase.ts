/*
 * Takes one token pack from a fresh price to a finished purchase. The hook hands its steps to
 * `usePayment`: the price is read and put to the member as an alert, the order is sent under a
 * request id, and the outcome ends in a toast or another alert. `confirm` and `send` share one
 * flag, which remembers that a purchase with the present code got no clear answer. Paying by bank
 * leaves this path and goes to the caller's own callback.
 */
import { useState } from 'react';

import { money, tokenText } from '@/core/format/money/money';
import { codeOf, isRefusal } from '@/core/http/readFailure';
import { agreeToPrice } from '@/core/payment/agreeToPrice';
import { usePayment } from '@/core/payment/usePayment';
import { plainWords } from '@/core/sending/plainWords';
import { getPack, usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useOnChange } from '@/lib/useOnChange';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { TokenPackage } from '@/money/balance/client/TokenPackage';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { alertWalletError, couponError } from '@/money/balance/walletErrors';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

export interface PackPurchaseOptions {
  /** The discount code, or the empty text. */
  code: string;
  onCodeUsed: () => void;
  onTopUp: () => void;
  /** Given while a pack can be paid by bank transfer. */
  payByBank?: (pack: TokenPackage, code: string) => void;
}

type Quote = Awaited<ReturnType<typeof WalletOffline.quote>>;

function priceText({ totalVcvq }: TokenPackage, { priceRavud, originalPriceRavud }: Quote) {
  const { walletFor, walletInsteadOf } = getPack(balanceStrings);
  // The bracket appears only for a real saving: a price of 80 against an original 100 adds the
  // 100, while 100 against 100 adds nothing.
  const saving = originalPriceRavud > priceRavud ? ` (${walletInsteadOf} ${money(originalPriceRavud)})` : '';
  return `${tokenText(totalVcvq, 'vCVQ')} ${walletFor} ${tokenText(priceRavud, 'rAVUD')}${saving}`;
}

export function usePackPurchase(pack: TokenPackage, options: PackPurchaseOptions) {
  const { code, onCodeUsed, onTopUp, payByBank } = options;
  const strings = useStrings();
  const s = usePack(balanceStrings);
  const { btoPayBank } = usePack(bankStrings);
  /** Nobody answered a purchase with this code. If the code is used by now, that may have been the purchase. */
  const [isUnanswered, setUnanswered] = useState(false);
  // The doubt belongs to one code. Kept after a change, it would let an already used new code pass
  // as a repeat.
  useOnChange(code, () => setUnanswered(false));
  const cancel = { text: strings.cancel, style: 'cancel' } as const;

  async function readPrice() {
    const [quote, packs] = await Promise.all([
      WalletOffline.quote(pack.id, code),
      // Only the price must be known anew.
      WalletOffline.packages().catch(() => []),
    ]);
    // A list that failed to load, or that lacks this pack, falls back to the pack from the caller.
    // A failed quote rejects the whole reading.
    return priceText(packs.find(({ id }) => id === pack.id) ?? pack, quote);
  }

  const ask = (message: string) =>
    new Promise<boolean>((resolve) => {
      showAlert({
        title: pack.name,
        message,
        buttons: [
          { ...cancel, onPress: () => resolve(false) },
          payByBank && {
            text: btoPayBank,
            onPress() {
              // Choosing the bank counts as not agreeing here, so the token purchase is not also
              // sent.
              resolve(false);
              payByBank(pack, code);
            },
          },
          { text: s.walletBuy, onPress: () => resolve(true) },
        ],
        // Closing the alert without a button must settle the promise too, or `confirm` would wait
        // forever. After a button it changes nothing, as a promise settles once.
        onDismiss: () => resolve(false),
      });
    });

  return usePayment({
    what: ['pack', pack.id],
    terms: code,
    newIdAfter: 'leaving',
    confirm: (isStillHere) =>
      agreeToPrice({ read: readPrice, ask, isStillHere }).catch((error: unknown) => {
        // The repeat tells: it brings what the first try has paid for, and a used code pays for nothing else.
        if (isUnanswered && codeOf(error).includes('COUPON_ALREADY_USED')) return true;
        throw error;
      }),
    send: (requestId) =>
      WalletOffline.buyPackage(pack.id, requestId, code).catch((error: unknown) => {
        // A refusal is a definite answer. Any other error leaves open whether the pack was bought.
        if (!isRefusal(error)) setUnanswered(true);
        throw error;
      }),
    onDone({ vcvqCredited }) {
      toast.show(`+${tokenText(vcvqCredited, 'vCVQ')}`, toast.LONG);
      if (code) onCodeUsed();
    },
    onRefused(error) {
      if (!codeOf(error).includes('INSUFFICIENT_BALANCE'))
        return alertWalletError(couponError(error) ?? plainWords(error));
      showAlert({
        title: s.walletLowBalance,
        message: s.walletLowBalanceText,
        buttons: [cancel, { text: s.walletTopUp, onPress: onTopUp }],
      });
    },
  });
}
