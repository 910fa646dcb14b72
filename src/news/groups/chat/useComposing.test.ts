/*
 * Runs the composer hook against a `send` that each test supplies, so the test decides when and
 * how a message ends. `compose` signs in, creates a group and mounts the hook. The tests read the
 * latest render through `now`, leave through `unmount` and come back through `open`, which mounts
 * the hook again for the same group. What is found after coming back must therefore have been kept
 * outside the component.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { createHiddenGroup } from '@/news/groups/store/hiddenGroups';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useComposing } from './useComposing';
import type { GroupChat } from './useGroupChat';

const sandbox = setUpSandbox();

async function compose(send: GroupChat['send']) {
  await signInAs(sandbox);
  const { groupPublicId } = await createHiddenGroup('Pier');
  // The hook takes nothing but `send` from the chat, so the cast is enough; anything else it came
  // to use would be undefined here.
  const chat = { send } as GroupChat;
  const open = () => renderHook(() => useComposing(groupPublicId, chat), { wrapper: withStore });
  const { result, unmount } = await open();
  return { now: () => result.current, unmount, open };
}

it('puts a text that failed before what was typed meanwhile', async () => {
  const sending = Promise.withResolvers<void>();
  const composing = await compose(() => sending.promise);
  await act(async () => composing.now().setText('one'));
  await act(async () => composing.now().sendText());
  await act(async () => composing.now().setText('two'));
  // 'two' is in the field by now, so 'one' goes in front of it with a line break. Into an empty
  // field it would come back alone.
  await act(async () => sending.reject(new Error('offline')));
  expect(composing.now().text).toBe('one\ntwo');
});

it('gives back a text that failed after the member had left the chat', async () => {
  const sending = Promise.withResolvers<void>();
  const composing = await compose(() => sending.promise);
  await act(async () => composing.now().setText('one'));
  await act(async () => composing.now().sendText());
  await act(async () => composing.unmount());
  await act(async () => sending.reject(new Error('offline')));
  expect((await composing.open()).result.current.text).toBe('one');
});

it('keeps what is typed by a member who came back before the last message had arrived', async () => {
  const sending = Promise.withResolvers<void>();
  const composing = await compose(() => sending.promise);
  await act(async () => composing.now().setText('one'));
  await act(async () => composing.now().sendText());
  await act(async () => composing.unmount());
  const { result } = await composing.open();
  await act(async () => result.current.setText('two'));
  // `sendText` emptied the field before sending, so a late success has nothing left to clear and
  // must leave 'two' alone.
  await act(async () => sending.resolve());
  expect([result.current.text, result.current.busy]).toEqual(['two', false]);
});

it('keeps what is half-written for a member who looks elsewhere', async () => {
  const composing = await compose(jest.fn());
  await act(async () => composing.now().setText('one'));
  await act(async () => composing.unmount());
  expect((await composing.open()).result.current.text).toBe('one');
});

it('leaves no copy of a photo that was sent', async () => {
  const send = jest.fn(async () => undefined);
  const composing = await compose(send);
  device.pickers.choose('pier.jpg');
  await act(async () => composing.now().attach());
  await waitFor(() => expect(send).toHaveBeenCalledWith(expect.objectContaining({ k: 'media' })));
  await waitFor(() => expect(device.files.uris()).toEqual([]));
});
