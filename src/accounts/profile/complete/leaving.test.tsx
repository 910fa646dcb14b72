/*
 * Runs the app against a sandbox server and checks where a member lands once the profile form is
 * done with them. The cases are a save that is answered late, a profile finished on another phone,
 * and a form that sent the member here and must get them back. Each test opens its screens, acts,
 * lets the sandbox settle and only then reads the current route.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { testHandle } from '@/app/sandbox/testHandle';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

const sandbox = setUpSandbox();

it.each([
  ['leads on whoever waits for it', false, screens.home],
  ['leaves whoever has skipped the rest where they are', true, screens.Settings],
])('a name that is saved late %s', async (_, hasLeft, route) => {
  await renderApp(sandbox, 'fw_newcomer');
  await openAndSettle(sandbox, screens.completeProfile);
  await fireEvent.changeText(screen.getByLabelText('Full name'), 'Nora Lind');
  await fireEvent.changeText(screen.getByLabelText('Username'), 'nora');
  // Has to be in place before Continue is pressed, or the save could be answered before the member
  // has had the chance to leave.
  const release = await sandbox.hold('PUT user/me');
  await press('Continue');
  // Waits until the save is really under way; skipping earlier would test a form that was left
  // without one.
  await waitFor(async () => expect(await sandbox.requests('PUT user/me')).toHaveLength(1));
  if (hasLeft) {
    await press('Skip for now');
    await act(async () => testHandle.open(screens.Settings));
  }

  await act(release);
  await settle(sandbox);
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
});

it('lets go of whoever has finished their profile on another phone', async () => {
  await renderApp(sandbox, 'fw_newcomer');
  await openAndSettle(sandbox, screens.completeProfile);
  // The profile changes while the app is in the background, so the test covers what the app picks
  // up after it returns to the foreground.
  await act(async () => device.app.setState('background'));
  const profile = { fullName: 'Nora Lind', username: 'nora', avatarFileKey: 'seed/avatars/ava.jpg' };
  await sandbox.updateMember('fw_newcomer', profile);
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(navigationRef.getCurrentRoute()?.name).toBe(screens.home);
});

// What is opened during the set-up of a PIN lies above the app, and not in it.
it.each([screens.home, screens.EnablePin])(
  'leads back to the form that asked, opened from %s',
  async (from) => {
    // With the photo already stored, name and username are all that isProfileComplete still
    // misses, so this one save completes the profile.
    await sandbox.updateMember('fw_newcomer', { avatarFileKey: 'seed/avatars/ava.jpg' });
    await renderApp(sandbox, 'fw_newcomer');
    await openAndSettle(sandbox, from);
    await openAndSettle(sandbox, screens.walletSendInternal);
    await fireEvent.changeText(screen.getByLabelText('Amount'), '12');
    requireCompleteProfileForService();
    await act(async () => device.alerts.press('Complete profile'));
    await fireEvent.changeText(await screen.findByLabelText('Full name'), 'Nora Lind');
    await fireEvent.changeText(screen.getByLabelText('Username'), 'nora');
    await press('Continue');
    await settle(sandbox);
    expect(navigationRef.getCurrentRoute()?.name).toBe(screens.walletSendInternal);
    // The amount typed before the detour shows that this is the same form, still mounted, and not
    // a fresh one on the same route.
    expect(screen.getByLabelText('Amount')).toHaveProp('value', '12');
  },
);
