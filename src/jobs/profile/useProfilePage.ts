/*
 * Loads what a profile page shows and decides whether it is the member's own. The own profile is
 * laid under the locally known head changes, so an edit shows without a new request; another
 * member's is passed on as loaded. `reload` refreshes the parts that apply and also runs on return
 * to the screen.
 */
import { omit } from 'es-toolkit';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { CorvIn } from '@/jobs/client/CorvIn';
import { useCorvInSwitchedOff } from '@/jobs/embed/corvinSection';
import { educationChanges, experienceChanges, headChanges, OWN_HEAD } from '@/jobs/entries/entryChanges';
import { useChanged } from '@/lib/useChanged';
import { useLoad, withFields } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Tells the changes made here what it came with. */
export async function fetchOwnProfile() {
  // All asks come before the request and are answered after it. If `me()` rejects, none is
  // answered.
  const [hearExperiences, hearEducation] = [experienceChanges.ask(), educationChanges.ask()];
  const hearHead = headChanges.ask();
  const profile = await CorvIn.me();
  hearExperiences(profile.experiences);
  hearEducation(profile.education);
  hearHead([{ ...profile, ...OWN_HEAD }]);
  return profile;
}

/** A member's professional profile; the signed-in member's own without `userId`, with the state of its terms. */
export function useProfilePage(userId: string | undefined) {
  const me = useCurrentUser();
  const isOff = useCorvInSwitchedOff();
  // The own id counts as no id: with `me.id` "5", a `userId` of "5" gives undefined and loads the
  // own profile.
  const otherId = userId === me?.id ? undefined : userId;
  const isOwn = otherId === undefined;
  // Terms and stats get a null key for another member or a section that is switched off.
  const ownKey = (name: string) => (isOwn && !isOff ? [name] : null);

  const head = useChanged(headChanges, OWN_HEAD);
  const load = useLoad(isOff ? null : ['corvin-profile', otherId ?? 'own'], () =>
    otherId === undefined ? fetchOwnProfile() : CorvIn.profile(otherId),
  );
  // Fields of `head` win over loaded ones, except `id`, which must remain the profile's.
  const data = load.data && isOwn ? { ...load.data, ...omit(head, ['id']) } : load.data;
  const profile = withFields(load, { data });
  const terms = useLoad(ownKey('corvin-terms'), CorvIn.terms);
  const stats = useLoad(ownKey('corvin-stats'), CorvIn.stats);

  const reload = async () => {
    await Promise.all([profile.reload(), ...(isOwn ? [terms.reload(), stats.reload()] : [])]);
  };
  // An editor, a request or a claim may have changed it meanwhile.
  useOnReturn(useIsWatched(), reload);

  return { isOff, isOwn, otherId, me, profile, terms, stats, reload };
}

export type ProfilePage = ReturnType<typeof useProfilePage>;
