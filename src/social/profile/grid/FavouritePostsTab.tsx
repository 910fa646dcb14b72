import { usePack } from '@/i18n/usePack';
import { profileStrings } from '@/social/profile/profileStrings';
import { PagedList } from '@/ui/list/PagedList';

import { EmptyGrid } from './EmptyGrid';
import { FavCell } from './FavCell';
import { useShelf } from './useShelf';

const SAVED_TAB_INDEX = 2;

/** The saved posts as a list of their own, for a pager of tabs. It loads once its tab is the current one. */
export function FavouritePostsTab({ userId, currentIndex }: { userId: string; currentIndex: number }) {
  const strings = usePack(profileStrings);
  const saved = useShelf(userId, currentIndex === SAVED_TAB_INDEX ? 'saved' : undefined);

  return (
    <PagedList
      source={saved}
      columns={3}
      empty={<EmptyGrid text={strings.title_noItem} />}
      renderItem={({ item }) => <FavCell item={item} />}
    />
  );
}
