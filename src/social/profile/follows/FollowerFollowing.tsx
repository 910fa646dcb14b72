/*
 * Shows a member's followings and followers as two tabs below the member's handle. The route
 * supplies the id, the counts and the first tab, while the store supplies the profile for the
 * title. The pages get the id directly, so they do not depend on that profile being there.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { getUserProfileById } from '@/core/store/slices/fennikUserActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import { useOnLine } from '@/lib/useOnLine';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { profileStrings } from '@/social/profile/profileStrings';
import { TabStrip } from '@/ui/list/TabStrip';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { FollowersPage } from './FollowersPage';
import { FollowingsPage } from './FollowingsPage';

/**
 * Used when the route carries no `user_id`, so the pages and the profile request still get a
 * number.
 */
const NOBODY = -1;

export function FollowerFollowing() {
  const { screen, user_id = NOBODY, followCount } = useRouteParams(screens.myFavourites);
  const { followings } = usePack(profileStrings);
  const { followers } = useStrings();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // A stored profile of somebody else counts as none, so the title shows a bare @ and not the
  // wrong handle until the right profile is there.
  const profile = useAppSelector(({ fennikUser: { user } }) => (sameId(user?.id, user_id) ? user : null));
  // The route sets only the starting tab: `screens.followers` opens the followers, anything else
  // the followings. After that the choice is the member's.
  const [tab, setTab] = useState(screen === screens.followers ? 'followers' : 'followings');

  // The store holds one profile, and a screen opened above this one may have taken its place.
  useOnLine(isFocused, () => profile || dispatch(getUserProfileById({ user_id })));

  // The counts come from the route and not from the lists, so loading a page does not change them;
  // without them both tabs show 0.
  const tabs = [
    { key: 'followings', label: `${followings} (${followCount?.following ?? 0})` },
    { key: 'followers', label: `${followers} (${followCount?.follower ?? 0})` },
  ];
  return (
    <BrandScreen title={`@${profile?.username ?? ''}`} scroll={false}>
      <TabStrip tabs={tabs} selected={tab} onSelect={setTab} />
      {tab === 'followers' ? <FollowersPage userId={user_id} /> : <FollowingsPage userId={user_id} />}
    </BrandScreen>
  );
}
