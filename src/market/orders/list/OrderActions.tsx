/*
 * Draws the row of buttons under an order, chosen by its state. Cancellation is tested first
 * through the derived status, and the status code then picks among the rest. Presses go to
 * handlers passed down from the screen, except for the refund button, which navigates by itself.
 */
import { usePack } from '@/i18n/usePack';
import { Action } from '@/market/orders/kit/Action';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { orderActionStrings } from '@/market/orders/orderActionStrings';
import { refundableLine, statusCode, statusOf } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { StyleSheet, View } from '@/ui/primitives';

/**
 * The handlers take no arguments, so whoever builds them has to bind the order first. All five are
 * required.
 */
export type OrderActionHandlers = Record<
  'onBuyAgain' | 'onContact' | 'onCancel' | 'onTrack' | 'onReceived',
  () => void
>;

interface Props extends OrderActionHandlers {
  order: MarketOrder;
  disabled: boolean;
}

/** What the state of an order allows. */
export function OrderActions({ order, disabled, ...handlers }: Props) {
  const strings = usePack(ordersStrings);
  const actions = usePack(orderActionStrings);
  const { onBuyAgain, onContact, onCancel, onTrack, onReceived } = handlers;
  // Goes along to the refund screen; without such a line a delivered order shows no refund button.
  const line = refundableLine(order);

  const contact = (
    <Action title={strings.contactSeller} icon="message-circle" disabled={disabled} onPress={onContact} />
  );

  function buttons() {
    // Has to come before the switch: a cancelled order whose code has no case there would
    // otherwise offer tracking and receipt.
    if (statusOf(order, strings).key === 'cancelled')
      return (
        <Action
          emphasis="primary"
          title={actions.repurchase}
          icon="refresh-cw"
          disabled={disabled}
          onPress={onBuyAgain}
        />
      );
    switch (statusCode(order)) {
      case 'PENDING':
        return (
          <>
            {contact}
            <Action
              emphasis="danger"
              title={actions.cancel_order}
              icon="x"
              disabled={disabled}
              onPress={onCancel}
            />
          </>
        );
      case 'DELIVERED':
        return (
          <>
            {contact}
            {!order.refundDisable && line && (
              <Action
                title={actions.refund}
                icon="rotate-ccw"
                onPress={() => navigate(screens.refund, { productData: line, mainData: order })}
              />
            )}
          </>
        );
      case 'RETURNED':
        return contact;
      // Any code without a case above lands here, unknown ones included. Tracking stays enabled
      // while the order is busy, as it changes nothing; confirming receipt does not.
      default:
        return (
          <>
            <Action title={actions.track} icon="map" onPress={onTrack} />
            <Action
              emphasis="primary"
              title={actions.received}
              icon="check"
              disabled={disabled}
              onPress={onReceived}
            />
          </>
        );
    }
  }

  return <View style={styles.row}>{buttons()}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 14 },
});
