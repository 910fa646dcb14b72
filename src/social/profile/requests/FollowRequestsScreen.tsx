/*
 * Lists the follow requests that wait for an answer and keeps them current. The list is read again
 * on return to the screen and when a push announces a new request. A row that has settled its
 * request hands its id to requests.remove, so answering one doesn't need the others to be fetched
 * again.
 */
import { useEffect } from 'react';

import { onForegroundPush } from '@/core/push/foregroundPushes';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { useIsWatched } from '@/navigation/useIsWatched';
import { profileStrings } from '@/social/profile/profileStrings';
import { PagedList } from '@/ui/list/PagedList';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { toast } from '@/ui/toast';

import { FollowRequestRow } from './FollowRequestRow';
import { getFollowRequests } from './followRequestsApi';

export function FollowRequestsScreen() {
  const strings = usePack(profileStrings);
  const requests = usePagedList(['follow-requests'], async (_page, { signal }) => ({
    items: await getFollowRequests(signal),
    hasMore: false,
  }));
  // Runs on each change of the error, which includes its being cleared; the check for undefined
  // keeps that from raising a toast.
  useOnChange(requests.error, () => requests.error !== undefined && toast.show(strings.pvError));
  // The notice of a new request leads back to the list, where that is open already.
  const { reload } = requests;
  useOnReturn(useIsWatched(), reload);
  // The effect returns what onForegroundPush returns, so the subscription ends with the screen.
  // The void drops the result of the reload.
  useEffect(() => onForegroundPush(({ type }) => void (type === 'FOLLOW_REQUEST' && reload())), [reload]);

  return (
    <BrandScreen title={strings.pvFollowRequests} scroll={false}>
      <PagedList
        source={requests}
        empty={<EmptyState icon="user-plus" title={strings.pvEmpty} subtitle={strings.pvEmptySub} />}
        renderItem={({ item }) => (
          <FollowRequestRow key={item.id} request={item} onSettled={requests.remove} />
        )}
      />
    </BrandScreen>
  );
}
