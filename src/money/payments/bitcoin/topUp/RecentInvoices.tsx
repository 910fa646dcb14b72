/*
 * Lists the invoices it is given as rows with amount, network, date and state, and hands a pressed
 * one back to the parent. It neither sorts nor shortens the list, so the caller decides on both.
 */
import { dotted } from '@/core/format/dotted';
import { eur } from '@/core/format/money/fiat';
import { phoneDate } from '@/core/format/phoneDates';
import { usePack } from '@/i18n/usePack';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { BtcStatePill } from '@/money/payments/bitcoin/BtcStatePill';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { networkName } from '@/money/payments/bitcoin/invoiceTexts';
import { BrandSection } from '@/ui/rows/BrandSection';
import { ListRow } from '@/ui/rows/ListRow';

interface Props {
  invoices: readonly BtcInvoice[];
  onOpen: (invoice: BtcInvoice) => void;
}

export function RecentInvoices({ invoices, onOpen }: Props) {
  const s = usePack(btcStrings);
  // Without invoices the section's title goes too, rather than standing over nothing. The hook has
  // to stay above this return, as hooks must run in the same order at each render.
  if (invoices.length === 0) return null;

  return (
    <BrandSection title={s.btcMyPayments}>
      {invoices.map((invoice) => (
        <ListRow
          key={invoice.id}
          title={invoice.itemName ?? s.btcTopupTitle}
          subtitle={dotted(
            eur(invoice.amountEur),
            networkName(invoice, s),
            invoice.createdAt && phoneDate(invoice.createdAt),
          )}
          trailing={<BtcStatePill state={invoice.state} />}
          onPress={() => onOpen(invoice)}
        />
      ))}
    </BrandSection>
  );
}
