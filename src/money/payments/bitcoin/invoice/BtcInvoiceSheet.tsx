/*
 * Shows one bitcoin invoice in a sheet, which is open as long as `invoice` is not null.
 */
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { BankSheet } from '@/money/payments/bank/BankSheet';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';

import { BtcInvoiceView } from './BtcInvoiceView';

interface Props {
  invoice: BtcInvoice | null;
  onChange?: (invoice: BtcInvoice) => void;
  onClose: () => void;
}

export function BtcInvoiceSheet({ invoice, onChange, onClose }: Props) {
  const s = usePack(btcStrings);
  // `visible` follows the prop, the content follows `shown`. The key matters: `BtcInvoiceView`
  // takes its invoice only as a first state, so another id has to mount a new view.
  const shown = useLastPresent(invoice);
  return (
    <BankSheet visible={invoice !== null} label={s.btcEyebrow} onClose={onClose}>
      {shown && <BtcInvoiceView key={shown.id} invoice={shown} onChange={onChange} onDone={onClose} />}
    </BankSheet>
  );
}
