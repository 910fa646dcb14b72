/*
 * Checks that the mark set by a jump is cleared by the marked row itself, and so lasts until that
 * row is drawn.
 */
import { act, render, screen } from '@testing-library/react-native';

import { jumpTo } from '@/chat/room/actions/messageActions';
import { createRoom } from '@/chat/room/createRoom';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { MessageList } from './MessageList';

const sandbox = setUpSandbox();

it('keeps the mark on a message far up until the list has got there', async () => {
  await signInAs(sandbox, 'ava');
  const room = createRoom('511', '1', true);
  await room.history.refreshLatest();
  await render(<MessageList room={room} />, { wrapper: onScreen });
  const { messages } = room.history.state.get();
  // Messages run from newest to oldest, so the first and the last are the two ends.
  const [newest, oldest] = [messages[0]!, messages.at(-1)!];
  expect(screen.queryByText(oldest.content)).toBeNull();

  jest.useFakeTimers();
  const markAfter = async (id: string) => {
    await act(async () => jumpTo(room, id));
    await act(async () => jest.advanceTimersByTime(5000));
    return room.highlightedId.get();
  };
  // 5000 ms is well over the 1600 ms that a drawn row leaves its mark, so a mark still standing
  // means that no row started the timer.
  expect(await markAfter(oldest.id)).toBe(oldest.id);
  expect(await markAfter(newest.id)).toBeNull();
  jest.useRealTimers();
});
