import { useEffect, useState } from 'react';

import { money, tokenText } from '@/core/format/money/money';
import { codeOf } from '@/core/http/readFailure';
import { useRequestId } from '@/core/useRequestId';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createLatest } from '@/lib/createLatest';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { TokenPackage } from '@/money/balance/client/TokenPackage';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { alertWalletError, couponError } from '@/money/balance/walletErrors';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

export interface PackPurchaseOptions {
  onChanged: () => void;
  onTopUp: () => void;
  /** Given while a pack can be paid by bank transfer. */
  payByBank?: (pack: TokenPackage, code: string) => void;
}

export function usePackPurchase({ onChanged, onTopUp, payByBank }: PackPurchaseOptions) {
  const strings = useStrings();
  const s = usePack(balanceStrings);
  const { btoPayBank } = usePack(bankStrings);
  const withRequestId = useRequestId();
  const [coupon, setCoupon] = useState('');
  const [busyPackId, setBusyPackId] = useState<string | null>(null);
  const [latestQuote] = useState(createLatest);
  useEffect(() => latestQuote.cancel, [latestQuote]);

  const cancel = { text: strings.cancel, style: 'cancel' } as const;

  function whileBusy<Result>(pack: TokenPackage, work: Promise<Result>) {
    setBusyPackId(pack.id);
    return work.finally(() => setBusyPackId((id) => (id === pack.id ? null : id)));
  }

  function reportFailure(error: unknown) {
    const code = codeOf(error);
    if (code.includes('INSUFFICIENT_BALANCE'))
      showAlert({
        title: s.walletLowBalance,
        message: s.walletLowBalanceText,
        buttons: [cancel, { text: s.walletTopUp, onPress: onTopUp }],
      });
    else alertWalletError(couponError(code) ?? code);
  }

  async function pay(pack: TokenPackage, code: string) {
    const purchase = withRequestId(
      (requestId) => WalletOffline.buyPackage(pack.id, requestId, code),
      `${pack.id}:${code}`,
    );
    await whileBusy(pack, purchase).then(({ vcvqCredited }) => {
      toast.show(`+${tokenText(vcvqCredited, 'vCVQ')}`, toast.LONG);
      if (code) setCoupon('');
    }, reportFailure);
    // Also after a failure: a purchase whose answer was lost has still moved the balances.
    onChanged();
  }

  function confirm(
    pack: TokenPackage,
    code: string,
    { priceRavud, originalPriceRavud }: Awaited<ReturnType<typeof WalletOffline.quote>>,
  ) {
    const saving =
      originalPriceRavud > priceRavud ? ` (${s.walletInsteadOf} ${money(originalPriceRavud)})` : '';
    showAlert({
      title: pack.name,
      message: `${tokenText(pack.totalVcvq, 'vCVQ')} ${s.walletFor} ${tokenText(priceRavud, 'rAVUD')}${saving}`,
      buttons: [
        cancel,
        payByBank && { text: btoPayBank, onPress: () => payByBank(pack, code) },
        { text: s.walletBuy, onPress: () => void pay(pack, code) },
      ],
    });
  }

  async function buy(pack: TokenPackage) {
    const code = coupon.trim().toUpperCase();
    const signal = latestQuote.begin();
    try {
      const quote = await whileBusy(pack, WalletOffline.quote(pack.id, code));
      if (!signal.aborted) confirm(pack, code, quote);
    } catch (error) {
      if (!signal.aborted) reportFailure(error);
    }
  }

  return { coupon, setCoupon, busyPackId, buy };
}
