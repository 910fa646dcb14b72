/*
 * Offers bitcoin as a way to pay and shows the invoice that comes of it, either inline in place of
 * the row or in a sheet over it. order takes the body from the host and starts the payment through
 * useBitcoin. Each reported state passes through noteChange, which keeps the newest one and tells
 * the host. Putting an invoice away closes its view but keeps it in putAway, where it is still
 * polled behind the row.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { InlinePayment } from '@/money/payments/InlinePayment';
import type { PayOptionProps } from '@/money/payments/PayOptionProps';
import { PAY_BADGE_SIZE, PayOptionRow } from '@/money/payments/PayOptionRow';
import { BtcLogo } from '@/ui/marks/BtcLogo';

import type { BtcInvoice } from './BtcInvoice';
import { btcStrings } from './btcStrings';
import { BtcInvoiceSheet } from './invoice/BtcInvoiceSheet';
import { BtcInvoiceView } from './invoice/BtcInvoiceView';
import { usePolledInvoice } from './invoice/usePolledInvoice';
import { useBitcoin } from './useBitcoin';

interface Props extends PayOptionProps<BtcInvoice> {
  title?: string;
  /** Told each newer state of the invoice, also after the member has put it away. */
  onChange?: (invoice: BtcInvoice) => void;
  /** Called when the member puts an inline invoice away, and the row is back. */
  onDone?: () => void;
}

/**
 * A component that draws nothing, because a hook cannot be called conditionally while a component
 * can be mounted conditionally. Its key is the invoice id, so another invoice starts with fresh
 * polling state.
 */
function FollowedInvoice({ invoice, onChange }: { invoice: BtcInvoice; onChange: Props['onChange'] }) {
  usePolledInvoice(invoice, onChange);
  return null;
}

/** Paying in bitcoin. Draws nothing where that is not available. */
export function BtcPayOption({
  kind,
  what,
  mayPay,
  body,
  title,
  hint,
  inline,
  active,
  onCreating,
  onCreated,
  onChange,
  onDone,
  ...row
}: Props) {
  const s = usePack(btcStrings);
  const { available, cfg, busy, start, invoice, close } = useBitcoin(active, onCreating, what, mayPay);

  async function order() {
    const input = body();
    // A host whose body gives nothing stops the order before any request, and onCreated is told
    // only of an invoice that was really made.
    const created = input && (await start(kind, input));
    if (created) onCreated?.(created);
  }

  // It can still be paid.
  const [putAway, setPutAway] = useState<BtcInvoice>();
  const [newest, setNewest] = useState<BtcInvoice>();

  function noteChange(state: BtcInvoice) {
    setNewest(state);
    onChange?.(state);
  }

  function leave() {
    // newest may belong to an earlier invoice that is still followed, so it counts only if the ids
    // match. If A was put away and B is closed before any report of its own, newest is still A's
    // and B is kept as it was created.
    setPutAway(newest?.id === invoice?.id ? newest : (invoice ?? undefined));
    close();
    onDone?.();
  }

  // Has to stay below the hooks, which must run in the same order on every render.
  if (!available) return null;
  if (inline && invoice)
    return (
      <InlinePayment>
        <BtcInvoiceView invoice={invoice} onChange={noteChange} onDone={leave} />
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
      {!inline && <BtcInvoiceSheet invoice={invoice} onChange={noteChange} onClose={leave} />}
      {putAway && <FollowedInvoice key={putAway.id} invoice={putAway} onChange={noteChange} />}
    </>
  );
}
