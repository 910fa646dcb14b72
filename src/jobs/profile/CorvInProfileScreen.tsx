/*
 * Picks what a professional profile page shows: a switched-off notice, a loading or failure state,
 * the own profile, or another member's. One useProfilePage result, made from the optional userId
 * of the route, drives the choice and is handed on to the chosen view.
 */
import { readFailure } from '@/core/http/readFailure';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';

import { MemberProfile } from './MemberProfile';
import { OwnProfile } from './OwnProfile';
import { useProfilePage } from './useProfilePage';

const NOT_FOUND = 404;

/** A member's professional profile: the own one, which is kept from here, or another member's. */
export function CorvInProfileScreen() {
  const strings = useCorvInStrings();
  const page = useProfilePage(useRouteParams(screens.corvinProfile)?.userId);
  const { profile, me, otherId } = page;

  if (page.isOff) {
    return (
      <BrandScreen title={strings.brand}>
        <EmptyState icon="briefcase" title={strings.offTitle} subtitle={strings.offSub} />
      </BrandScreen>
    );
  }
  // Past this check both the data and me are present, which the two views below rely on.
  if (!profile.data || !me) {
    // A 404 gets the inactive notice, while other failures and a load still under way go to
    // Loaded.
    const isMissing = profile.status === 'failed' && readFailure(profile.error).status === NOT_FOUND;
    return (
      <BrandScreen title={strings.brand}>
        {isMissing ? (
          <EmptyState icon="user" title={strings.inactiveTitle} subtitle={strings.inactiveSub} />
        ) : (
          <Loaded source={profile}>{() => null}</Loaded>
        )}
      </BrandScreen>
    );
  }
  return otherId === undefined ? (
    <OwnProfile page={page} me={me} profile={profile.data} />
  ) : (
    <MemberProfile page={page} userId={otherId} profile={profile.data} />
  );
}
