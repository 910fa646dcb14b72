/*
 * Mounts the push handler, the onboarding poller, the username gate and the account switcher once,
 * beside the navigation, so that a change of screen neither unmounts them nor stops
 * useProfileNews.
 */
import { MandatoryUsernameGate } from '@/accounts/profile/MandatoryUsernameGate';
import { useProfileNews } from '@/accounts/profile/useProfileNews';
import { AccountSwitcherHost } from '@/accounts/saved/switcher/AccountSwitcherHost';
import { OnboardingPollerHost } from '@/rewards/ladder/OnboardingPollerHost';
import { useTheme } from '@/ui/theme/useTheme';

import { NotificationHandler } from './push/NotificationHandler';

/** What stays mounted whichever screen is showing. */
export function RootHosts() {
  useTheme();
  useProfileNews();

  return (
    <>
      <NotificationHandler />
      <OnboardingPollerHost />
      <MandatoryUsernameGate />
      <AccountSwitcherHost />
    </>
  );
}
