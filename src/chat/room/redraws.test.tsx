/*
 * Guards how much of a room is drawn again, by counting how often the bubbles' texts are read
 * through a spy on `usePack`. The room is opened first, then the count is cleared before the
 * keystroke and read again after the message.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import * as packs from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { noteCount } from '@/testing/noteCount';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();
/** The bubble and its footer each read the bubbles' texts whenever they draw. */
const READS_PER_BUBBLE = 2;

it('redraws no bubble for a keystroke, and at most two for an incoming message', async () => {
  const usePack = jest.spyOn(packs, 'usePack');
  // Eighty reads of the bubbles' texts make forty drawn bubbles. Reads of other packs are left
  // out.
  const drawnBubbles = () =>
    usePack.mock.calls.filter(([pack]) => pack === bubbleStrings).length / READS_PER_BUBBLE;
  await renderApp(sandbox);
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 511 }));
  await screen.findByText(/\(p\. 100\)/);
  await waitFor(async () => expect(await sandbox.requests('POST conversation/:id/seen')).not.toEqual([]));
  // Proves that the spy counts at all; without it, the zero below would also pass if nothing were
  // ever recorded.
  expect(drawnBubbles()).toBeGreaterThan(2);

  usePack.mockClear();
  await fireEvent.changeText(screen.getByPlaceholderText('Message'), 'H');
  noteCount('bubbles for a keystroke', drawnBubbles());
  expect(drawnBubbles()).toBe(0);

  const message = {
    id: 1,
    conversationId: 511,
    senderId: 2,
    content: 'Just in',
    createdAt: new Date().toISOString(),
  };
  // The count was not cleared after the keystroke, which is fine as it was zero.
  void sandbox.emit('CHAT_MESSAGE', { data: { message } });
  await screen.findByText('Just in');
  noteCount('bubbles for a message', drawnBubbles());
  expect(drawnBubbles()).toBeLessThanOrEqual(2);
});
