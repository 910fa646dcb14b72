/*
 * Lays out the filtered product screen around one list object made from the route's parameters.
 * The views call that object's methods, the methods change its store, and `useStore` renders the
 * screen again from the new state. The header's back button leaves by the same function that the
 * list calls when a removed chip closes the screen.
 */
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { BottomSheet } from '@/market/catalogue/filters/BottomSheet';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { ErrorBanner } from './ErrorBanner';
import { FilterBar } from './FilterBar';
import { appliedFiltersTitle } from './filterChips';
import { FilteredContent } from './FilteredContent';
import { listStrings } from './listStrings';
import { ShopShortcuts } from './ShopShortcuts';
import { leaveToPrevious, useFilteredList } from './useFilteredList';

export function FilteredProducts() {
  const texts = usePack(listStrings);
  const list = useFilteredList(useRouteParams(screens.FilteredProducts));
  const { chips, filters, loading, isSheetOpen, banner } = useStore(list.state);

  // The banner is mounted only while the state holds one, and `hideBanner` takes it away. The
  // sheet stays mounted and is told by `isVisible` whether to show.
  return (
    <BrandScreen
      eyebrow={texts.eyebrow}
      title={appliedFiltersTitle(chips, texts)}
      right={<ShopShortcuts />}
      onBack={leaveToPrevious}
      scroll={false}
    >
      <FilterBar list={list} />
      <FilteredContent list={list} />
      {banner && <ErrorBanner banner={banner} onHidden={list.hideBanner} />}
      <BottomSheet
        isVisible={isSheetOpen}
        selectedFilters={filters}
        busy={loading}
        onPressCancle={list.closeSheet}
        onSubmit={(chosen) => void list.handleApplyFilters(chosen)}
      />
    </BrandScreen>
  );
}
