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
  /** Called when the member leaves a credited invoice, whichever way. */
  onCredited: () => void;
}

export function BtcTopUpSheet({ visible, onClose, onCredited }: Props) {
  const common = useStrings();
  const s = usePack(btcStrings);
  const topUp = useBtcTopUp(visible, onCredited);
  const { config, loadError, invoice, showInvoice, reload, reportCredit } = topUp;

  function close() {
    reportCredit();
    onClose();
  }

  function backToForm() {
    reportCredit();
    reload();
  }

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
