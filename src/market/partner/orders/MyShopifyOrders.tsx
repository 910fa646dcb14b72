/*
 * Shows the member's wallet orders in a sheet, one row for each, with views for loading, failure
 * and an empty list. All rows come from one load, whose key is set only while the sheet is
 * visible. A row hands back the change after a cancellation, which is merged into the order with
 * the same id, and it asks for a reload when cancelling fails.
 */
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { myWalletOrders } from '@/market/partner/client/partnerCatalogueApi';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { myShopifyOrdersStrings } from './myShopifyOrdersStrings';
import { ShopifyOrderRow } from './ShopifyOrderRow';

/**
 * Orders in these states are hidden, so a member who has no others sees the empty state. A status
 * not named here, such as PAYING, stays in the list.
 */
const NEVER_PAID = ['QUOTED', 'EXPIRED'];

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** Loaded anew at every opening. */
export function MyShopifyOrders({ visible, onClose }: Props) {
  const strings = usePack(myShopifyOrdersStrings);
  const { status, data, update, reload } = useLoad(visible ? ['my-shopify-orders'] : null, myWalletOrders);
  // Without data this is an empty list too, so the empty state also checks for 'ready'. Otherwise
  // it would show during loading and after a failure.
  const orders = data?.filter((order) => !NEVER_PAID.includes(order.status)) ?? [];

  return (
    <Sheet visible={visible} onClose={onClose} title={strings.shopWalletMyOrders}>
      <View style={styles.list}>
        {status === 'loading' && <LoadingState />}
        {status === 'failed' && <ErrorState title={strings.notAvailable} onRetry={reload} />}
        {status === 'ready' && orders.length === 0 && (
          <EmptyState icon="package" title={strings.shopWalletNoOrders} />
        )}
        {orders.map((order) => (
          <ShopifyOrderRow
            key={order.id}
            order={order}
            onCancelled={(change) =>
              update((now) => now.map((item) => (item.id === order.id ? { ...item, ...change } : item)))
            }
            reload={reload}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ list: { minHeight: 180 } });
