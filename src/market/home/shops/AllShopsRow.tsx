/*
 * Shows the newest shops in one sideways row, behind shortcuts to the app's own offers. Both kinds
 * share one list: a shortcut is a plain string and a shop is an object, and the type of the item
 * picks its card.
 */
import { useFeature } from '@/config/appConfigStore';
import { useStrings } from '@/i18n/useStrings';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { fetchStoreDirectory } from '@/market/catalogue/directory/fetchStoreDirectory';
import { HorizontalProductList } from '@/market/catalogue/rows/HorizontalProductList';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';

import { ShopCard, toShopCardItem } from './ShopCard';
import { type Shortcut, ShortcutCard } from './ShortcutCard';

/**
 * Passes the signal on to the request, and turns the answer into what `ShopCard` takes.
 */
async function fetchNewestShops(signal: AbortSignal) {
  const { items } = await fetchStoreDirectory({ sort: 'newest', limit: 12 }, signal);
  return items.map(toShopCardItem);
}

export function AllShopsRow() {
  const strings = useStrings();
  // Without an answer the row still stands, with its shortcuts alone.
  const shops = useLoadWhile(useIsWatched(), fetchNewestShops) ?? [];
  // The order here is the order on screen. "vcvq" joins only while its feature is on.
  const shortcuts: Shortcut[] = useFeature('fundJoin') ? ['shopify', 'gift', 'vcvq'] : ['shopify', 'gift'];

  return (
    <HorizontalProductList
      header={strings.zibboAllShopsTitle}
      data={[...shortcuts, ...shops]}
      onPressViewAll={() => navigate(screens.AllShopsDirectory)}
      renderItem={(item) =>
        typeof item === 'string' ? <ShortcutCard feature={item} /> : <ShopCard item={item} />
      }
    />
  );
}
