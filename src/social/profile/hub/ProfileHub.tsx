/*
 * Chooses between the signed-in member's own profile and another's by the route's userId; a
 * missing id means one's own.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { readMember } from '@/core/user/Member';
import { sameId } from '@/lib/sameId';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';

import { MemberProfile } from './MemberProfile';
import { OwnProfile } from './OwnProfile';

export function ProfileHub() {
  const { userId } = useRouteParams(screens.profileHubView);
  const me = readMember(useCurrentUser());

  // The key remounts the profile for a different member, so no tab or scroll state carries over.
  if (userId != null && !sameId(userId, me?.id)) return <MemberProfile key={userId} userId={userId} />;
  return me ? <OwnProfile key={me.id} user={me} /> : null;
}
