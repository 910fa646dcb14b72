/*
 * Suggests members to follow, each with a button to follow and unfollow. The server's list is
 * fetched as one page, memberChanges brings later follow changes into it, and blockedMembers
 * decides who is left out. The rows therefore stay in place after a follow and go after a block,
 * without the list being read again.
 */
import { blockedMembers } from '@/core/user/blockedMembers';
import type { Member } from '@/core/user/Member';
import { memberChanges } from '@/core/user/memberChanges';
import { usePack } from '@/i18n/usePack';
import { useKept } from '@/lib/useChanged';
import { ONCE } from '@/lib/useKeyedSource';
import { usePagedList } from '@/lib/usePagedList';
import { type FollowMethod, followUser } from '@/social/post/actions/followUser';
import { FollowerListItem } from '@/social/profile/follows/FollowerListItem';
import { profileStrings } from '@/social/profile/profileStrings';
import { PagedList } from '@/ui/list/PagedList';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { fetchSuggestedUsers } from './peopleApi';

export function SuggestedUser() {
  const strings = usePack(profileStrings);
  const people = usePagedList([ONCE, 'suggested-users'], fetchSuggestedUsers, memberChanges);
  // people remains the source that PagedList loads from, while kept supplies the rows, so both
  // have to be passed on.
  const kept = useKept(blockedMembers, people.items, ({ id }) => id);
  // No reload: the server takes out whoever is followed, and the next tap would meet another row.
  const setFollow = ({ id }: Member, method: FollowMethod) => followUser(id, method);

  return (
    <BrandScreen title={strings.suggestedTitle} scroll={false}>
      <PagedList
        source={people}
        items={kept}
        empty={<EmptyState icon="users" title={strings.noProduct} />}
        renderItem={({ item }) => (
          <FollowerListItem
            item={item}
            onPressJoined={() => setFollow(item, 'POST')}
            onPressUnjoined={() => setFollow(item, 'DELETE')}
          />
        )}
      />
    </BrandScreen>
  );
}
