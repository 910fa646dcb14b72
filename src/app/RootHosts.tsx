import { MandatoryUsernameGate } from '@/accounts/profile/MandatoryUsernameGate';
import { AccountSwitcherHost } from '@/accounts/saved/AccountSwitcherHost';
import { OnboardingPollerHost } from '@/rewards/OnboardingPollerHost';

import { NotificationHandler } from './push/NotificationHandler';

/** What stays mounted whichever screen is showing. */
export function RootHosts() {
  return (
    <>
      <NotificationHandler />
      <OnboardingPollerHost />
      <MandatoryUsernameGate />
      <AccountSwitcherHost />
    </>
  );
}
