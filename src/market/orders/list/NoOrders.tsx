/*
 * Fills the order list when it has no row to show, with either a search hint or a button to the
 * marketplace.
 */
import { usePack } from '@/i18n/usePack';
import { openMarketplace } from '@/market/openMarketplace';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { EmptyState } from '@/ui/states/EmptyState';

/** `isNarrowed`: there are orders, but none that the filter lets through. */
export function NoOrders({ isNarrowed }: { isNarrowed: boolean }) {
  const strings = usePack(ordersStrings);
  // No shop button here: the buyer has orders, and it is the filter or search that hides them.
  if (isNarrowed) return <EmptyState icon="search" title={strings.noMatch} subtitle={strings.noMatchHint} />;
  return (
    <EmptyState
      icon="package"
      title={strings.empty}
      subtitle={strings.emptyHint}
      action={{ label: strings.shop, onPress: openMarketplace }}
    />
  );
}
