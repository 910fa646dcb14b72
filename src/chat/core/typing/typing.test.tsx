/*
 * Covers both directions of the typing signal, as well as its sound and its label. The emitter
 * runs on fake timers with a spy on the socket, while the list of typers is tested through a
 * sandbox server with a real connection. Each test leaves the socket disconnected and the timers
 * real for the next.
 */
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { SocketUtil } from '@/core/socket/SocketUtil';
import { getStrings } from '@/i18n/useStrings';
import { startRecording } from '@/platform/audio/startRecording';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useTypers } from './typers';
import { TypingBubble } from './TypingBubble';
import { TypingSound } from './TypingSound';
import { useTypingEmitter } from './useTypingEmitter';

const sandbox = setUpSandbox();

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  SocketUtil.disconnect();
});

test('ten seconds of typing send four signals, and one stop five seconds later', async () => {
  jest.useFakeTimers();
  const emit = jest.spyOn(SocketUtil, 'emit');
  const { result } = await renderHook(() => useTypingEmitter('7', true));
  // Signals go out at 0, 3, 6 and 9 seconds. The fake clock also moves `Date.now`, by which the
  // emitter measures that interval.
  for (let second = 0; second < 10; second++) {
    result.current.onText('a');
    jest.advanceTimersByTime(1000);
  }
  // The last keystroke came at 9 seconds, so its five idle seconds end at 14, exactly here.
  jest.advanceTimersByTime(4000);
  // The idle timer has already sent the stop, so clearing the text must not send a second one.
  result.current.onText('');
  expect(emit.mock.calls.map(([, signal]) => signal?.typing)).toEqual([true, true, true, true, false]);
});

test('a typer shows until their message comes, and one’s own echo never does', async () => {
  await signInAs(sandbox, 'ava');
  await SocketUtil.connect();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
  const { result } = await renderHook(() => useTypers('501', '1'));

  await act(async () => {
    // User 1 is the member's own echo, and user 2 signals twice but must be listed once. The
    // payload has no `typing` field, which counts as typing.
    for (const userId of [1, 2, 2])
      await sandbox.emit('CHAT_TYPING', { data: { conversationId: 501, userId } }, 'ava');
  });
  await waitFor(() => expect(result.current).toEqual([{ userId: '2' }]));
  // No stop signal is sent here: the message itself has to clear its sender.
  await act(async () => {
    await sandbox.actAs('liam', 'POST', '/api/conversation/501/message', { content: 'Hi' });
  });
  await waitFor(() => expect(result.current).toEqual([]));
});

test('somebody who types is heard, but not in a voice message that is being recorded', async () => {
  const recording = await startRecording();
  const { rerender } = await render(<TypingSound playKey={1} />);
  expect(device.players.audio).toEqual([]);
  await recording.stop();
  // The sound is tied to the key alone, so the end of the recording plays nothing until a new key
  // arrives.
  await rerender(<TypingSound playKey={2} />);
  expect(device.players.audio).toHaveLength(1);
});

// One missing name makes the whole label generic, as does a chat that is not a group.
test.each([
  [['ann'], true, 'ann is typing…'],
  [['ann', 'bo'], true, 'ann and bo are typing…'],
  [['ann', 'bo', 'cy', 'di'], true, 'ann and 3 others are typing…'],
  [['ann', undefined], true, 'typing…'],
  [['ann'], false, 'typing…'],
])('%j, in a group: %p, are announced as %p', async (names, isGroup, label) => {
  const typers = names.map((username, index) => ({ userId: String(index), username }));
  await render(
    <TypingBubble
      typers={typers}
      isGroup={isGroup}
      strings={getStrings()}
      theme={{ bg: '#000', mute: '#888', theirsBorder: '#444' }}
    />,
  );
  expect(screen.getByLabelText(label)).toBeTruthy();
});
