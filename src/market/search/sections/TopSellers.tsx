/*
 * Lists the top sellers, each row opening its store. The rows come from `useTopSellers` and the
 * loading flag straight from the state store, so the two are read separately and meet only in the
 * render.
 */
import { useAppSelector } from '@/core/store/useAppSelector';
import { useTopSellers } from '@/market/search/browseLists';
import { SearchSection } from '@/market/search/SearchSection';
import { searchTexts } from '@/market/search/searchTexts';
import { openStore } from '@/navigation/openStore';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

import { StorePicture } from './StorePicture';

export function TopSellers({ iconColor }: { iconColor?: string }) {
  const sellers = useTopSellers();
  // While this flag is set the spinner replaces the rows, even if sellers are already at hand.
  // With the flag off and no sellers, the section has a title and no rows.
  const isLoading = useAppSelector((state) => state.storeReducer.loader);

  return (
    <SearchSection title={searchTexts.sellersTitle}>
      {isLoading ? (
        <ActivityIndicator color={iconColor} />
      ) : (
        sellers.map(({ id, name, description, avatar }) => (
          <ListRow
            key={id}
            leading={<StorePicture uri={avatar} />}
            title={name}
            subtitle={description}
            trailing={<Icon name="chevron-right" size={18} color={iconColor} />}
            onPress={() => openStore(id)}
          />
        ))
      )}
    </SearchSection>
  );
}
