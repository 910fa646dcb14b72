import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { readFailure } from '@/core/http/readFailure';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad, withFields } from '@/lib/useLoad';
import { ShippoApi } from '@/market/delivery/ShippoApi';
import type { ShippoLabelView } from '@/market/delivery/shippoRecords';
import { shippoStrings } from '@/market/delivery/shippoStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Modal, StyleSheet, Text, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { HtmlLabel } from './HtmlLabel';
import { htmlLabelStrings } from './htmlLabelStrings';
import { ShippoLabelPanel } from './ShippoLabelPanel';
import { unavailableView } from './unavailableView';

interface Props {
  orderId: string;
  onClose: () => void;
  /** Opens the settings with the address that the store ships from. */
  onAddOrigin: () => void;
  /** The seller is about to buy a label, which also ships the order. Nothing is bought if this rejects. */
  onPurchase: () => unknown;
}

/** Nothing for an order that no carrier brings. */
async function fetchLabel(orderId: string, signal: AbortSignal): Promise<ShippoLabelView | null> {
  try {
    return await ShippoApi.sellerView(orderId, signal);
  } catch (error) {
    if (readFailure(error).status === 404) return null;
    throw error;
  }
}

/** The label of an order's parcel: its carrier's, or else the marketplace's own. */
export function ShippingLabelModal({ orderId, onClose, onAddOrigin, onPurchase }: Props) {
  const common = useStrings();
  const strings = usePack(shippoStrings);
  const own = usePack(htmlLabelStrings);
  const { top } = useSafeAreaInsets();
  const carriers = useLoad(['carrier-label', orderId], (signal) => fetchLabel(orderId, signal));
  // The label may have been bought all the same, or from this page before it was closed.
  useOnPayment(carriers.reload);
  // A parcel that vanishes meanwhile keeps its page, which says why there is no label.
  const known = useLastPresent(carriers.data) ?? carriers.data;
  const data =
    carriers.status === 'failed' ? unavailableView(orderId, readFailure(carriers.error).code) : known;
  const [isManual, setManual] = useState(false);
  const isCarriers = Boolean(data) && !isManual;
  const title = isCarriers ? strings.slTitle : own.title;

  async function prepare() {
    await Promise.resolve(onPurchase()).catch((error: unknown) => {
      // A colleague may have bought the label.
      void carriers.reload();
      throw error;
    });
  }

  return (
    <Modal visible animationType="slide" aria-label={title} onRequestClose={onClose}>
      <View style={[styles.page, { paddingTop: top }]}>
        <View style={styles.head}>
          <IconButton icon="x" label={common.close} onPress={onClose} />
          <View style={styles.titles}>
            <Text style={brand.eyebrow}>
              {isCarriers ? strings.slEyebrow : fill(own.order, { id: orderId.slice(0, 8) })}
            </Text>
            <Text role="heading" style={brand.headerTitle}>
              {title}
            </Text>
          </View>
        </View>
        <Loaded source={withFields(carriers, { data })}>
          {(label) =>
            label && !isManual ? (
              <ShippoLabelPanel
                view={label}
                onChange={(next) => carriers.update(() => next)}
                onPurchase={prepare}
                onManual={() => setManual(true)}
                onAddOrigin={onAddOrigin}
              />
            ) : (
              <HtmlLabel orderId={orderId} onAddOrigin={onAddOrigin} />
            )
          }
        </Loaded>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.bg },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 10, paddingVertical: 8 },
  titles: { flex: 1 },
});
