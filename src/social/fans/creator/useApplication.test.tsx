import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { Creator } from './Creator';

const sandbox = setUpSandbox();

it('keeps an application that failed after the member had left, but not the photo of their document', async () => {
  await signInAs(sandbox);
  const { unmount } = await render(<Creator />, { wrapper: onScreen });
  await fireEvent.changeText(await screen.findByPlaceholderText(/legal name/i), 'Ava Moretti');
  await fireEvent.changeText(screen.getByPlaceholderText(/country/i), 'fr');
  device.pickers.dates.push(new Date(1990, 4, 21));
  await fireEvent.press(screen.getByText('Date of birth'));
  device.pickers.choose('passport.jpg');
  await fireEvent.press(screen.getByText('Add a photo of your ID or passport'));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send request' })).toBeEnabled());
  const fail = await sandbox.stall('POST fans/me/creator');
  await press('Send request');
  await waitFor(async () => expect(await sandbox.requests('POST fans/me/creator')).toHaveLength(1));
  await unmount();
  await fail();
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await render(<Creator />, { wrapper: onScreen });
  expect(await screen.findByDisplayValue('Ava Moretti')).toBeOnTheScreen();
  expect(screen.getByDisplayValue('FR')).toBeOnTheScreen();
  expect(screen.getByText(/1990/)).toBeOnTheScreen();
  expect(screen.getByText('Add a photo of your ID or passport')).toBeOnTheScreen();
});

it('applies with the photo that replaces the last one, although it is still being made smaller', async () => {
  await signInAs(sandbox);
  await render(<Creator />, { wrapper: onScreen });
  await fireEvent.changeText(await screen.findByPlaceholderText(/legal name/i), 'Ava Moretti');
  await fireEvent.changeText(screen.getByPlaceholderText(/country/i), 'fr');
  device.pickers.dates.push(new Date(1990, 4, 21));
  await fireEvent.press(screen.getByText('Date of birth'));
  device.pickers.choose('ticket.jpg');
  await fireEvent.press(screen.getByText('Add a photo of your ID or passport'));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send request' })).toBeEnabled());
  const made = device.pickers.chooseLate('passport.jpg');
  await fireEvent.press(screen.getByText('Change document photo'));
  await press('Send request');
  await act(async () => made());
  await waitFor(async () => expect(await sandbox.requests('POST fans/me/creator')).toHaveLength(1));
  const [sent] = await sandbox.requests('POST fans/me/creator');
  expect(sent?.body).toMatchObject({
    documentBase64: `data:image/jpeg;base64,${btoa('image of passport.jpg')}`,
  });
});
