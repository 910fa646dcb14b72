/*
 * Checks when the composer takes the keyboard for a message that is being answered.
 */
import { act, render } from '@testing-library/react-native';
import { TextInput } from 'react-native';

import { readChatMessage } from '@/chat/core/ChatMessage';
import { createRoom } from '@/chat/room/createRoom';
import { onScreen } from '@/testing/onScreen';

import { Composer } from './Composer';

it('opens the keyboard once for an answer, and not again when the message is deleted meanwhile', async () => {
  jest.useFakeTimers();
  const room = createRoom('505', '1', false);
  await render(<Composer room={room} refusals={{}} />, { wrapper: onScreen });
  // Both passes use id 1, the second as a deleted message in a new object. Composer watches the
  // id, so the new object must not focus again.
  for (const deleteType of [undefined, 'all']) {
    const message = readChatMessage({ id: 1, content: 'At two', deleteType })!;
    await act(async () => room.draft.subject.set({ mode: 'reply', message }));
    await act(async () => jest.runOnlyPendingTimers());
    // The count runs across both passes, so it has to stay at 1.
    expect(TextInput.prototype.focus).toHaveBeenCalledTimes(1);
  }
  jest.useRealTimers();
});
