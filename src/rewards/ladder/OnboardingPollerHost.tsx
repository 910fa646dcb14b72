import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useLoad } from '@/lib/useLoad';

import { useOnboardingPoller } from './useOnboardingPoller';

/** Tells the signed-in member when a step of the task ladder can be claimed. */
export function OnboardingPollerHost() {
  const memberId = useAppSelector((state) => state.appReducer.user?.id);
  // Keyed by the member, so that a switch of account starts the poller afresh.
  const hasToken = useLoad(memberId ? ['has-token', memberId] : null, async () =>
    Boolean(await getAuthTokenAsync()),
  );
  useOnboardingPoller({ enabled: hasToken.data === true });
  return null;
}
