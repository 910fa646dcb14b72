/*
 * Tests the ticket screen when the send button is pressed before a picked video has arrived.
 * sendEarly brings the screen to that point and returns the function that lets the fetch finish; a
 * test then calls it, or unmounts the screen instead. Results are read from the recorded requests,
 * the toasts and the form as it looks when opened again.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { Getintouch } from './Getintouch';

const sandbox = setUpSandbox();

/** Sends a ticket while its video is still being fetched. */
async function sendEarly() {
  await signInAs(sandbox);
  await render(<Getintouch />, { wrapper: onScreen });
  for (const label of ['Topic', 'Message'])
    await fireEvent.changeText(screen.getByLabelText(label), 'It hangs');
  // The late pick is set up before the alert button opens the picker; calling `fetched` afterwards
  // delivers the file.
  const fetched = device.pickers.chooseLate('hang.mp4');
  await press('Attach');
  await act(async () => device.alerts.press('Photos & videos'));
  await press('Contact us');
  return fetched;
}

it('files a ticket with the video that was still being fetched', async () => {
  const fetched = await sendEarly();
  await act(async () => fetched());
  await settle(sandbox);
  const [sent] = await sandbox.requests('POST user/help-center-mail');
  expect(sent?.body).toMatchObject({ files: [expect.any(String)] });
});

it('says that a ticket was not sent whose member left while its video was still being fetched', async () => {
  // The returned function is dropped, so the video doesn't arrive during this test.
  await sendEarly();
  await screen.unmount();
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^We couldn’t submit/)]));

  // The typed text is still there, so this second send needs no typing. Exactly one request in
  // total shows that the first press posted nothing.
  await render(<Getintouch />, { wrapper: onScreen });
  await press('Contact us');
  await settle(sandbox);
  expect(await sandbox.requests('POST user/help-center-mail')).toHaveLength(1);
});

it('keeps the files of a ticket that was not sent for when its member comes back', async () => {
  const fetched = await sendEarly();
  // The failure has to be in place before the file arrives, since its arrival is what lets the
  // waiting send go on.
  await sandbox.fail('POST user/help-center-mail', { status: 500 });
  await act(async () => fetched());
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await screen.unmount();

  await render(<Getintouch />, { wrapper: onScreen });
  expect(screen.getByLabelText('Message')).toHaveDisplayValue('It hangs');
  expect(screen.getByRole('button', { name: /hang\.mp4/ })).toBeOnTheScreen();
});
