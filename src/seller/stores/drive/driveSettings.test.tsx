/*
 * Tests the rounding of the radius, and then follows one store through the section from its first
 * edit to the end of the service. The steps of the long test build on each other: each save starts
 * from what the one before has left on the server, so they cannot be reordered.
 */
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { ZibboDriveApi } from '@/market/delivery/ZibboDriveApi';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { toRadius, useDriveSettings } from './useDriveSettings';
import { ZibboDriveStoreSection } from './ZibboDriveStoreSection';

const sandbox = setUpSandbox();

/**
 * The hook has to run inside a component, and this one plays the host.
 */
const TerrasSection = () => <ZibboDriveStoreSection drive={useDriveSettings(1)} />;

const press = async (role: 'button' | 'switch', name: string | RegExp) =>
  userEvent.press(await screen.findByRole(role, { name }));

/**
 * Looks at the newest toast only, so earlier ones need no clearing.
 */
const lastToast = (text: string) => waitFor(() => expect(device.toasts.at(-1)).toBe(text));

// One case each for rounding, for the upper limit and for the lower limit of 1.
test.each([
  [12.6, 25, 13],
  [40, 25, 25],
  [0, 25, 1],
])('a radius of %s km with at most %s is %s', (radius, max, shown) =>
  expect(toRadius(radius, max)).toBe(shown),
);

it('asks for a pickup point before the courier is offered, and goes when the server ends the service', async () => {
  await signInAs(sandbox, 'sofia');
  // The flag must be set before the configuration is loaded, or the section would stay hidden.
  await sandbox.setFlags({ zibboDrive: true });
  await loadAppConfig();
  await render(<TerrasSection />, { wrapper: onScreen });

  // Nothing has been edited yet, so there is nothing to save.
  expect(await screen.findByRole('button', { name: 'Save Corvanta Drive' })).toBeDisabled();
  await press('switch', 'Offer Corvanta Drive');
  // Raises the radius from 10 to 11, which the saved settings show further down.
  await press('button', 'More');
  await press('button', 'Save Corvanta Drive');
  await lastToast('Choose a pickup point to turn on Corvanta Drive.');
  expect(screen.getByText('Choose a pickup point to turn on Corvanta Drive.')).toBeOnTheScreen();
  // The missing pickup point is found on the device, before anything is sent.
  expect(await sandbox.requests('PUT zibbo-drive/stores/:id/settings')).toEqual([]);

  await press('button', 'Choose pickup point');
  await userEvent.type(screen.getByPlaceholderText('Search street, number, city'), 'canal');
  await press('button', /Canal street market/);
  // The answer to the save gets lost. The success toast below shows that the hook reads the
  // settings back and finds its values there.
  await sandbox.lose('PUT zibbo-drive/stores/:id/settings');
  await press('button', 'Save Corvanta Drive');
  await lastToast('Corvanta Drive settings saved');
  expect(screen.getByText('11 km')).toBeOnTheScreen();

  // A colleague's new radius stays.
  const { pickup } = await ZibboDriveApi.settings(1);
  // Written past the section, which still shows 11.
  await ZibboDriveApi.saveSettings(1, { enabled: true, radiusKm: 20, pickup });
  // Turns the courier off. This is the only edit, so the save must take the 20 from the server and
  // not send the 11 on screen.
  await press('switch', 'Offer Corvanta Drive');
  await press('button', 'Save Corvanta Drive');
  expect(await screen.findByText('20 km')).toBeOnTheScreen();
  expect(await ZibboDriveApi.settings(1)).toMatchObject({ enabled: false, radiusKm: 20, pickup });

  await press('switch', 'Offer Corvanta Drive');
  // A 403 means that the store no longer has the service, so the section goes away instead of
  // reporting a failure.
  await sandbox.fail('PUT zibbo-drive/stores/:id/settings', { status: 403, code: 'ZIBBO_DRIVE_DISABLED' });
  await press('button', 'Save Corvanta Drive');
  await waitFor(() => expect(screen.queryByText('Corvanta Drive delivery')).toBeNull());
});
