import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { orderActionStrings } from '@/market/orders/orderActionStrings';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { useFiat } from '@/money/region/useFiat';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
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
  const amount = fiat.format(useLastPresent(order)?.totalAmount, 'USD');

  return (
    <Sheet
      visible={order !== undefined}
      onClose={onClose}
      eyebrow={strings.cancelEyebrow}
      title={strings.cancelTitle}
      footer={
        <View style={styles.buttons}>
          <BrandButton variant="ghost" title={strings.keepOrder} onPress={onClose} style={styles.button} />
          <BrandButton
            title={cancel_order}
            onPress={() => {
              onClose();
              if (order) onConfirm(order);
            }}
            style={styles.button}
          />
        </View>
      }
    >
      <Text style={brand.body}>{fill(strings.cancelText, { amount })}</Text>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
