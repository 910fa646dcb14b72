import { useStrings } from '@/i18n/useStrings';
import { HorizontalProductList } from '@/market/catalogue/rows/HorizontalProductList';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { ShopCard, toShopCardItem } from './ShopCard';

/** Those of the given stores that the member follows, if any. */
export function FollowedStoresRow({ among }: { among: readonly StoreRecord[] }) {
  const strings = useStrings();
  const stores = among.filter(({ isFollowed }) => isFollowed).map(toShopCardItem);
  if (stores.length === 0) return null;

  return (
    <HorizontalProductList
      header={strings.storesYouFollow}
      data={stores}
      onPressViewAll={() => navigate(screens.AllStores, { stores })}
      renderItem={(item) => <ShopCard item={item} />}
    />
  );
}
