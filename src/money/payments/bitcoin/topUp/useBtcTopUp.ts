import { useState } from 'react';

import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import { Btc, BtcError } from '@/money/payments/bitcoin/Btc';
import type { BtcMethod } from '@/money/payments/bitcoin/BtcConfig';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { btcInvoices } from '@/money/payments/bitcoin/btcInvoices';

const RECENT_COUNT = 8;
const NOT_OFFERED = new BtcError('BTC_UNAVAILABLE');

export type BtcTopUp = ReturnType<typeof useBtcTopUp>;

/** The state of the top-up sheet. The amount and what was loaded last outlive a closing. */
export function useBtcTopUp(visible: boolean, onInvoiceLeft: () => void) {
  const settings = useLoad(visible ? ['btc-config'] : null, Btc.config);
  const invoices = useLoad(visible ? ['btc-invoices'] : null, Btc.mine);
  const config = useLastPresent(settings.data);
  const offer = config?.available ? config : undefined;
  const recent = useLastPresent(invoices.data)?.slice(0, RECENT_COUNT) ?? [];
  const [typed, setTyped] = useState('50');
  const [picked, pickMethod] = useState<BtcMethod>();
  const [invoice, showInvoice] = useState<BtcInvoice | null>(null);
  const fastest = config?.methods.lightning ? 'lightning' : 'onchain';
  const method = picked && config?.methods[picked] ? picked : fastest;
  const [make] = useState(btcInvoices.begin);
  const creation = useSubmit(async (amountEur: number) => {
    const agreed = { amountEur };
    showInvoice(await make({ kind: 'topup', method, input: agreed, agreed }, invoices.data ?? []));
  });

  function reset() {
    showInvoice(null);
    pickMethod(undefined);
    creation.clearError();
  }

  // On opening, not closing: an invoice may have been created after the member closed the sheet.
  useOnChange(visible, () => visible && reset());

  /** They may pay it now, so the same amount again is another top-up. */
  function openRecent(chosen: BtcInvoice) {
    void btcInvoices.noteSeen([chosen.id]);
    showInvoice(chosen);
  }

  function reload() {
    reset();
    void settings.reload();
    void invoices.reload();
  }

  function changeAmount(text: string) {
    setTyped(text);
    creation.clearError();
  }

  function reportLeaving() {
    if (invoice) onInvoiceLeft();
  }

  return {
    config: offer,
    // Unread while there is an offer: the sheet then says nothing of it.
    loadError: offer
      ? undefined
      : (settings.error ?? (settings.data?.available === false ? NOT_OFFERED : undefined)),
    recent,
    typed,
    changeAmount,
    method,
    pickMethod,
    creation,
    invoice,
    showInvoice,
    openRecent,
    reload,
    reportLeaving,
  };
}
