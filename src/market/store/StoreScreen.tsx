/*
 * Shows a store's page: its header, its products in two columns and a trending row at the end. The
 * store comes from `useStorePage`, and both the title bar and the grid read from that one source,
 * so they change together.
 */
import { usePack } from '@/i18n/usePack';
import { readId } from '@/lib/read';
import { Grid } from '@/market/catalogue/rows/Grid';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';

import { StoreHeader } from './StoreHeader';
import { StoreMenu } from './StoreMenu';
import { StoreProductCard } from './StoreProductCard';
import { storeStrings } from './storeStrings';
import { TrendingRow } from './trending/TrendingRow';
import { useStorePage } from './useStorePage';

export function StoreScreen() {
  const strings = usePack(storeStrings);
  const { storeId } = useRouteParams(screens.classicHair);
  // An unreadable route id becomes an empty string, so the hook gets a string in every case.
  // `toggleFollow` is handed the store as currently rendered.
  const { source, toggleFollow } = useStorePage(readId(storeId) ?? '');

  // The menu and title wait for the data, since `StoreMenu` needs a loaded store. The screen's own
  // scrolling is off, and header and footer travel inside the grid.
  return (
    <BrandScreen
      title={source.data?.name}
      right={source.data && <StoreMenu store={source.data} />}
      scroll={false}
    >
      <Loaded source={source}>
        {(store) => (
          <Grid
            columns={2}
            data={store.Product}
            keyExtractor={({ id }) => id}
            ListHeaderComponent={<StoreHeader store={store} onFollow={() => toggleFollow(store)} />}
            ListEmptyComponent={<EmptyState icon="shopping-bag" title={strings.noProducts} />}
            ListFooterComponent={<TrendingRow />}
            renderItem={(product) => <StoreProductCard product={product} tokens={store.acceptedToken} />}
          />
        )}
      </Loaded>
    </BrandScreen>
  );
}
