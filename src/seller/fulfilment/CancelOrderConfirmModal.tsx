/*
 * The second step of a cancellation: it lists the chosen products, then the value of each one
 * under the refund heading. It changes nothing itself, as confirming only calls `onPressYes`. The
 * caller owns the choice, the visibility and the busy state.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { OrderedProduct } from '@/market/orders/MarketOrder';
import { orderActionStrings } from '@/market/orders/orderActionStrings';
import { sb } from '@/seller/kit/sb';
import { DecisionButtons } from '@/ui/buttons/DecisionButtons';
import { Sheet, type SheetProps } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { EntryPrice } from './EntryPrice';
import { EntryRow } from './EntryRow';
import { fulfilmentStrings } from './fulfilmentStrings';
import { entryValue } from './orderRules';

/**
 * `onClose` is not taken out of the props, so it reaches the sheet with the rest and also serves
 * the cancel button.
 */
interface Props extends Pick<SheetProps, 'visible' | 'onHidden' | 'busy'> {
  onClose: () => void;
  data: OrderedProduct[];
  onPressYes: () => void;
}

/** Shows what goes back to the buyer for the chosen products. */
export function CancelOrderConfirmModal({ data, onPressYes, ...sheet }: Props) {
  const { confirm } = useStrings();
  const strings = usePack(fulfilmentStrings);
  const { cancel_order } = usePack(orderActionStrings);
  // Variants of one product share its id, so the place is added to keep keys distinct: id 7 listed
  // twice gives "7 0" and "7 1". No sum is made, since each entry has its own currency.
  return (
    <Sheet
      {...sheet}
      title={cancel_order}
      footer={
        <DecisionButtons title={confirm} busy={sheet.busy} onCancel={sheet.onClose} onPress={onPressYes} />
      }
    >
      <Text style={sb.body}>{strings.title_cancel_order2}</Text>
      {data.map((entry, place) => (
        <EntryRow key={`${entry.product.id} ${place}`} entry={entry} />
      ))}
      <View style={sb.divider} />
      <Text style={sb.eyebrow}>{strings.total_amount_refunded}</Text>
      {data.map((entry, place) => (
        <View key={`${entry.product.id} ${place}`} style={[sb.between, styles.refund]}>
          <Text numberOfLines={1} style={[sb.body, styles.name]}>
            {entry.product.name}
          </Text>
          <EntryPrice dollars={entryValue(entry)} currency={entry.currency} />
        </View>
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  refund: { gap: 12, paddingVertical: 6 },
  name: { flexShrink: 1 },
});
