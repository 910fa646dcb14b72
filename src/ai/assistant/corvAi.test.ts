/*
 * Checks the assistant's requests, its buttons, the stored chat and the question kept for sending
 * again, against a sandbox that answers, fails or holds back the chat request. The chat store
 * lives in a module and outlasts a test, so the setup before each test clears the chat both in
 * storage and in memory. The later tests change the account while a question is typed or under
 * way, and look at what the next member and the returning one find.
 */
import { waitFor } from '@testing-library/react-native';

import { endSession } from '@/core/session/endSession';
import { evict } from '@/core/session/evict';
import { notifyAccountChange } from '@/lib/accountChange';
import { storage } from '@/platform/storage';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { CorvAi, corvAiError } from './CorvAi';
import { canOpenCorvAiAction } from './corvAiActions';
import { askCorvAi, corvAiChat, corvAiQuestion, loadCorvAiChat, startNewCorvAiChat } from './corvAiChat';
import { addToCorvAiHistory, loadCorvAiHistory } from './corvAiHistory';
import type { CorvAiMessage } from './CorvAiMessage';
import { corvAiStrings } from './corvAiStrings';

const sandbox = setUpSandbox();
const CHAT = 'POST corvai/chat';
/**
 * Where ava's chat is stored, so that a test can empty or spoil the record without going through
 * the history module.
 */
const KEY = '@cvrq_corvai_history/1';

/**
 * The content doubles as the id, so a test can name a question, such as 'm0', as the one that an
 * answer belongs to.
 */
const said = (content: string, more: Partial<CorvAiMessage> = {}): CorvAiMessage => ({
  id: content,
  role: 'user',
  content,
  ...more,
});

beforeEach(async () => {
  await signInAs(sandbox, 'ava');
  await storage.removeItem(KEY);
  corvAiChat.set({ messages: [], isLoaded: false, isBusy: false });
});

it('sends the last twelve messages without the failures, and keeps only actions with an id', async () => {
  // m7 and m15 are failures. Without them the last twelve are m6, m8 to m14 and m16 to m19;
  // cutting to twelve before dropping the failures would leave eleven.
  const history = Array.from({ length: 20 }, (_, index) =>
    said(`m${index}`, index % 8 === 7 ? { role: 'assistant', error: true } : {}),
  );
  await sandbox.answer(CHAT, {
    data: { reply: 'Yes', actions: [{ id: 'cart', label: 'Cart' }, { label: 'x' }, null] },
  });

  expect(await CorvAi.ask(history, 'cn')).toMatchObject({
    reply: 'Yes',
    actions: [{ id: 'cart', label: 'Cart' }],
  });
  const body = (await sandbox.requests(CHAT))[0]?.body;
  expect(body).toMatchObject({ lang: 'cn', features: { wallet: true } });
  const { messages } = body as { messages: object[] };
  expect(messages).toHaveLength(12);
  // An exact match: the id of the message is not sent along.
  expect(messages.at(-1)).toEqual({ role: 'user', content: 'm19' });
  expect(messages).not.toContainEqual(expect.objectContaining({ content: 'm15' }));
});

it('words a failure by the code that it contains', () => {
  const strings = corvAiStrings.in('en');
  // The code sits in the middle of the message, so comparing the whole text would miss it.
  expect(corvAiError(new Error('429: CORVAI_LIMIT (today)'), strings)).toBe(strings.caiErr_CORVAI_LIMIT);
  expect(corvAiError(new Error('Network Error'), strings)).toBe('Something went wrong, try again.');
});

it('refuses actions that are unknown or switched off', () => {
  // 'constructor' is inherited by plain objects and would pass a lookup that did not ask for own
  // keys. 'wallet' passes, so the build switch is on here and 'gift_cards' is refused by its own
  // flag.
  const ids = ['settings', 'Settings', 'constructor', 'gift_cards', 'ai_video', 'my_orders', 'wallet'];
  expect(ids.filter(canOpenCorvAiAction)).toEqual(['settings', 'wallet']);
});

it('keeps a chat over a restart, its failures too, until "New chat"', async () => {
  await loadCorvAiChat();
  await sandbox.fail(CHAT, { status: 429, code: 'CORVAI_LIMIT' });
  await askCorvAi(`  ${'a'.repeat(1200)} `);
  // The 1200 letters were trimmed and cut to 1000 before sending, and the failure puts that cut
  // text back as the question.
  expect(corvAiQuestion.get()).toHaveLength(1000);
  await askCorvAi('Where do I change my password?');

  const { messages } = corvAiChat.get();
  expect(messages.map(({ role, error }) => (error ? 'error' : role))).toEqual([
    'user',
    'error',
    'user',
    'assistant',
  ]);
  expect(messages[0]?.content).toHaveLength(1000);
  expect(messages[1]?.actions).toEqual([{ id: 'report_problem', label: 'Report a problem' }]);
  // A message without actions is read back with an empty list. The message is spread last, so
  // actions of its own stay.
  expect(await loadCorvAiHistory()).toEqual(messages.map((message) => ({ actions: [], ...message })));

  startNewCorvAiChat();
  expect(await loadCorvAiHistory()).toEqual([]);

  // The one action is unknown and gets filtered out. A blank reply with no button left counts as a
  // failure.
  await sandbox.answer(CHAT, { data: { reply: ' ', actions: [{ id: 'unknown', label: 'x' }] } });
  await askCorvAi('Hello?');
  expect(corvAiChat.get().messages.at(-1)).toMatchObject({
    error: true,
    content: 'Something went wrong, try again.',
  });
});

it('stores thirty messages, and no answer whose question was cleared', async () => {
  for (let index = 0; index < 31; index++) await addToCorvAiHistory(said(`m${index}`));
  // m30 pushed m0 out, so this answer finds no question and is dropped.
  await addToCorvAiHistory(said('late', { role: 'assistant' }), 'm0');
  const stored = await loadCorvAiHistory();
  expect([stored.length, stored[0]?.content, stored.at(-1)?.content]).toEqual([30, 'm1', 'm30']);
  await storage.setItem(KEY, '{"not":"a list"}');
  expect(await loadCorvAiHistory()).toEqual([]);
});

it('leaves nothing of the chat to the next account, and all of it to the same', async () => {
  await askCorvAi('How do I invite friends?');
  notifyAccountChange();
  await signInAs(sandbox, 'liam');
  expect(corvAiChat.get().messages).toEqual([]);
  expect(await loadCorvAiHistory()).toEqual([]);

  notifyAccountChange();
  await signInAs(sandbox, 'ava');
  expect(await loadCorvAiHistory()).toHaveLength(2);
});

it('gives a question back that the account was switched on', async () => {
  await loadCorvAiChat();
  const release = await sandbox.hold(CHAT);
  void askCorvAi('Where is my parcel?');
  // The request has to be out before the account changes, or the switch would not catch it
  // halfway.
  await waitFor(async () => expect(await sandbox.requests(CHAT)).toHaveLength(1));
  notifyAccountChange();
  await signInAs(sandbox, 'ava');
  await release();
  // The held answer was dropped because of the switch. Loading finds a question at the end of the
  // stored chat, adds a failure to it and so gives the question back.
  await loadCorvAiChat();
  expect(corvAiQuestion.get()).toBe('Where is my parcel?');
  expect(corvAiChat.get()).toMatchObject({ isBusy: false, messages: [{ role: 'user' }, { error: true }] });
});

it('gives a question back to the member alone whose session expired while they wrote it', async () => {
  corvAiQuestion.set('Where is');
  await evict('stale_session');
  await signInAs(sandbox, 'liam');
  expect(corvAiQuestion.get()).toBe('');
  await signInAs(sandbox, 'ava');
  expect(corvAiQuestion.get()).toBe('Where is');
});

it('hands no question to whoever signs in next, when it fails after a sign-out', async () => {
  await loadCorvAiChat();
  const fail = await sandbox.stall(CHAT);
  const asking = askCorvAi('Where is my parcel?');
  await waitFor(async () => expect(await sandbox.requests(CHAT)).toHaveLength(1));
  await endSession('signed out');
  await fail();
  // Waits until the failure has been handled, or the check below could pass before anything had a
  // chance to go wrong.
  await asking;
  expect([corvAiQuestion.get(), corvAiChat.get().messages]).toEqual(['', []]);
});
