/*
 * Drives the chat hook, alone or with the composer, against a sandbox whose requests can be held,
 * dropped or left without an answer. What matters is how an unclear send is settled: the hook
 * reads the group and looks for the member's own message by its time, and if that read fails too,
 * the draft is remembered for the next try. A fault has to be set up before the action that it
 * should hit, and `restore` ends those that were set to last.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { createHiddenGroup } from '@/news/groups/store/hiddenGroups';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { useComposing } from './useComposing';
import { useGroupChat } from './useGroupChat';

const sandbox = setUpSandbox();

async function openChat() {
  await signInAs(sandbox);
  const { groupPublicId } = await createHiddenGroup('Pier');
  const { result } = await renderHook(() => useGroupChat(groupPublicId, () => undefined), {
    wrapper: onScreen,
  });
  await waitFor(() => expect(result.current.status).toBe('ready'));
  /** Answers whether it counts as sent. */
  const say = (text: string) =>
    act(() =>
      result.current.send({ k: 'text', text }).then(
        () => true,
        () => false,
      ),
    );
  return { chat: result, say };
}

async function openComposer() {
  await signInAs(sandbox);
  const { groupPublicId } = await createHiddenGroup('Pier');
  const { result } = await renderHook(
    () => {
      // Both hooks run in one component, so the composer sends through the very chat whose
      // messages the test looks at.
      const chat = useGroupChat(groupPublicId, () => undefined);
      return { chat, composing: useComposing(groupPublicId, chat) };
    },
    { wrapper: onScreen },
  );
  await waitFor(() => expect(result.current.chat.status).toBe('ready'));
  return result;
}

it('keeps a reaction that is tapped again before it shows', async () => {
  const { chat, say } = await openChat();
  await say('one');
  await waitFor(() => expect(chat.current.fold.visible).toHaveLength(1));
  const { id } = chat.current.fold.visible[0]!;
  const react = () => act(async () => chat.current.mark({ k: 'react', t: id, e: '👍' }));
  const standing = () => chat.current.fold.reactions.get(id)?.get('👍');

  // Holding the request keeps the first reaction under way, so that the second tap falls before it
  // shows.
  const release = await sandbox.hold('POST corvnews/groups/:id/messages');
  await react();
  await react();
  await release();
  await waitFor(() => expect(standing()).toBe(1));
  // One request is the message 'one', the other the single reaction. Had both taps gone out, the
  // second would have taken the first back.
  expect(await sandbox.requests('POST corvnews/groups/:id/messages')).toHaveLength(2);

  // The first reaction shows by now, so this tap does go out and takes it back. The count is then
  // gone, not 0.
  await react();
  await waitFor(() => expect(standing()).toBeUndefined());
});

it('takes a message for sent that arrived without an answer, and no other', async () => {
  const { chat, say } = await openChat();
  // `lose` lets the message in but not its answer. The read that follows finds it, so `send`
  // resolves.
  await sandbox.lose('POST corvnews/groups/:id/messages');
  await say('one');
  // `drop` keeps the message out. The read works but finds nothing from that moment, so 'two'
  // fails and 'one' is not mistaken for it.
  await sandbox.drop('POST corvnews/groups/:id/messages');
  expect(await say('two')).toBe(false);
  expect(chat.current.fold.visible.map(({ text }) => text)).toEqual(['one']);
});

it('sends what arrived unseen only once, but the same again later', async () => {
  const { chat, say } = await openChat();
  const shown = () => chat.current.fold.visible.map(({ text }) => text);
  await sandbox.lose('POST corvnews/groups/:id/messages');
  // With the reads failing as well, nobody can tell whether the message arrived. The send fails,
  // and its words and time stay remembered.
  await sandbox.drop('GET corvnews/groups/:id/messages', { times: Infinity });
  expect(await say('Coming')).toBe(false);
  await sandbox.restore();
  // The same words lead to a look for the remembered time. The first message is found, so nothing
  // goes out and the memory is cleared.
  await say('Coming');
  await waitFor(() => expect(shown()).toEqual(['Coming']));
  // Nothing is remembered any more, so the same words are a new message.
  await say('Coming');
  await waitFor(() => expect(shown()).toEqual(['Coming', 'Coming']));
});

it('says that a photo may have arrived, and sends it only once when it is picked again', async () => {
  const result = await openComposer();
  async function attach(name: string) {
    device.pickers.choose(name);
    await act(async () => result.current.composing.attach());
    await waitFor(() => expect(result.current.composing.busy).toBe(false));
    await settle(sandbox);
  }
  const sent = () => sandbox.requests('POST corvnews/groups/:id/messages');

  await sandbox.lose('POST corvnews/groups/:id/messages');
  await sandbox.drop('GET corvnews/groups/:id/messages', { times: Infinity });
  await attach('pier.jpg');
  expect(device.alerts.open).toMatchObject([{ message: expect.stringMatching('may have gone through') }]);
  // The photo counts as the same although each try gives it another name, key and place. The check
  // for the first try fails while reads are dropped, and that ends the send before anything is
  // posted.
  await attach('pier.jpg');
  expect(await sent()).toHaveLength(1);

  await sandbox.restore();
  // Now the read succeeds and finds the first try, so the count stays at 1.
  await attach('pier.jpg');
  expect(await sent()).toHaveLength(1);
  await attach('boats.jpg');
  expect(await sent()).toHaveLength(2);
});

it('counts a vote although the line dropped, unless the member has changed their mind since', async () => {
  await signInAs(sandbox);
  const { groupPublicId } = await createHiddenGroup('Pier');
  const { result } = await renderHook(() => useGroupChat(groupPublicId, () => undefined), {
    wrapper: onScreen,
  });
  await waitFor(() => expect(result.current.status).toBe('ready'));
  await act(() => result.current.send({ k: 'poll', poll: { q: 'When?', o: ['Six', 'Seven'] } }));
  await waitFor(() => expect(result.current.fold.visible).toHaveLength(1));
  const t = result.current.fold.visible[0]!.id;
  // The dropped vote is sent again without the member doing anything, which makes two requests for
  // one vote.
  await sandbox.drop('POST corvnews/groups/:id/messages');
  await act(async () => result.current.mark({ k: 'vote', t, i: 1 }));
  await waitFor(() => expect(result.current.fold.votes.get(t)).toEqual({ counts: [0, 1], mine: 1 }));

  await sandbox.drop('POST corvnews/groups/:id/messages');
  const release = await sandbox.hold('GET corvnews/groups/:id/messages');
  await act(async () => result.current.mark({ k: 'vote', t, i: 1 }));
  // The four are the poll, the first vote, its repeat and this dropped vote. The held read keeps
  // the last one from being settled before the member votes again.
  await waitFor(async () =>
    expect(await sandbox.requests('POST corvnews/groups/:id/messages')).toHaveLength(4),
  );
  // This newer vote must stop the repeat of the older one. As the last vote counts, a late repeat
  // would bring back [0, 1].
  await act(async () => result.current.mark({ k: 'vote', t, i: 0 }));
  await act(() => release());
  await settle(sandbox);
  expect(result.current.fold.votes.get(t)).toEqual({ counts: [1, 0], mine: 0 });
});

it('sends the same words as a new message once the member has cleared the one that came back', async () => {
  const result = await openComposer();
  const shown = () => result.current.chat.fold.visible.map(({ text }) => text);
  const write = (text: string) => act(async () => result.current.composing.setText(text));
  const send = () => act(async () => result.current.composing.sendText());

  await sandbox.lose('POST corvnews/groups/:id/messages');
  await sandbox.drop('GET corvnews/groups/:id/messages', { times: Infinity });
  await write('Yes');
  await send();
  await waitFor(() => expect(result.current.composing.text).toBe('Yes'));
  await sandbox.restore();
  await act(() => result.current.chat.reload());
  expect(shown()).toEqual(['Yes']);

  // Emptying the field while nothing is being sent forgets the unanswered message. Without that,
  // the next 'Yes' would be matched with the first, found in the group and not sent, leaving one
  // message instead of two.
  await write('');
  await write('Yes');
  await send();
  await waitFor(() => expect(shown()).toEqual(['Yes', 'Yes']));
});
