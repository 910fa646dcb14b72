import dayjs from 'dayjs';
import { useState } from 'react';

import { Order } from '@/core/api/Order';
import { writeDate } from '@/core/format/intl';
import { answerOr } from '@/core/sending/answerOr';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { isoDay } from '@/lib/isoDay';
import { readText } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { fetchSellerOrder } from '@/market/orders/useSellerOrder';
import { goBack } from '@/navigation/navigate';
import { showAlert } from '@/platform/alert';
import { pickDateTime } from '@/platform/dateTimePicker';
import { sb } from '@/seller/kit/sb';
import { storeWords } from '@/seller/kit/storeWords';
import { noteShipped } from '@/seller/orders/orderChanges';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { DecisionButtons } from '@/ui/buttons/DecisionButtons';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { fulfilmentStrings } from './fulfilmentStrings';
import { orderName } from './orderName';
import { refuseOvertaken } from './refuseOvertaken';

interface Props {
  isVisible: boolean;
  onPressCancle: () => void;
  /** The order may have been marked as sent all the same. */
  onFailed: (error: unknown) => unknown;
  orderDetails: MarketOrder;
  /** The ids of the products that were in the order when its page was opened. */
  packed: readonly string[];
}

/** Asks for the day on which the seller hands the parcel to DHL. */
export function DHLBottomTab({ isVisible, onPressCancle, onFailed, orderDetails, packed }: Props) {
  const { ok, Done } = useStrings();
  const strings = usePack(fulfilmentStrings);
  const [date, setDate] = useState<Date>();

  async function pick() {
    const picked = await pickDateTime({ mode: 'date', value: date, min: dayjs().startOf('day').toDate() });
    if (picked) setDate(picked);
  }

  const scheduling = useSubmit(
    async () => {
      // The sheet may stand open over midnight, and nobody collects the parcel on a day that has passed. That day stays
      // until there is a new one: a second tap can close the dialog, and a third would send no day.
      if (date && dayjs(date).isBefore(Date.now(), 'day')) {
        void pick();
        return false;
      }
      const plannedShipmentDate = date ? isoDay(date) : '';
      const { id: orderId, isShipment: wasSent } = orderDetails;
      await refuseOvertaken(orderDetails, packed);
      const reply = await answerOr(
        Order.fillupTrackingDetailsSeller({ orderId, plannedShipmentDate }, 'Dhl'),
        // Nothing of the order tells the day, so a new one for a sent parcel may not have arrived.
        async () => (!wasSent && (await fetchSellerOrder(orderId)).isShipment) || undefined,
      );
      noteShipped(orderDetails);
      return reply;
    },
    {
      what: ['tracking', orderDetails.id],
      onError(error) {
        showAlert({
          title: storeWords(error) ?? strings.notSaved,
          // They may be at the next order by now.
          message: orderName(orderDetails),
          buttons: [{ text: ok }],
        });
        void onFailed(error);
      },
      onDone(reply) {
        cancel();
        showAlert({
          title: strings.success,
          message: readText(reply),
          buttons: [{ text: ok, onPress: goBack }],
        });
      },
    },
  );

  function cancel() {
    setDate(undefined);
    onPressCancle();
  }

  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      sending={scheduling}
      title={strings.dhl_schedule_shipping}
      footer={
        <DecisionButtons title={Done} busy={scheduling.busy} onCancel={cancel} onPress={scheduling.submit} />
      }
    >
      <View style={styles.column}>
        <BrandButton
          variant="ghost"
          icon="calendar"
          title={date ? writeDate(date, undefined) : strings.select_shipment_date}
          onPress={pick}
        />
        <Text style={[sb.meta, styles.hint]}>*{strings.please_select_shipment_date}</Text>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10, paddingBottom: 8 },
  hint: { textAlign: 'end' },
});
