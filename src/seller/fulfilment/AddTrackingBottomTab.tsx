/*
 * A sheet in which the seller states how an order travels: with a courier and its tracking, or
 * brought in person with a note. The parcel on show is worked out at each render from the order,
 * with the seller's edits laid over it. Submitting turns that parcel into tracking fields, checks
 * the order against what was packed, and only then posts. After a success the edits are dropped,
 * the shipment is noted, the sheet closes and the page is left. A failure goes to `onFailed` and
 * is put into words above the button.
 */
import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { Order } from '@/core/api/Order';
import { askNativeReviewAfterPositiveMoment } from '@/core/rating/appRating';
import { answerOr } from '@/core/sending/answerOr';
import { usePack } from '@/i18n/usePack';
import { HOUR_MS } from '@/lib/durations';
import { readText } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { useKeepTyped, useTyped } from '@/lib/useTyped';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { fetchSellerOrder } from '@/market/orders/useSellerOrder';
import { goBack } from '@/navigation/navigate';
import { sb } from '@/seller/kit/sb';
import { storeWords } from '@/seller/kit/storeWords';
import { noteShipped } from '@/seller/orders/orderChanges';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { fulfilTexts } from './fulfilmentStrings';
import { refuseOvertaken } from './refuseOvertaken';
import { parcelOf, trackingOf, type Parcel } from './trackingOf';

const REVIEW_DELAY_MS = 1500;

interface Props {
  isVisible: boolean;
  onPressCancle: () => void;
  /** The order may have been marked as sent all the same. */
  onFailed: (error: unknown) => unknown;
  orderDetails: MarketOrder;
  /** The ids of the products that were in the order when its page was opened. */
  packed: readonly string[];
  title: string;
}

/** Marks the order as sent: by a carrier with its tracking, or brought by the seller. */
export function AddTrackingBottomTab({
  isVisible,
  onPressCancle,
  onFailed,
  orderDetails,
  packed,
  title,
}: Props) {
  const texts = usePack(fulfilTexts);
  // One key for the draft, its keeping and the submission. It holds the order's id, so what was
  // typed for one order does not turn up in another.
  const what = ['tracking', orderDetails.id];
  const [typed, setTyped] = useTyped<Partial<Parcel>>(what, {});
  // It is there again when the sheet is opened anew, also after a look at the carrier's message.
  useKeepTyped(what, HOUR_MS);
  // The later spread wins: if the order gives courier "A" and only a tracking number was typed,
  // the parcel has courier "A" with the typed number.
  const parcel: Parcel = { ...parcelOf(orderDetails), ...typed };
  const [isIncomplete, setIncomplete] = useState(false);
  const isCourier = parcel.method === 'courier';
  // Stores only the edited fields, so untouched ones keep following `orderDetails` when it is read
  // again. It builds on the `typed` of this render, so two fields that change together belong in
  // one call.
  const change = (fields: Partial<Parcel>) => setTyped({ ...typed, ...fields });

  const sending = useSubmit(send, {
    what,
    onError: onFailed,
    onDone() {
      onPressCancle();
      goBack();
    },
  });
  const { busy, error, clearError } = sending;

  // The order of steps matters. Until the post has been answered nothing is cleared or noted, so a
  // step that throws leaves the seller's input in place.
  async function send() {
    const tracking = trackingOf(parcel);
    // Set on every attempt, so a complete parcel also takes away the message of an earlier
    // incomplete one.
    setIncomplete(!tracking);
    if (!tracking) return false;
    const { id: orderId } = orderDetails;
    await refuseOvertaken(orderDetails, packed, tracking);
    const reply = await answerOr(
      Order.fillupTrackingDetailsSeller({ orderId, ...tracking }, 'Personal'),
      async () => {
        const order = await fetchSellerOrder(orderId);
        // `isShipment` alone would not do, since the order may have been sent before with other
        // tracking. Laying `tracking` over the order changes nothing only if each of its fields is
        // there already: courier "A" over a stored "B" differs, and gives undefined.
        return order.isShipment && isEqual({ ...order, ...tracking }, order) ? order : undefined;
      },
    );
    // The order has it now, and a colleague may correct it there.
    setTyped({});
    noteShipped(orderDetails);
    toast.show(readText(reply) ?? texts.fulfilled);
    // The timer is not tied to this component, so it still fires after the page has been left.
    setTimeout(() => void askNativeReviewAfterPositiveMoment(), REVIEW_DELAY_MS);
    return true;
  }
  const failure = error ? (storeWords(error) ?? texts.notSaved) : undefined;
  // The missing fields come first: while they are reported, an older failure stays hidden.
  const errorText = isIncomplete ? texts.incomplete : failure;

  // Both messages spoke of the previous choice, so they go. Only `method` changes in the draft:
  // courier fields already typed are back when the seller returns to that choice.
  function choose(method: Parcel['method']) {
    change({ method });
    setIncomplete(false);
    clearError();
  }

  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      sending={sending}
      eyebrow={texts.eyebrow}
      title={title}
      footer={
        <View style={styles.footer}>
          {errorText ? (
            <Text role="alert" style={styles.error}>
              {errorText}
            </Text>
          ) : null}
          <BrandButton
            title={isCourier ? texts.markShipped : texts.markOnItsWay}
            loading={busy}
            onPress={() => sending.submit()}
          />
        </View>
      }
    >
      <View style={styles.column}>
        <View role="radiogroup">
          <ChoiceRow
            title={texts.courier}
            detail={texts.courierDetail}
            checked={isCourier}
            onChoose={() => choose('courier')}
          />
          <ChoiceRow
            title={texts.self}
            detail={texts.selfDetail}
            checked={!isCourier}
            onChoose={() => choose('self')}
          />
        </View>
        {isCourier ? (
          <>
            <BrandField
              label={texts.courier}
              placeholder="Poste Italiane"
              autoCapitalize="none"
              value={parcel.courier}
              onChangeText={(courier) => change({ courier })}
            />
            <BrandField
              label={texts.trackingNumber}
              placeholder="AB123456789IT"
              keyboardType="numbers-and-punctuation"
              autoCapitalize="none"
              value={parcel.trackingNumber}
              onChangeText={(trackingNumber) => change({ trackingNumber })}
            />
            <BrandField
              label={texts.trackingLink}
              placeholder="https://"
              autoCapitalize="none"
              keyboardType="url"
              value={parcel.trackingUrl}
              onChangeText={(trackingUrl) => change({ trackingUrl })}
            />
          </>
        ) : (
          <>
            <BrandField
              label={texts.note}
              placeholder={texts.noteExample}
              value={parcel.note}
              onChangeText={(note) => change({ note })}
            />
            <Text style={sb.meta}>{texts.noteHint}</Text>
          </>
        )}
      </View>
    </Sheet>
  );
}

/**
 * `flatten` gives a plain object to spread, and `color` comes after it so that the red wins.
 */
const styles = StyleSheet.create({
  column: { gap: 14, paddingBottom: 8 },
  footer: { gap: 10 },
  error: { ...StyleSheet.flatten(sb.body), color: P.redText },
});
