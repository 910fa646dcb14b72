/*
 * Checks that one forward to a private room ends in a single "Forwarded" toast and the same stored
 * count, whether the server's answer is lost or the request is held back for a while. Each test
 * signs in and sets up its fault before forwarding, because the fault must be in place when the
 * request goes out.
 */
import { delay } from 'es-toolkit';

import { device } from '@/testing/device';
import { inHaste } from '@/testing/inHaste';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { forwardMessage } from './forwardApi';

const sandbox = setUpSandbox();

const SEND = 'POST conversation/:id/message';
const content = 'Save me two mugs, please!';

async function forward() {
  const message = { id: '9024', conversationId: '503', senderId: '1', createdAt: '', content };
  await forwardMessage(message, [{ key: 'r502', roomId: '502', name: '@maya', kind: 'PRIVATE' }]);
}

async function expectOneForwarded() {
  expect(device.toasts).toEqual(['Forwarded']);
  expect(await sandbox.countRecords(content)).toBe(2);
}

it('forwards once, and calls it forwarded, when only the answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.lose(SEND);
  await forward();
  await expectOneForwarded();
});

it('forwards once where a slow server comes to it after the time-out, and is done soon after that', async () => {
  await signInAs(sandbox, 'ava');
  const release = await sandbox.hold(SEND);
  await inHaste(async () => {
    // Not awaited yet: waiting here would keep `release` from being called until the forward had
    // settled.
    const forwarding = forward();
    await delay(1500);
    await release();
    await forwarding;
  });
  await expectOneForwarded();
}, 10_000);
