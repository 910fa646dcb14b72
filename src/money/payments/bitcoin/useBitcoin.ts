import { useFeature } from '@/config/appConfigStore';
import { eur } from '@/core/format/money/fiat';
import { usePack } from '@/i18n/usePack';
import type { What } from '@/lib/underWay';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { kindLabel } from '@/money/payments/bank/orderKinds';
import { usePaymentStart } from '@/money/payments/usePaymentStart';
import { showAlert } from '@/platform/alert';

import { askForNetwork } from './askForNetwork';
import { Btc } from './Btc';
import { offersBitcoin } from './BtcConfig';
import { btcErrorText } from './btcErrorText';
import type { BtcInvoice } from './BtcInvoice';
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
  const cfg = useLoadWhile(isOn && active, () => Btc.config().catch(() => null));
  const { busyKey, created, run, close } = usePaymentStart<BtcInvoice>(
    (error) => showAlert({ title: s.btcEyebrow, message: btcErrorText(error, s) }),
    onStarting,
    what,
    mayPay,
  );

  async function start(kind: string, body: object) {
    if (!cfg?.available) return null;
    return run(kind, async (isStillHere) => {
      const { itemName = kindLabel(kind, kinds), amountEur } = await Btc.quote(kind, body);
      if (!isStillHere()) return null;
      const method = await askForNetwork(cfg, { item: itemName, amount: eur(amountEur) }, s);
      return method && Btc.create(kind, method, body);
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
