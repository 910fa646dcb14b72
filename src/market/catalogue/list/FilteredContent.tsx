/*
 * Shows the state a filtered list is in: loading, nothing applied, failed, no match, or the
 * products in a two-column grid that loads more at its end. The checks run in that order, and
 * loading comes first, so it hides earlier products or errors.
 */
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { Grid } from '@/market/catalogue/rows/Grid';
import { ListFooter } from '@/ui/list/ListFooter';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import type { FilteredList } from './createFilteredList';
import { FilteredProductTile } from './FilteredProductTile';
import { listStrings } from './listStrings';
import { leaveToPrevious } from './useFilteredList';

export function FilteredContent({ list }: { list: FilteredList }) {
  const texts = usePack(listStrings);
  // Each field is selected by itself, so that a change elsewhere in the state, such as typing in
  // the search field, need not redraw the grid.
  const loading = useStore(list.state, (state) => state.loading);
  const hasFailed = useStore(list.state, (state) => state.hasFailed);
  const products = useStore(list.state, (state) => state.products);
  const more = useStore(list.state, (state) => state.more);

  if (loading) return <LoadingState />;
  // Missing products differ from an empty list: no search has been applied, so the way on leads
  // back.
  if (!products)
    return (
      <EmptyState
        icon="filter"
        title={texts.nothingApplied}
        subtitle={texts.nothingAppliedHint}
        action={{ label: texts.backToHome, onPress: leaveToPrevious }}
      />
    );
  // Must come before the plain empty case, which would report a failure as a search without
  // matches.
  if (products.length === 0 && hasFailed) return <ErrorState onRetry={list.reload} />;
  if (products.length === 0)
    return (
      <EmptyState
        icon="search"
        title={texts.noProducts}
        subtitle={texts.noProductsHint}
        action={{ label: texts.adjustFilters, onPress: list.openSheet }}
      />
    );
  // Reaching the end loads more only at 'some'. While a page is loading this prevents a second
  // request, and after a failure it leaves the next attempt to the footer's retry.
  return (
    <Grid
      columns={2}
      data={products}
      keyExtractor={({ id }) => id}
      onEndReached={() => more === 'some' && void list.loadMore()}
      ListFooterComponent={
        <ListFooter
          loading={more === 'loading'}
          failed={more === 'failed'}
          onRetry={() => void list.loadMore()}
        />
      }
      renderItem={(product) => <FilteredProductTile product={product} />}
    />
  );
}
