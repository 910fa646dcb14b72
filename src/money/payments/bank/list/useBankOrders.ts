/*
 * Loads the member's bank orders, loads them again on the way back to the screen, and cancels one
 * after the member has confirmed. The caller gets the load itself, the id being cancelled and the
 * cancel function.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { bankOrderErrorText } from '@/money/payments/bank/bankOrderErrorText';
import { BankOrders } from '@/money/payments/bank/BankOrders';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { useIsWatched } from '@/navigation/useIsWatched';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

export function useBankOrders() {
  const s = usePack(bankStrings);
  const list = useLoad(['bank-orders'], BankOrders.mine);
  const [cancellingId, setCancellingId] = useState<string | null>(null);
  useOnReturn(useIsWatched(), list.reload);

  async function cancel(id: string) {
    const isSure = await confirmAlert({
      title: s.btoCancel,
      message: s.btoCancelConfirm,
      cancelText: s.btoKeep,
      confirmText: s.btoCancel,
      destructive: true,
    });
    if (!isSure) return;

    // Set only after the confirmation, so a declined question never shows a spinner.
    setCancellingId(id);
    try {
      await BankOrders.cancel(id);
      toast.show(s.btoCancelled);
    } catch (error) {
      showAlert({ title: s.btoMyTransfers, message: bankOrderErrorText(error, s) });
    }
    // Reached after a failure as well as a success, since the error is caught above: a refused
    // cancellation may mean that the order has changed meanwhile.
    void list.reload();
    setCancellingId(null);
  }

  return { list, cancellingId, cancel };
}
