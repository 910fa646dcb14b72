import { useAppSelector } from '@/core/store/useAppSelector';

import { useOnboardingPoller } from './useOnboardingPoller';

/** Tells the signed-in member when a step of the task ladder can be claimed. */
export function OnboardingPollerHost() {
  useOnboardingPoller({ memberId: useAppSelector((state) => state.appReducer.user?.id) });
  return null;
}
