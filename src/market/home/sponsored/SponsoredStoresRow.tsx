/*
 * Shows the sponsored stores as a sideways row of cards. It fetches them itself through
 * `useHomeRow`, and takes no room on the page until there is a store to show.
 */
import { usePack } from '@/i18n/usePack';
import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import { homeStrings } from '@/market/home/homeStrings';
import { RowHeader } from '@/market/home/RowHeader';
import { rowStyles } from '@/market/home/rowStyles';
import { useHomeRow } from '@/market/home/useHomeRow';
import { View } from '@/ui/primitives';

import { SponsoredStoreCard } from './SponsoredStoreCard';
import { ZibboSponsor } from './ZibboSponsor';

export function SponsoredStoresRow() {
  const strings = usePack(homeStrings);
  // Undefined while there is nothing to show, be it for a load, a failure or a late answer.
  const stores = useHomeRow(() => ZibboSponsor.active());
  // Covers undefined and an empty list alike, so the header never stands alone.
  if (!stores?.length) return null;

  return (
    <View style={rowStyles.row}>
      <RowHeader eyebrow={strings.spFeaturedStores} title={strings.spSponsored} />
      <SideScroller
        data={stores}
        keyExtractor={({ storeId }) => storeId}
        renderItem={({ item }) => <SponsoredStoreCard store={item} />}
      />
    </View>
  );
}
