/*
 * Shows one invoice from the request for payment to the receipt. `usePolledInvoice` turns the
 * invoice handed in into the newest one known, and `useSecondsLeft` counts down from that. State
 * and seconds together decide which parts appear: the payment request while time is left, a
 * spinner while confirming, a receipt once credited.
 */
import { eur } from '@/core/format/money/fiat';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { kindLabel } from '@/money/payments/bank/orderKinds';
import { isConfirming, isCredited, type BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { BtcStatePill } from '@/money/payments/bitcoin/BtcStatePill';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { btcStateText, networkName } from '@/money/payments/bitcoin/invoiceTexts';
import { PaymentHeading } from '@/money/payments/PaymentHeading';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { PaymentRequest } from './PaymentRequest';
import { Receipt } from './Receipt';
import { usePolledInvoice } from './usePolledInvoice';
import { useSecondsLeft } from './useSecondsLeft';

interface Props {
  /** Read once: another invoice needs another view. */
  invoice: BtcInvoice;
  /** Told each newer state of the invoice. */
  onChange?: (invoice: BtcInvoice) => void;
  onDone: () => void;
}

export function BtcInvoiceView({ invoice: first, onChange, onDone }: Props) {
  const common = useStrings();
  const s = usePack(btcStrings);
  const kinds = usePack(bankStrings);
  // Everything below reads this polled invoice. `first` would stay at the state in which the view
  // was opened.
  const invoice = usePolledInvoice(first, onChange);
  const secondsLeft = useSecondsLeft(invoice);
  // The countdown can end before the server says "expired". With 0.4 seconds to go, `secondsLeft`
  // is already 0: the pill then reads expired and the payment request goes, though `state` is
  // still "open".
  const hasRunOut = invoice.state === 'open' && secondsLeft === 0;
  // Undefined for an open invoice, so one that has just run out gets no explaining text until an
  // answer brings the new state.
  const stateText = btcStateText(invoice, s);

  return (
    <View style={styles.view}>
      <PaymentHeading
        eyebrow={`${s.btcEyebrow} · ${networkName(invoice, s)}`}
        pill={<BtcStatePill state={hasRunOut ? 'expired' : invoice.state} />}
      >
        <Typography role="heading" variant="heading">
          {invoice.itemName ?? kindLabel(invoice.kind, kinds)}
        </Typography>
        <Typography variant="display">{eur(invoice.amountEur)}</Typography>
      </PaymentHeading>
      {secondsLeft > 0 && <PaymentRequest invoice={invoice} secondsLeft={secondsLeft} />}
      {isConfirming(invoice) && <ActivityIndicator aria-hidden size="large" color={P.red} />}
      {stateText ? <Typography role="status">{stateText}</Typography> : null}
      {isCredited(invoice) && <Receipt invoice={invoice} />}
      <BrandButton variant="secondary" title={common.Done} onPress={() => onDone()} />
    </View>
  );
}

const styles = StyleSheet.create({ view: { gap: 12 } });
