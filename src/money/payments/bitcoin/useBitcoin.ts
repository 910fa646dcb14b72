/*
 * Starts a Bitcoin payment: it gets a quote, asks the member for the network with the item and
 * price in view, and then creates the invoice. `usePaymentStart` runs these steps and holds the
 * invoice that comes out, which the caller gets as `invoice`. Until a config that says it is
 * available has loaded, `start` returns null and asks for nothing.
 */
import { useFeature } from '@/config/appConfigStore';
import { eur } from '@/core/format/money/fiat';
import { usePack } from '@/i18n/usePack';
import { failedSendings } from '@/lib/lateAnswers';
import type { What } from '@/lib/underWay';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { kindLabel } from '@/money/payments/bank/orderKinds';
import { noteBegun } from '@/money/payments/begunPayments';
import { usePaymentStart } from '@/money/payments/usePaymentStart';
import { showAlert } from '@/platform/alert';
import { outcomeText } from '@/ui/screen/outcomeText';

import { askForNetwork } from './askForNetwork';
import { Btc } from './Btc';
import { offersBitcoin } from './BtcConfig';
import { btcErrorText } from './btcErrorText';
import type { BtcInvoice } from './BtcInvoice';
import { btcInvoices } from './btcInvoices';
import { btcStrings } from './btcStrings';

export function useBitcoin(
  active = true,
  onStarting?: (isStarting: boolean) => void,
  what?: What,
  mayPay?: () => Promise<boolean>,
) {
  const s = usePack(btcStrings);
  const kinds = usePack(bankStrings);
  const isOn = useFeature('bitcoin');
  const cfg = useLoadWhile(isOn && active, Btc.config);
  const tell = (message: string) => showAlert({ title: s.btcEyebrow, message });
  const { busyKey, created, run, close } = usePaymentStart<BtcInvoice>(
    (error) => tell(btcErrorText(error, s)),
    onStarting,
    what,
    mayPay,
  );

  async function start(kind: string, body: object) {
    if (!cfg?.available) return null;
    return run(kind, async (isStillHere) => {
      const { itemName, amountEur } = await Btc.quote(kind, body);
      // The member may have left while the quote was on its way, and the question would then open
      // over another screen.
      if (!isStillHere()) return null;
      const item = itemName ?? kindLabel(kind, kinds);
      const method = await askForNetwork(cfg, { item, amount: eur(amountEur) }, s);
      if (!method) return null;
      // The name and price as the quote gave them, handed over beside the raw `body` that the
      // request is made from.
      const agreed = { itemName, amountEur };
      // Just the creation is caught here. A quote that fails rejects the callback of `run`
      // instead.
      try {
        const invoice = await btcInvoices.begin()({ kind, method, input: body, agreed });
        noteBegun('invoice', kind);
        return invoice;
      } catch (error) {
        // The message is for a member who is still here, while `failedSendings` hears of the
        // failure either way. Null then ends the run without an invoice.
        if (isStillHere()) tell(outcomeText(error, btcErrorText(error, s)));
        failedSendings.emit(error);
        return null;
      }
    });
  }

  return {
    available: isOn && offersBitcoin(cfg),
    cfg,
    busy: busyKey !== null,
    start,
    invoice: created,
    close,
  };
}
