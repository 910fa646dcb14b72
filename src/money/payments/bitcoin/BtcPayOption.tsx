import { usePack } from '@/i18n/usePack';
import { InlinePayment } from '@/money/payments/InlinePayment';
import type { PayOptionProps } from '@/money/payments/PayOptionProps';
import { PAY_BADGE_SIZE, PayOptionRow } from '@/money/payments/PayOptionRow';
import { BtcLogo } from '@/ui/marks/BtcLogo';

import type { BtcInvoice } from './BtcInvoice';
import { btcStrings } from './btcStrings';
import { BtcInvoiceSheet } from './invoice/BtcInvoiceSheet';
import { BtcInvoiceView } from './invoice/BtcInvoiceView';
import { useBitcoin } from './useBitcoin';

interface Props extends PayOptionProps<BtcInvoice> {
  title?: string;
  /** Told each newer state of the invoice while it shows. */
  onChange?: (invoice: BtcInvoice) => void;
}

/** Paying in bitcoin. Draws nothing where that is not available. */
export function BtcPayOption({
  kind,
  what,
  body,
  title,
  hint,
  inline,
  active,
  onCreating,
  onCreated,
  onChange,
  ...row
}: Props) {
  const s = usePack(btcStrings);
  const { available, cfg, busy, start, invoice, close } = useBitcoin(active, onCreating, what);

  async function order() {
    const input = body();
    const created = input && (await start(kind, input));
    if (created) onCreated?.(created);
  }

  if (!available) return null;
  if (inline && invoice)
    return (
      <InlinePayment>
        <BtcInvoiceView invoice={invoice} onChange={onChange} onDone={close} />
      </InlinePayment>
    );

  return (
    <>
      <PayOptionRow
        {...row}
        badge={<BtcLogo size={PAY_BADGE_SIZE} />}
        title={title ?? s.btcPayBtc}
        hint={hint ?? (cfg?.methods.lightning ? s.btcPayBtcHint : s.btcPayBtcHintOnchain)}
        busy={busy}
        onPress={() => void order()}
      />
      {!inline && <BtcInvoiceSheet invoice={invoice} onChange={onChange} onClose={close} />}
    </>
  );
}
