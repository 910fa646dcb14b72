import { useEffect, useEffectEvent } from 'react';

import { onExtrasChanged } from '@/family/extras/extrasChanges';
import { MemberExtras } from '@/family/extras/MemberExtras';
import { OwnExtras } from '@/family/extras/OwnExtras';
import { getMyRelations, getUserRelations } from '@/family/relations/relationsApi';
import { getMyServices, getUserServices } from '@/family/services/profileServicesApi';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useTurn } from '@/lib/useTurn';
import { useIsWatched } from '@/navigation/useIsWatched';

interface Props {
  userId: string;
  isOwn: boolean;
}

/** A member's relations and offered services; on one's own profile, the ways to edit them. */
export function ProfileExtrasSection({ userId, isOwn }: Props) {
  const { data, status, reload } = useLoad(isOwn || userId ? [userId, isOwn] : null, async (signal) => {
    const [relations, services] = await Promise.all(
      isOwn
        ? [getMyRelations(signal), getMyServices(signal)]
        : [getUserRelations(userId, signal), getUserServices(userId, signal)],
    );
    return { relations, services };
  });
  useOnReturn(useIsWatched(), reload);
  const onChanged = useEffectEvent(() => void reload());
  useEffect(() => onExtrasChanged(onChanged), []);

  const isLate = useTurn(status === 'loading');

  if (isOwn) return <OwnExtras {...data} />;
  return data && !isLate ? <MemberExtras userId={userId} {...data} /> : null;
}
