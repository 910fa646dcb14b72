/*
 * Drives the page for linking social accounts against the sandbox server, above all where an
 * answer comes late, gets lost or no longer fits the row on show. Each test signs in, renders and
 * settles before it presses a button. Disconnecting takes two steps, the button and then the
 * alert, and trouble is set up between them so that it does not hit the first load.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ConnectSocialsPage } from './ConnectSocialsPage';

const sandbox = setUpSandbox();
const CONNECT = 'POST social/connect-platform';
const DISCONNECT = 'DELETE social/connect-platform/:platform';

it('opens the platform’s page only while the member still waits for it', async () => {
  await signInAs(sandbox);
  const { cover, uncover } = await renderCoverable(ConnectSocialsPage);
  await settle(sandbox);
  const release = await sandbox.hold(CONNECT);
  await press('CONNECT X (Twitter)');
  // The request must be under way before the page is covered, or the test would not show what
  // happens to a late answer.
  await waitFor(async () => expect(await sandbox.requests(CONNECT)).toHaveLength(1));
  await cover();
  await release();
  await settle(sandbox);
  expect(device.links.opened).toEqual([]);

  // The late answer is gone for good; only a new press opens a link.
  await uncover();
  await press('CONNECT X (Twitter)');
  await waitFor(() => expect(device.links.opened).toHaveLength(1));

  await sandbox.drop(CONNECT);
  await press('CONNECT Facebook');
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/connect: Corvanta is updating or unreachable/));
});

it('offers to connect again what was disconnected, also when the list cannot be read anew', async () => {
  await signInAs(sandbox);
  await renderCoverable(ConnectSocialsPage);
  await settle(sandbox);
  await press('UNBIND Telegram');
  // With the list unreadable, the row can change only through what the disconnecting itself told
  // the app.
  await sandbox.fail('GET social/platforms', { status: 500, times: 2 });
  await act(async () => device.alerts.press('Disconnect'));
  expect(await screen.findByRole('button', { name: 'CONNECT Telegram' })).toBeOnTheScreen();
  // Looks again once all requests are done, so that no late result brings the old row back.
  await settle(sandbox);
  expect(screen.getByRole('button', { name: 'CONNECT Telegram' })).toBeOnTheScreen();
});

// In both cases the account is gone although the app got no plain success, so the member sees the
// usual message.
it.each([
  ['only the answer was lost', () => sandbox.lose(DISCONNECT)],
  [
    'another phone was first',
    async () => {
      await sandbox.actAs('ava', 'DELETE', '/api/social/connect-platform/telegram');
      await sandbox.fail(DISCONNECT, { status: 404 });
    },
  ],
])('takes an account as disconnected when %s', async (_, spoil) => {
  await signInAs(sandbox);
  await renderCoverable(ConnectSocialsPage);
  await settle(sandbox);
  await press('UNBIND Telegram');
  await spoil();
  await act(async () => device.alerts.press('Disconnect'));
  expect(await screen.findByRole('button', { name: 'CONNECT Telegram' })).toBeOnTheScreen();
  expect(device.toasts).toEqual(['Telegram disconnected.']);
});

it('disconnects no account that another phone has connected in place of the one on show', async () => {
  await signInAs(sandbox);
  await renderCoverable(ConnectSocialsPage);
  await settle(sandbox);
  await press('UNBIND Telegram');
  const newer = { platform: 'telegram', connected: true, handle: '@ava.shop' };
  // Every later read shows the newer account, whichever of them the page relies on.
  await sandbox.answer('GET social/platforms', { data: [newer] }, { times: Infinity });
  await act(async () => device.alerts.press('Disconnect'));
  expect(await screen.findByText('@ava.shop')).toBeOnTheScreen();
  expect(device.toasts).toEqual(['Telegram is connected to @ava.shop now.']);
  // The request names only the platform, not the account, so sending it would have removed the
  // newer one.
  expect(await sandbox.requests(DISCONNECT)).toEqual([]);
});
