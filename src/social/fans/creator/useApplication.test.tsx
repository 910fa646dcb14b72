/*
 * Tests the creator application through the screens, with a sandbox for the server and a fake
 * device for pickers and toasts. The cases cover what outlives the form, what counts as work to
 * lose, and what is sent when a photo is still being replaced. Several of them hold back an answer
 * or a pick and release it later, so the order of the steps is part of each test.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { losesWork } from '@/lib/useTyped';
import { FansScreen } from '@/social/fans/screen/FansScreen';
import { device } from '@/testing/device';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { Creator } from './Creator';

const sandbox = setUpSandbox();

it('keeps an application that failed after the member had left, but not the photo of their document', async () => {
  await signInAs(sandbox);
  const { unmount } = await render(<Creator />, { wrapper: onScreen });
  await fireEvent.changeText(await screen.findByPlaceholderText(/legal name/i), 'Ava Moretti');
  // Typed in small letters on purpose: the field turns it into "FR", which is what the second
  // visit looks for.
  await fireEvent.changeText(screen.getByPlaceholderText(/country/i), 'fr');
  // Queued before the press, because the picker takes its answer from this list. Months count from
  // 0, so this is 21 May.
  device.pickers.dates.push(new Date(1990, 4, 21));
  await fireEvent.press(screen.getByText('Date of birth'));
  device.pickers.choose('passport.jpg');
  await fireEvent.press(screen.getByText('Add a photo of your ID or passport'));
  // The photo arrives asynchronously, and the button is enabled once all four values are there.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send request' })).toBeEnabled());
  // Stalled before the press, so that the request is still open when the form goes away.
  const fail = await sandbox.stall('POST fans/me/creator');
  await press('Send request');
  await waitFor(async () => expect(await sandbox.requests('POST fans/me/creator')).toHaveLength(1));
  // The failure must come after the form has gone. The toast is then the one place left to tell
  // the member.
  await unmount();
  await fail();
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await render(<Creator />, { wrapper: onScreen });
  expect(await screen.findByDisplayValue('Ava Moretti')).toBeOnTheScreen();
  expect(screen.getByDisplayValue('FR')).toBeOnTheScreen();
  expect(screen.getByText(/1990/)).toBeOnTheScreen();
  // The label for adding a photo, not for changing one, shows that the photo went with the first
  // form while the typed values came back.
  expect(screen.getByText('Add a photo of your ID or passport')).toBeOnTheScreen();
});

// The name alone is not yet enough to count as a loss. The photo adds a second entry under the
// same key, and that tips the balance.
it('has more than a word to lose in a name and the photo of a document', async () => {
  await signInAs(sandbox);
  await render(<Creator />, { wrapper: onScreen });
  await fireEvent.changeText(await screen.findByPlaceholderText(/legal name/i), 'Ava Moretti');
  expect(losesWork(['creator application'])).toBe(false);
  device.pickers.choose('passport.jpg');
  await fireEvent.press(screen.getByText('Add a photo of your ID or passport'));
  await waitFor(() => expect(losesWork(['creator application'])).toBe(true));
});

it('keeps an application with its photo while the member looks at their subscriptions', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await render(<FansScreen />, { wrapper: onScreenWith({ tab: 'creator' }) });
  await fireEvent.changeText(await screen.findByPlaceholderText(/legal name/i), 'Ava Moretti');
  device.pickers.choose('passport.jpg');
  await fireEvent.press(screen.getByText('Add a photo of your ID or passport'));
  // Waits for the photo to be in place. Changing tabs earlier would test a pick that is still
  // running.
  await screen.findByText('Change document photo');
  await fireEvent.press(screen.getByText('My subscriptions'));
  await fireEvent.press(screen.getByText('Creator'));
  expect(await screen.findByDisplayValue('Ava Moretti')).toBeOnTheScreen();
  // The photo lives in the state of the form, so this holds only if the form stays mounted while
  // the other tab is shown.
  expect(screen.getByText('Change document photo')).toBeOnTheScreen();
});

it('applies with the photo that replaces the last one, also where another phone has applied first', async () => {
  await signInAs(sandbox);
  const { unmount } = await render(<Creator />, { wrapper: onScreen });
  await fireEvent.changeText(await screen.findByPlaceholderText(/legal name/i), 'Ava Moretti');
  await fireEvent.changeText(screen.getByPlaceholderText(/country/i), 'fr');
  device.pickers.dates.push(new Date(1990, 4, 21));
  await fireEvent.press(screen.getByText('Date of birth'));
  device.pickers.choose('ticket.jpg');
  await fireEvent.press(screen.getByText('Add a photo of your ID or passport'));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send request' })).toBeEnabled());
  // This pick stays open until made is called, which leaves the first photo in the form when the
  // member presses send.
  const made = device.pickers.chooseLate('passport.jpg');
  await fireEvent.press(screen.getByText('Change document photo'));
  // Carries out the same request ahead of the form's own, as another phone would. The answer to
  // the form's request is then held back until the form is gone.
  await sandbox.doFirst('POST fans/me/creator');
  const answer = await sandbox.holdAnswer('POST fans/me/creator');
  await press('Send request');
  // Released after the press. The sending has to wait for this pick, or the body would carry the
  // image of ticket.jpg.
  await act(async () => made());
  await waitFor(async () => expect(await sandbox.requests('POST fans/me/creator')).toHaveLength(1));
  const [sent] = await sandbox.requests('POST fans/me/creator');
  expect(sent?.body).toMatchObject({
    documentBase64: `data:image/jpeg;base64,${btoa('image of passport.jpg')}`,
  });
  await unmount();
  await answer();
  await settle(sandbox);
  // An application that was already made counts as a success here, so no error may appear after
  // the member has left.
  expect(device.toasts).toEqual([]);
});

// The spy looks at the value handed to the native dialog, since the date that comes back from the
// fake picker says nothing about its hour.
it('asks for the birth date at noon, which stays that day also where the clocks were an hour off', async () => {
  await signInAs(sandbox);
  const dialog = jest.spyOn(DateTimePickerAndroid, 'open');
  await render(<Creator />, { wrapper: onScreen });
  device.pickers.dates.push(new Date(1990, 4, 21));
  await fireEvent.press(await screen.findByText('Date of birth'));
  expect(new Date(dialog.mock.calls[0]?.[0].value ?? 0).getHours()).toBe(12);
  dialog.mockRestore();
});
