/*
 * Puts the purchase of one item on a sheet: where it goes, what it costs, and payment from a
 * balance, by bank transfer or by bitcoin. `usePartnerPayment` supplies the quote and pays from
 * the balance, while `Purchase` follows an order begun at the bank or in bitcoin. Such an order
 * sets `openWay`, which locks address and quantity and takes the other ways to pay off the sheet.
 * It leads to the paid view, to `onDone`, or, having bought nothing, to a new quote with the ways
 * offered again. Both routes are given `mayBegin`, which looks for an earlier payment first.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { openWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { failedSendings } from '@/lib/lateAnswers';
import type { PartnerChoiceToBuy } from '@/market/partner/cart/PartnerCartLine';
import type { PartnerPayToken } from '@/market/partner/client/PartnerQuote';
import { OrderAddress } from '@/market/partner/orders/OrderAddress';
import type { BankOrder } from '@/money/payments/bank/BankOrder';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { type BtcInvoice, isCredited } from '@/money/payments/bitcoin/BtcInvoice';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { useAwaitedPayments } from '@/money/payments/useAwaitedPayments';
import { screens } from '@/navigation/screens';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import type { SheetTrip } from '@/ui/overlays/useSheetTrip';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';

import { partnerPayStrings } from './partnerPayStrings';
import { PayFooter } from './PayFooter';
import { PayItemHead } from './PayItemHead';
import { PayMethodRow } from './PayMethodRow';
import { QuoteBill } from './QuoteBill';
import { ShipTo } from './ShipTo';
import { type PurchaseEvents, usePartnerPayment } from './usePartnerPayment';
import type { PayChoices } from './usePayChoices';

const KIND = 'shopify';

/** How a bitcoin invoice ends that buys nothing. */
const WITHOUT_PAYMENT = ['expired', 'invalid', 'refunded'];

/**
 * Keyed by the token type, so a new token does not compile until it has a place to top up.
 */
const TOP_UPS: Record<PartnerPayToken, (trip: SheetTrip) => void> = {
  QVR: (trip) => trip.leaveFor(screens.corvantaPayHome, { action: 'packages' }),
  USDC: (trip) => trip.leaveFor(screens.corvantaPayHome, { action: 'topup' }),
  GIFT: (trip) => trip.leaveFor(screens.giftCards),
};

interface Props extends PurchaseEvents {
  visible: boolean;
  item: PartnerChoiceToBuy;
  choices: PayChoices;
  /** Says that more follows. */
  queueNote?: string;
  trip: SheetTrip;
  /** Without buying. */
  onClose: () => void;
  /** Leads on to the next item where this one cannot be bought. */
  onSkip?: () => void;
  /** The member has seen that it is paid, or has sent a transfer for it. */
  onDone: () => void;
  onHidden?: () => void;
}

/** Buys one item of an outside shop for a saved address. Every opening is a new purchase. */
export function WalletCheckoutSheet(props: Props) {
  // A new key makes React drop the old `Purchase` with its state, so an order begun or a waiver
  // given in one opening does not carry over to the next.
  return <Purchase key={useOpeningKey(props.visible)} {...props} />;
}

function Purchase({
  visible,
  item,
  choices,
  queueNote,
  trip,
  onClose,
  onSkip,
  onDone,
  onHidden,
  ...events
}: Props) {
  const common = useStrings();
  const strings = usePack(partnerPayStrings);
  const { transfer, invoice, ...awaited } = useAwaitedPayments(KIND, { itemName: item.title });
  // Set when the member chooses to pay although another payment is still awaited. It lasts until
  // the next bank or bitcoin order begins.
  const [isWaived, setWaived] = useState(false);
  // Looks afresh at the moment of paying instead of relying on `awaited.isOpen`, which is what the
  // sheet shows. A waiver skips the look altogether.
  const mayPay = async () => isWaived || !(await awaited.findOpen());
  const payment = usePartnerPayment(item, choices, visible, events, mayPay);
  const { quote, problem, paying, isPaid, isUnsettled, addresses } = payment;
  // Whoever has an order at the bank or a bitcoin invoice would pay twice from the balance.
  const [openWay, setOpenWay] = useState<'bank' | 'bitcoin'>();
  // The quote id as it was when the outside order began. Payment is reported under this id, even
  // if another quote has come since.
  const [begunId, setBegunId] = useState<string>();
  const [isOrdering, setOrdering] = useState(false);
  // `isOrdering` covers the gap while a bank or bitcoin order is being created, when `openWay` is
  // not set yet.
  const isBusy = paying || isOrdering;
  const isLocked = isBusy || openWay !== undefined;
  const isAwaiting = !isWaived && awaited.isOpen;
  const outside = {
    kind: KIND,
    inline: true,
    mayPay: payment.mayBegin,
    // The bill of what has gone stays on show.
    disabled: isBusy || isAwaiting || payment.isRequoting || problem !== undefined,
    // The quote's id is what ties the outside order to this purchase; without a quote there is no
    // body.
    body: () => quote && { ref: quote.id },
    onCreating: setOrdering,
  };

  // No transfer or bitcoin invoice begins for an old bill, and what has left its shop has no new one.
  const renewBill = useEffectEvent((error: unknown) => {
    // Once an order has begun, its bill has to stay as it was, so a refusal then renews nothing.
    if (isRefusal(error) && !openWay) void payment.requote();
  });
  // Subscribes once per opening. As an effect event, `renewBill` still sees the latest `openWay`
  // and `payment` despite the empty dependency list.
  useEffect(() => failedSendings.subscribe((error) => renewBill(error)), []);

  function addAddress() {
    // `pickAddressId` takes an id outside this list for the new address. With 1 and 3 known and 1,
    // 2 and 3 loaded later, it picks 2. The current address goes along as the one to keep if none
    // is added.
    const knownIds = (addresses.data ?? []).map(({ id }) => Number(id));
    choices.awaitNewAddress(knownIds, payment.addressId ?? undefined);
    trip.leaveFor(screens.address);
  }

  function onInvoice(sent: BtcInvoice) {
    // Credited but not to the balance means the invoice has bought the item. Credited to the
    // balance, or ended without payment, it has bought nothing, so the ways to pay come back.
    // Other states change nothing.
    if (sent.state === 'credited' && !sent.creditedToBalance) payment.notePaid(begunId);
    else if (isCredited(sent) || WITHOUT_PAYMENT.includes(sent.state)) offerAgain(invoice);
  }

  // Clearing `openWay` unlocks the sheet, and the reload brings the list of awaited payments up to
  // date.
  function putAway({ reload }: { reload: () => unknown }) {
    setOpenWay(undefined);
    void reload();
  }

  /** What has bought nothing may be on the balance by now. */
  function offerAgain(way: { reload: () => unknown }) {
    putAway(way);
    void payment.requote();
  }

  function begin(way: 'bank' | 'bitcoin') {
    setOpenWay(way);
    // The waiver was for the payment awaited before. The order begun now must be able to hold back
    // the next one.
    setWaived(false);
    setBegunId(quote?.id);
    if (quote) void events.onOrder?.(quote.id, way);
  }

  function finishTransfer({ status, creditedToBalance }: BankOrder) {
    // Here the sheet stays open for another try, and `onDone` is not called.
    if (creditedToBalance || ['cancelled', 'expired'].includes(status)) return offerAgain(transfer);
    // Until its money is there a transfer has bought nothing.
    if (status === 'paid') events.onPaid?.(begunId);
    // Also reached by a transfer that is merely on its way: the host hears `onDone` without
    // `onPaid`.
    onDone();
  }

  // Balance rows go as soon as an outside order begins, and of the two outside ways the one in use
  // stays. Without a quote neither outside way is offered, as there is nothing to order.
  const ways = (
    <>
      <SectionTitle title={strings.payWith} />
      {!openWay &&
        payment.tokens.map((token) => (
          <PayMethodRow
            key={token}
            token={token}
            payment={payment}
            disabled={isBusy || payment.isQuoting}
            onChoose={() => choices.setPayToken(token)}
            onTopUp={() => TOP_UPS[token](trip)}
          />
        ))}
      {quote && openWay !== 'bitcoin' && (
        <BankPayOption
          {...outside}
          onCreated={() => begin('bank')}
          onDone={finishTransfer}
          onOpenList={() => trip.leaveFor(screens.bankOrders)}
        />
      )}
      {quote && openWay !== 'bank' && (
        <BtcPayOption
          {...outside}
          onCreated={() => begin('bitcoin')}
          onChange={onInvoice}
          onDone={() => putAway(invoice)}
        />
      )}
    </>
  );

  // After payment, closing counts as `onDone`, so the host does not take it for leaving without
  // buying. While an outside order is open the footer is gone, which leaves no button there to pay
  // from the balance as well.
  return (
    <Sheet
      visible={visible}
      onClose={isPaid ? onDone : onClose}
      onHidden={onHidden}
      busy={isBusy && !isPaid}
      title={strings.title}
      step={isPaid ? 'paid' : 'pay'}
      footer={
        !openWay || isPaid ? (
          <PayFooter
            payment={payment}
            isAwaiting={isAwaiting}
            disabled={isOrdering}
            onPayAnyway={() => setWaived(true)}
            onDone={onDone}
          />
        ) : undefined
      }
    >
      {isPaid ? (
        <EmptyState icon="check" title={strings.paidTitle} subtitle={strings.paidText} />
      ) : (
        <View style={styles.column}>
          {queueNote ? <Notice icon="shopping-cart" message={queueNote} /> : null}
          <PayItemHead
            item={item}
            quantity={isUnsettled && quote ? quote.quantity : choices.quantity}
            onQuantity={choices.setQuantity}
            locked={isLocked || isUnsettled}
          />
          {isUnsettled ? (
            <>
              <Notice tone="warning" message={strings.unsettled} />
              {quote?.address && <OrderAddress address={quote.address} />}
            </>
          ) : (
            <ShipTo payment={payment} locked={isLocked} onChoose={choices.setAddressId} onAdd={addAddress} />
          )}
          {payment.isQuoting && <LoadingState />}
          {quote && <QuoteBill quote={quote} />}
          {problem && <Notice tone="danger" message={problem.message} />}
          {problem?.offersSite && item.siteUrl ? (
            <BigButton
              title={strings.openStore}
              icon="external-link"
              color={P.inkBg}
              textColor={P.yellow}
              onPress={() => void openWebUrl(item.siteUrl)}
            />
          ) : null}
          {problem && onSkip && <TextButton title={common.next} onPress={onSkip} />}
          {!isUnsettled && ways}
          {payment.payError ? <Notice tone="danger" message={payment.payError} /> : null}
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ column: { gap: 12, paddingBottom: 8 } });
