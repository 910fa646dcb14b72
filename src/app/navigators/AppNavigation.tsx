/*
 * Mounts the signed-in side of the app and, with it, the hooks that must run as long as it stands:
 * pending links are taken up while this navigator is mounted. Its screens, the tabs included, are
 * laid out through guardScreens.
 */
import { usePendingLinks } from '@/app/links/usePendingLinks';
import { guardScreens } from '@/app/routes/guardScreens';
import { APP_ROUTES } from '@/app/routes/routeNames';
import { BottomTabs } from '@/app/tabs/BottomTabs';
import { MeetInviteOverlay } from '@/calls/meetings/invite/MeetInviteOverlay';
import { screens } from '@/navigation/screens';

import { Stack, STACK_OPTIONS, stackScreens } from './Stack';
import { useSignedInDuties } from './useSignedInDuties';

/** Everything that a signed-in member sees: the tabs, and one flat stack above them. */
export function AppNavigation() {
  useSignedInDuties();
  usePendingLinks();

  return (
    <>
      <Stack.Navigator screenOptions={STACK_OPTIONS} screenLayout={guardScreens}>
        <Stack.Screen name={screens.bottomTab} component={BottomTabs} />
        {stackScreens(APP_ROUTES)}
      </Stack.Navigator>
      <MeetInviteOverlay />
    </>
  );
}
