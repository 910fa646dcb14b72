/*
 * Checks that unpinning from an outdated screen does not pin the message again. The order carries
 * the test: the list settles first, then the other member unpins, and the tap follows without
 * settling in between, while the bubble still offers Unpin.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { requirePinned } from '@/chat/room/history/historyApi';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { PinnedMessage } from './PinnedMessage';

const sandbox = setUpSandbox();

it('leaves a message unpinned that the other side has unpinned already', async () => {
  await signInAs(sandbox);
  const [pinned] = await requirePinned('501');
  await render(<PinnedMessage />, { wrapper: onScreenWith({ idRoom: '501' }) });
  await settle(sandbox);
  await sandbox.actAs('liam', 'PUT', `/api/conversation/501/message/${pinned?.id}/pin`);
  await fireEvent(screen.getByText(/weekend-plan/), 'accessibilityAction', {
    nativeEvent: { actionName: 'Unpin' },
  });
  await settle(sandbox);
  // Had the tap pinned the message once more, it would be in this list.
  expect(await requirePinned('501')).toEqual([]);
});
