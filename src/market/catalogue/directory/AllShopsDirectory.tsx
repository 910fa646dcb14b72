/*
 * The screen that lists stores page by page, with the search, facets and sorting as the list's
 * header. One hook supplies both the paged stores and the choices that narrow them, and the same
 * object goes to the header, so a choice made there acts on the list below.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { PagedList } from '@/ui/list/PagedList';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { SkeletonRows } from '@/ui/states/SkeletonRows';

import { DirectoryControls } from './DirectoryControls';
import { DirectoryRow } from './DirectoryRow';
import { useStoreDirectory } from './useStoreDirectory';

export function AllShopsDirectory() {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const directory = useStoreDirectory();
  const { shops, isNarrowed, clear } = directory;
  // False when nothing narrows the list, and spreading false adds no props. The hint and the clear
  // button therefore appear only when clearing could bring stores back.
  const wayOut = isNarrowed && {
    subtitle: strings.zibboAllShopsEmptyHint,
    action: { label: strings.zibboAllShopsClear, onPress: clear },
  };

  // The screen's own scrolling is off because the paged list scrolls. The bottom inset keeps the
  // last row above the system bar.
  return (
    <BrandScreen eyebrow="Zibbo" title={strings.zibboAllShopsTitle} scroll={false}>
      <PagedList
        source={shops}
        onEndReachedThreshold={0.4}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom + 16 }}
        header={<DirectoryControls directory={directory} />}
        skeleton={<SkeletonRows />}
        empty={<EmptyState icon="shopping-bag" title={strings.zibboAllShopsEmpty} {...wayOut} />}
        failed={
          <ErrorState
            title={strings.zibboAllShopsError}
            retryLabel={strings.zibboAllShopsRetry}
            onRetry={() => void shops.reload()}
          />
        }
        renderItem={({ item }) => <DirectoryRow store={item} />}
      />
    </BrandScreen>
  );
}
