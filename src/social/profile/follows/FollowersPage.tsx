/*
 * Lists the followers of one member. The rows, the scroll handler and the follow action all come
 * from a single `useFollowList` call, so a tap in a row goes through `setFollow`.
 */
import { usePack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { profileStrings } from '@/social/profile/profileStrings';
import { PagedList } from '@/ui/list/PagedList';
import { EmptyState } from '@/ui/states/EmptyState';

import { FollowerListItem } from './FollowerListItem';
import { useFollowList } from './useFollowList';

export function FollowersPage({ userId }: { userId: Id }) {
  const strings = usePack(profileStrings);
  // An unfollow goes out at once here, without the question that `FollowingsPage` asks first.
  const { source, onScroll, setFollow } = useFollowList('follower', userId);

  return (
    <PagedList
      source={source}
      onScroll={onScroll}
      empty={<EmptyState icon="users" title={strings.title_noItem} />}
      renderItem={({ item }) => (
        <FollowerListItem
          item={item}
          onPressJoined={() => setFollow(item, 'POST')}
          onPressUnjoined={() => setFollow(item, 'DELETE')}
        />
      )}
    />
  );
}
