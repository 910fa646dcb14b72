/*
 * Asks the buyer to confirm that an order is to be cancelled, naming the amount. The order doubles
 * as the switch: the sheet is open while there is one, and the parent closes it by clearing that
 * value. The cancelling itself is left to onConfirm.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { orderActionStrings } from '@/market/orders/orderActionStrings';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { useFiat } from '@/money/region/useFiat';
import { DecisionButtons } from '@/ui/buttons/DecisionButtons';
import { Sheet } from '@/ui/overlays/Sheet';
import { Text } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

interface Props {
  /** The sheet asks about it while there is one. */
  order: MarketOrder | undefined;
  onClose: () => void;
  onConfirm: (order: MarketOrder) => void;
}

export function CancelOrderSheet({ order, onClose, onConfirm }: Props) {
  const strings = usePack(ordersStrings);
  const { cancel_order } = usePack(orderActionStrings);
  const fiat = useFiat();
  // The order is gone as soon as the sheet starts to close, so the amount is taken from the last
  // one present and the text stays whole meanwhile.
  const amount = fiat.format(useLastPresent(order)?.totalAmount, 'USD');

  return (
    <Sheet
      visible={order !== undefined}
      onClose={onClose}
      eyebrow={strings.cancelEyebrow}
      title={strings.cancelTitle}
      footer={
        <DecisionButtons
          title={cancel_order}
          cancelTitle={strings.keepOrder}
          onPress={() => {
            // Closing first is harmless to the next line, since order here is the value of this
            // render. The check covers a press on a sheet that has already lost its order.
            onClose();
            if (order) onConfirm(order);
          }}
          onCancel={onClose}
        />
      }
    >
      <Text style={brand.body}>{fill(strings.cancelText, { amount })}</Text>
    </Sheet>
  );
}
