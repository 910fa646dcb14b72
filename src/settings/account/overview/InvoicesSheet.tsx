/*
 * Shows the member's invoices in a sheet and passes the PDF of a tapped one to the share dialog.
 * The inner list loads the invoices and settles on one of four views: failure, loading, empty or
 * the rows. The sheet around it adds the title and a limit to the height.
 */
import { useState } from 'react';

import { type Invoice, Invoices } from '@/ads/invoices/Invoices';
import { dotted } from '@/core/format/dotted';
import { phoneDate } from '@/core/format/phoneDates';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { share } from '@/platform/share';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { toast } from '@/ui/toast';

/**
 * A missing amount counts as 0 and reads '0.00 €', while 12.5 reads '12.50 €'.
 */
const eur = (amount = 0) => `${amount.toFixed(2)} €`;

/**
 * Without an issue date phoneDate is not called, and dotted gets the empty value in its place.
 */
const detailsOf = ({ issuedAt, type, vat }: Invoice, vatLabel: string) =>
  dotted(issuedAt && phoneDate(issuedAt), type, `${vatLabel} ${eur(vat)}`);

function InvoiceList() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  const { data: invoices, status, reload } = useLoad(['invoices'], () => Invoices.mine());
  // Stays set after the download has ended, so it marks a row as loading only together with busy.
  const [openedId, setOpenedId] = useState<string>();

  // The rows share one submit: while a PDF is on its way every button is disabled, and only the
  // tapped one shows as loading.
  const { submit: open, busy } = useSubmit(
    async (invoice: Invoice) => {
      setOpenedId(invoice.id);
      // The download must finish first, since sharing needs its uri. A failure of either step ends
      // in the same toast.
      await share.file({ uri: await Invoices.downloadPdf(invoice), mimeType: 'application/pdf' });
    },
    () => toast.show(strings.invError, toast.SHORT),
  );

  // Tested before the missing list: a first load that failed has no invoices either, and would
  // otherwise look as if it were still loading.
  if (status === 'failed') return <ErrorState title={common.somethingWentWrong} onRetry={reload} />;
  if (!invoices) return <LoadingState />;
  if (invoices.length === 0) return <EmptyState icon="file-text" title={strings.invEmpty} />;
  return invoices.map((invoice) => (
    <ListRow
      key={invoice.id}
      title={invoice.number ?? invoice.id}
      subtitle={detailsOf(invoice, strings.invVat)}
      value={eur(invoice.gross)}
      action={
        <BrandButton
          small
          variant="secondary"
          icon="file-text"
          title={strings.invOpen}
          disabled={busy}
          loading={busy && openedId === invoice.id}
          onPress={() => open(invoice)}
        />
      }
    />
  ));
}

export function InvoicesSheet(sheet: { visible: boolean; onClose: () => void }) {
  const strings = usePack(settingsStrings);
  return (
    <Sheet {...sheet} title={strings.invTitle} style={styles.sheet}>
      <InvoiceList />
    </Sheet>
  );
}

/**
 * Caps the sheet at four fifths of the height, however many invoices there are.
 */
const styles = StyleSheet.create({ sheet: { maxHeight: '80%' } });
