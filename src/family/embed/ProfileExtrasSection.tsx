/*
 * Loads a member's relations and services together and decides what the profile shows of them.
 * One's own profile gets its buttons at once, with or without data. Another member's gets cards,
 * nothing, or a row that holds the place when the data came too late.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { onExtrasChanged } from '@/family/extras/extrasChanges';
import { MemberExtras } from '@/family/extras/MemberExtras';
import { OwnExtras } from '@/family/extras/OwnExtras';
import { useExtras } from '@/family/extras/useExtras';
import { getMyRelations, getUserRelations } from '@/family/relations/relationsApi';
import { getMyServices, getUserServices } from '@/family/services/profileServicesApi';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useTurn } from '@/lib/useTurn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { BrandRow } from '@/ui/rows/BrandRow';

interface Props {
  userId: string;
  isOwn: boolean;
}

/** A member's relations and offered services; on one's own profile, the ways to edit them. */
export function ProfileExtrasSection({ userId, isOwn }: Props) {
  const { ui } = useExtras();
  // The key is null, and nothing is asked, for another member without an id; one's own calls need
  // none. If either call fails, the load fails as a whole.
  const { data, status, reload } = useLoad(isOwn || userId ? [userId, isOwn] : null, async (signal) => {
    const [relations, services] = await Promise.all(
      isOwn
        ? [getMyRelations(signal), getMyServices(signal)]
        : [getUserRelations(userId, signal), getUserServices(userId, signal)],
    );
    return { relations, services };
  });
  useOnReturn(useIsWatched(), reload);
  // The subscription is made once, on mount; the effect event lets it still call the reload of the
  // latest render.
  const onChanged = useEffectEvent(() => void reload());
  useEffect(() => onExtrasChanged(onChanged), []);

  const [isOpen, setOpen] = useState(false);
  const isLate = useTurn(status === 'loading', status === 'failed');

  function open() {
    setOpen(true);
    // After a failure the tap also asks again. During a load it just allows the cards to appear
    // once the data is there.
    if (status === 'failed') void reload();
  }

  // This return stands below the hooks, which must run in the same order at each render. Without
  // data the spread adds no props.
  if (isOwn) return <OwnExtras {...data} />;
  // Stays undefined until there is data, so the row can be tapped then; a row known to be empty
  // cannot.
  const isEmpty =
    data &&
    !data.relations.status &&
    data.relations.family.length + data.services.services.length === 0 &&
    !data.services.company;
  if (data && !isEmpty && (isOpen || !isLate)) return <MemberExtras userId={userId} {...data} />;
  if (!isLate) return null;
  // What stands below shows already. This line holds the place, and moves nothing until it is tapped.
  return (
    <BrandRow
      icon="users"
      label={ui.familyTitle}
      sub={isEmpty ? ui.noFamily : ui.servicesTitle}
      onPress={isEmpty ? undefined : open}
    />
  );
}
