import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { forwardMessage } from './forwardApi';

const sandbox = setUpSandbox();

it('forwards once, and calls it forwarded, when only the answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.lose('POST conversation/:id/message');
  const content = 'Save me two mugs, please!';
  const message = { id: '9024', conversationId: '503', senderId: '1', createdAt: '', content };
  await forwardMessage(message, [{ key: 'r502', roomId: '502', name: '@maya', kind: 'PRIVATE' }]);
  expect(device.toasts).toEqual(['Forwarded']);
  expect(await sandbox.countRecords(content)).toBe(2);
});
