/*
 * Picks the followed stores out of those the home has loaded, and shows them as shop cards. The
 * same card items go along to the full list, so that screen starts from what this row shows.
 */
import { useStrings } from '@/i18n/useStrings';
import { useTurn } from '@/lib/useTurn';
import { HorizontalProductList } from '@/market/catalogue/rows/HorizontalProductList';
import { useFollowedStores } from '@/market/store/followedStores';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { ShopCard, toShopCardItem } from './ShopCard';

interface Props {
  /**
   * The stores to pick from; their load is the caller's, as are the two flags.
   */
  among: readonly StoreRecord[];
  loading: boolean;
  hasFailed: boolean;
}

/** The stores that the member follows, if any. */
export function FollowedStoresRow({ among, loading, hasFailed }: Props) {
  const strings = useStrings();
  const stores = useFollowedStores(among).map(toShopCardItem);
  const isLate = useTurn(loading, hasFailed);
  // Stays below the hooks, since React needs the same hooks to run at every render.
  if (isLate || stores.length === 0) return null;

  return (
    <HorizontalProductList
      header={strings.storesYouFollow}
      data={stores}
      onPressViewAll={() => navigate(screens.AllStores, { stores })}
      renderItem={(item) => <ShopCard item={item} />}
    />
  );
}
