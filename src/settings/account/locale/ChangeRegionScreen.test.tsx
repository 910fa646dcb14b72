/*
 * Runs the region screen against the sandbox, with a country changed elsewhere and a save whose
 * answer never arrives.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();

test('shows the region that another phone has chosen, and the one whose answer was lost as saved', async () => {
  await renderApp(sandbox);
  // Changed after the app has rendered, so the screen must pick up Japan by itself.
  await sandbox.actAs('ava', 'PUT', '/api/user/me/country', { country: '7' });
  await openAndSettle(sandbox, 'ChangeRegion');
  await fireEvent.press(screen.getByLabelText('Country, Japan'));
  await fireEvent.press(screen.getByText('Italy'));
  // The toast can then only come from asking for the account again.
  await sandbox.lose('PUT user/me/country');
  await fireEvent.press(screen.getByText('Save'));
  await waitFor(() => expect(device.toasts).toEqual(['Region updated']));
});
