/*
 * Lets the seller handle one refund request: accept or reject it while it is REQUESTED, then look
 * up the parcel and confirm the return once it is ACCEPTED. The request comes from the route
 * params, and its two statuses decide which buttons show. `open` names the overlay in front, while
 * `useRefundDecision` supplies the three submits for accepting, rejecting and receiving. The
 * parcel is state of its own, because it may turn up after the page was opened.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { inOrder } from '@/core/format/inOrder';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { isLost } from '@/market/refunds/refundStatus';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { toast } from '@/ui/toast';

import { findRequest } from './findRequest';
import { MarketPlaceBottomsheet } from './MarketPlaceBottomsheet';
import { RefundedItem } from './RefundedItem';
import { RefundModalMessage } from './RefundModalMessage';
import { refundsStrings, refundTexts } from './refundsStrings';
import { decisionOn, useRefundDecision } from './useRefundDecision';

/**
 * One value covers the three overlays, so no two can be open together, and undefined means that
 * none is.
 */
type Open = 'accept' | 'reject' | 'parcel';

export function OrderRefund() {
  const { data: request } = useRouteParams(screens.orderRefund);
  const { sellerMode } = usePack(sellerStrings);
  const strings = usePack(refundsStrings);
  const { noTracking } = usePack(refundTexts);
  const { tryLater } = usePack(sellerListStrings);
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);
  // The hook gets `close` so that it can shut the question it was asked from. Accepting and
  // rejecting go on to their modals, while receiving runs straight from a button on the page.
  const { accepting, rejecting, receiving } = useRefundDecision(request, close);
  const { refundStatus, receiveStatus, orderId } = request;
  // Starts with the parcel that came with the request, if there was one, and is filled in later by
  // `showing`.
  const [parcel, setParcel] = useState(request.ShipmentRefund);
  // True for a lost item without a parcel. It hides the shipping button and turns the confirming
  // button into one that pays back. A known parcel makes it false again, even where `isLost`
  // holds.
  const nothingBack = isLost(request) && !parcel;
  // A date that dayjs cannot read leaves out the line below the title, through the `isValid` test.
  const date = dayjs(request.createdAt);

  // Looks for the parcel only where none is known, so after one success each later press opens the
  // sheet without another request. A look that fails tells the seller to try later, which is kept
  // apart from the answer that there is no tracking yet.
  const showing = useSubmit(
    async () => {
      // The buyer may have sent it off since this page was opened.
      const latest = parcel ?? (await findRequest(request.id, refundStatus))?.ShipmentRefund;
      if (!latest) toast.show(noTracking);
      // The sheet is rendered only while `parcel` is set, so opening it needs this as well as
      // `open`. The result returned below tells `useSubmit` whether there is a parcel to show.
      setParcel(latest);
      return latest !== undefined;
    },
    { isStep: true, onError: () => toast.show(tryLater), onDone: () => setOpen('parcel') },
  );

  // The title has room for just the first part of the order id, so 'ab12-cd34' shows as #ab12, and
  // the full id stands in the heading beneath. The form is given the two submits that run from the
  // page itself.
  return (
    <SellerScreen eyebrow={sellerMode} title={`${strings.refunds}#${orderId.split('-')[0]}`} onBack={goBack}>
      <Form sending={[showing, receiving]}>
        <ScrollView contentContainerStyle={sb.listContent}>
          <View style={styles.head}>
            <Text numberOfLines={2} style={sb.cardTitle}>
              {strings.refunds + inOrder(`#${orderId}`)}
            </Text>
            {date.isValid() && (
              <Text style={[sb.meta, styles.date]}>
                {`${strings.requested_on}: ${inOrder(date.format('DD/MM/YYYY [at] HH:mm'))}`}
              </Text>
            )}
          </View>
          <RefundedItem request={request} />
          <View style={styles.buttons}>
            {refundStatus === 'REQUESTED' && (
              <>
                <BrandButton title={strings.accept_refund} onPress={() => setOpen('accept')} />
                <BrandButton variant="ghost" title={strings.RejectRefund} onPress={() => setOpen('reject')} />
                {/* No parcel reminds them of what was a file, or never arrived. */}
                <Text style={sb.meta}>{strings.acceptingPaysNothing}</Text>
              </>
            )}
            {refundStatus === 'ACCEPTED' && (
              <>
                {!nothingBack && (
                  <BrandButton
                    variant="ghost"
                    title={strings.view_shipping_detail}
                    loading={showing.busy}
                    onPress={showing.submit}
                  />
                )}
                {receiveStatus === 'PENDING' && (
                  <BrandButton
                    title={nothingBack ? strings.payBack : strings.have_refund}
                    loading={receiving.busy}
                    onPress={receiving.submit}
                  />
                )}
                {/* A request doesn't tell whether a parcel brought the item. */}
                {receiveStatus === 'PENDING' && !nothingBack && !parcel && (
                  <Text style={sb.meta}>{strings.filesNeedNoParcel}</Text>
                )}
              </>
            )}
          </View>
        </ScrollView>
      </Form>
      <RefundModalMessage
        isVisible={open === 'accept'}
        title={strings.accept_refund}
        what={decisionOn(request.id, 'accept')}
        deciding={accepting}
        onPressCancle={close}
      />
      <RefundModalMessage
        isVisible={open === 'reject'}
        title={strings.RejectRefund}
        what={decisionOn(request.id, 'reject')}
        deciding={rejecting}
        onPressCancle={close}
      />
      {parcel && <MarketPlaceBottomsheet isVisible={open === 'parcel'} parcel={parcel} onClose={close} />}
    </SellerScreen>
  );
}

const styles = StyleSheet.create({
  head: { gap: 6, marginHorizontal: 20, marginBottom: 12 },
  date: { textAlign: 'end' },
  buttons: { gap: 12, marginHorizontal: 20 },
});
