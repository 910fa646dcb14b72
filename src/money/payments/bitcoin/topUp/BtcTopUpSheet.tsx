/*
 * Leads through a bitcoin top-up in one sheet: load the config, fill in the form, pay the invoice.
 * `useBtcTopUp` holds the state, and `content` picks the step from it. Both ways out of an
 * invoice, closing the sheet and "Done", report the leaving first.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { btcErrorText } from '@/money/payments/bitcoin/btcErrorText';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { BtcInvoiceView } from '@/money/payments/bitcoin/invoice/BtcInvoiceView';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';

import { RecentInvoices } from './RecentInvoices';
import { TopUpForm } from './TopUpForm';
import { useBtcTopUp } from './useBtcTopUp';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Called when the member leaves an invoice, whichever way. It may be credited by now, or later. */
  onInvoiceLeft: () => void;
}

export function BtcTopUpSheet({ visible, onClose, onInvoiceLeft }: Props) {
  const common = useStrings();
  const s = usePack(btcStrings);
  const topUp = useBtcTopUp(visible, onInvoiceLeft);
  const { config, loadError, invoice, showInvoice, reload, reportLeaving } = topUp;

  // Runs at any close, also from the form, where no invoice is open.
  function close() {
    reportLeaving();
    onClose();
  }

  // The sheet stays open; the reload comes after the report.
  function backToForm() {
    reportLeaving();
    reload();
  }

  // The order decides: an invoice hides the form, and a config hides a load error. Newer states go
  // to `showInvoice` under the same id, so the key holds and the view goes on polling.
  function content() {
    if (invoice)
      return <BtcInvoiceView key={invoice.id} invoice={invoice} onChange={showInvoice} onDone={backToForm} />;
    if (config)
      return (
        <>
          <TopUpForm config={config} topUp={topUp} />
          <RecentInvoices invoices={topUp.recent} onOpen={topUp.openRecent} />
        </>
      );
    if (!loadError) return <LoadingState />;
    return (
      <>
        <Typography center>{btcErrorText(loadError, s)}</Typography>
        <TextButton underlined title={common.retry} onPress={reload} />
      </>
    );
  }

  return (
    <Sheet
      visible={visible}
      title={s.btcTopupTitle}
      step={invoice?.id}
      onClose={close}
      contentStyle={styles.content}
    >
      {content()}
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 12 } });
