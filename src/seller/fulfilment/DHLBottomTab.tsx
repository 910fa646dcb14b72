import dayjs from 'dayjs';
import { useState } from 'react';

import { Order } from '@/core/api/Order';
import { writeDate } from '@/core/format/intl';
import { serverWords } from '@/core/http/serverWords';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { isoDay } from '@/lib/isoDay';
import { readText } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { showAlert } from '@/platform/alert';
import { pickDateTime } from '@/platform/dateTimePicker';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { DoneCancleBtn } from './DoneCancleBtn';
import { fulfilmentStrings } from './fulfilmentStrings';

interface Props {
  isVisible: boolean;
  onPressCancle: () => void;
  /** The order may have been marked as sent all the same. */
  onFailed: () => unknown;
  orderDetails: MarketOrder;
}

/** Asks for the day on which the seller hands the parcel to DHL. */
export function DHLBottomTab({ isVisible, onPressCancle, onFailed, orderDetails }: Props) {
  const { ok } = useStrings();
  const strings = usePack(fulfilmentStrings);
  const leave = useLeaveScreen();
  const [date, setDate] = useState<Date>();

  async function pick() {
    const picked = await pickDateTime({ mode: 'date', value: date, min: dayjs().startOf('day').toDate() });
    if (picked) setDate(picked);
  }

  const { submit, busy } = useSubmit(
    async () => {
      const plannedShipmentDate = date ? isoDay(date) : '';
      const reply = await Order.fillupTrackingDetailsSeller(
        { orderId: orderDetails.id, plannedShipmentDate },
        'Dhl',
      );
      setDate(undefined);
      onPressCancle();
      showAlert({
        title: strings.success,
        message: readText(reply),
        buttons: [{ text: ok, onPress: leave }],
      });
    },
    (error) => {
      showAlert({ title: serverWords(error) ?? strings.notSaved, buttons: [{ text: ok }] });
      void onFailed();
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
      busy={busy}
      title={strings.dhl_schedule_shipping}
      footer={<DoneCancleBtn busy={busy} onPressCancle={cancel} onPressDone={submit} />}
    >
      <View style={styles.column}>
        <BrandButton
          variant="ghost"
          icon="calendar"
          title={date ? writeDate(date, undefined) : strings.select_shipment_date}
          disabled={busy}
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
