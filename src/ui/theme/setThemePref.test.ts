/*
 * Checks what a theme choice does at once and what it leaves for the next start. Each test signs
 * in and boots the theme first, then looks at the upload, the reload and the mode that a second
 * `bootTheme` reports.
 */
import { enterInUse } from '@/navigation/inUse';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { bootTheme } from './bootTheme';
import { P } from './P';
import { setThemePref } from './setThemePref';

const sandbox = setUpSandbox();

beforeEach(async () => {
  await signInAs(sandbox);
  await bootTheme();
});

test('the light theme is sent as "pink" and applies after a reload', async () => {
  await setThemePref('pink');

  expect(await sandbox.requests('PUT user/me/theme')).toMatchObject([{ body: { theme: 'pink' } }]);
  expect(device.app.reload).toHaveBeenCalledTimes(1);
  // The running palette stays dark, as the choice is only stored; booting again reads it.
  expect(P.mode).toBe('dark');
  expect((await bootTheme()).mode).toBe('pink');
});

test('a failed upload does not stop the change, and the same palette needs no reload', async () => {
  // Dark is already in use here, so `setThemePref` returns before it gets to the reload.
  await setThemePref('dark');
  expect(device.app.reload).not.toHaveBeenCalled();

  await sandbox.fail('PUT user/me/theme');
  await setThemePref('pink');
  expect(device.app.reload).toHaveBeenCalledTimes(1);
});

test('whoever wants to stay with what is under way gets the new theme at the next start', async () => {
  // An entry whose `ask` answers false makes `mayLeaveAccount` refuse, which skips the reload but
  // not the storing that came before it.
  const end = enterInUse({ kind: 'upload', ask: async () => false });
  await setThemePref('pink');
  end();
  expect(device.app.reload).not.toHaveBeenCalled();
  expect((await bootTheme()).mode).toBe('pink');
});
