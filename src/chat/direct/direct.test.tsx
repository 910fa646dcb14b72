import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { noop, omit, range } from 'es-toolkit';

import { ChatTab, COLLECTION, MessageType } from '@/chat/core/chatKinds';
import { createArchiveItem } from '@/chat/documents/chatMarks';
import { ZIBBO } from '@/chat/documents/chatPaths';
import { checkZibboConversationExisted, sendZibboDirectMessage } from '@/chat/documents/conversations';
import { editZibboMessageDMs } from '@/chat/documents/messageChanges';
import { readStoredMessage, senderOf } from '@/chat/documents/messageDocs';
import { setAppConfig } from '@/config/appConfigStore';
import { DEFAULT_FEATURES } from '@/config/features';
import { noteServerTime } from '@/core/http/serverClock';
import { Link } from '@/core/links/shareLinks';
import { DAY_MS, HOUR_MS } from '@/lib/durations';
import { useStore } from '@/lib/useStore';
import * as navigation from '@/navigation/navigate';
import { subscribePendingLink } from '@/navigation/pendingLinks';
import { documents } from '@/platform/documents';
import { fileStore } from '@/platform/fileStore';
import { pickers } from '@/platform/pickers';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { BubbleFrame } from './bubbles/BubbleFrame';
import { captionOf, deletionOfStored } from './bubbles/bubbleRules';
import { openMessageLink } from './bubbles/openMessageLink';
import { useDirectChatsZibbo, useGroupChats, useUnreadShopChats } from './list/chatLists';
import { useArchiveChats } from './list/useArchiveChats';
import { useEntryActions } from './list/useEntryActions';
import { NEWEST, useDeletedZibboDMs } from './messages/messageQueries';
import { draftFor, type Outgoing } from './room/createDraft';
import { DocumentRoom } from './room/DocumentRoom';
import { DraftComposer } from './room/DraftComposer';
import { documentTypeOf } from './room/pickAttachment';
import { sendGroupMessage, sendShopMessage } from './room/storedMessages';

const sandbox = setUpSandbox();

// The first three rows are settled by the ending of the name, in capitals or not; the last has no
// ending and is settled by its MIME type.
test.each([
  ['', 'Offer.PDF', 'PDF'],
  ['', 'offer.docx', 'DOC'],
  ['', 'scan.heic', 'Image'],
  ['application/msword', 'offer', 'DOC'],
])('a document of type "%s" named %s is sent as %s', (mimeType, name, type) => {
  expect(documentTypeOf({ mimeType, name })).toBe(type);
});

// The columns after the marks are isDeleted and isUserDelete. Member 1 counts as the one who
// deleted when they sent a message deleted for all (row one) or hid another's message (row three).
// In row two member 2 deleted it for all, and in row four member 2 hid it just for themselves, so
// member 1 still sees it.
test.each([
  [{ senderId: '1', isDeleteAll: true, deletedIds: [] }, true, true],
  [{ senderId: '2', isDeleteAll: true, deletedIds: [] }, true, false],
  [{ senderId: '2', isDeleteAll: false, deletedIds: ['1'] }, true, true],
  [{ senderId: '1', isDeleteAll: false, deletedIds: ['2'] }, false, false],
])('member 1 reads the marks %j', (marks, isDeleted, isUserDelete) => {
  expect(deletionOfStored(marks, '1')).toEqual({ isDeleted, isUserDelete });
});

test('links of ours open in the app, and a lookalike on the web', async () => {
  const inApp: unknown[] = [];
  subscribePendingLink((link) => inApp.push(link));
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  // Begins with the base link, but goes on with a dot where a shared post's address needs a slash,
  // so a check of the bare base link would take it for one of ours.
  const lookalike = `${Link.BaseLink}.evil.example/getPost=7`;
  // The query after the id must not end up in it: the screen is expected to get '7'.
  const ours = ['getPost=7?lang=en', 'join/photo-walk'].map((path) => `${Link.BaseLink}/${path}`);
  // The intent address belongs to none of the three expected outcomes, so it must open nothing.
  for (const url of ['intent://scan', lookalike, ...ours]) openMessageLink(url);
  expect(opened.mock.calls).toEqual([['Comments', { item: { id: '7' } }]]);
  expect(inApp).toEqual([{ type: 'join', code: 'photo-walk' }]);
  // The web address opens asynchronously, so this has to be waited for. The exact list also shows
  // that the links of ours did not go to the web.
  await waitFor(() => expect(device.links.opened).toEqual([lookalike]));
});

test('the stock text is hidden only beside an attachment', () => {
  expect(captionOf('I uploaded an attachment', true)).toBe('');
  expect(captionOf('I uploaded an attachment', false)).toBe('I uploaded an attachment');
});

test('a message is dated once its day is over, also in a chat that has stood open', async () => {
  // Month 0 is January, and the parts are local time, so the bubble reads 16:24 in whatever zone
  // the test runs.
  const createdAt = new Date(2026, 0, 5, 16, 24);
  // The clock starts at the moment of sending, so the first check falls on the message's own day.
  jest.useFakeTimers({ now: createdAt });
  await render(
    <BubbleFrame
      id="m"
      isMe
      hasText
      isDeleted={false}
      isUserDelete={false}
      createdAt={createdAt}
      onDelete={noop}
    >
      {null}
    </BubbleFrame>,
    { wrapper: onScreen },
  );
  expect(screen.getByText('16:24')).toBeOnTheScreen();
  // The test does not render again: the bubble must notice the new day by itself, through
  // useToday.
  await act(async () => jest.advanceTimersByTime(DAY_MS));
  jest.useRealTimers();
  expect(screen.getByText('16:24 05/01/2026')).toBeOnTheScreen();
});

test('a message that is being written outlasts an edit, and a failed edit comes back without getting in its way', async () => {
  await signInAs(sandbox, 'ava');
  const draft = draftFor('zibbo/5');
  const message = readStoredMessage({ id: 'm', data: { message: 'Old' } });
  // Stands for both ways out, so an edit and a message fail alike.
  const refuse = () => Promise.reject(new Error('offline'));
  draft.type('A long offer');
  draft.startEditing(message);
  draft.type('New');
  // While an edit is open, typing and submitting concern the edit. It fails here with nothing
  // written since, so it returns to the composer, and the message begun before it is untouched.
  await draft.submit({ send: refuse, edit: refuse });
  expect([draft.text.get(), draft.edit.get()]).toEqual(['A long offer', { message, text: 'New' }]);

  // Not awaited yet: the edit has left the composer and is on its way, so what is typed next
  // belongs to the message again.
  const saving = draft.submit({ send: refuse, edit: refuse });
  draft.type('A longer');
  await saving;
  draft.type('A longer offer');
  // This time the member was writing when the edit failed, so it is not put back over their text.
  expect([draft.text.get(), draft.edit.get()]).toEqual(['A longer offer', null]);
  // The failed text is not lost, though: opening the same message for editing brings it up instead
  // of 'Old'.
  draft.startEditing(message);
  expect(draft.edit.get()?.text).toBe('New');
});

test('a message that fails after a switch of the account waits for its writer, and not for the next member', async () => {
  await signInAs(sandbox, 'ava');
  // Keeps the sending open until the test rejects it, which happens after the account has changed.
  const { promise: sending, reject } = Promise.withResolvers<void>();
  const draft = draftFor('zibbo/4');
  draft.type('Only for Maya');
  const sent = draft.submit({ send: () => sending, edit: () => sending });
  await signInAs(sandbox, 'sofia');
  reject(new Error('offline'));
  await sent;
  // The same chat key now belongs to another member, who must see neither the text nor a toast
  // about it.
  expect([draftFor('zibbo/4').text.get(), device.toasts]).toEqual(['', []]);

  await signInAs(sandbox, 'ava');
  // The kept text is read back asynchronously, so the hook follows the store until it appears.
  const { result } = await renderHook(() => useStore(draftFor('zibbo/4').text));
  await waitFor(() => expect(result.current).toBe('Only for Maya'));
  // Sending it successfully empties the composer, and the sign-in that follows checks that the
  // kept copy is gone as well.
  await act(() => draftFor('zibbo/4').submit({ send: async () => undefined, edit: () => sending }));
  expect(result.current).toBe('');
  await signInAs(sandbox, 'ava');
  await waitFor(() => expect(result.current).toBe(''));
});

test('a message that arrived after a switch of the account is not offered again', async () => {
  await signInAs(sandbox, 'ava');
  const { promise: sending, resolve } = Promise.withResolvers<void>();
  draftFor('zibbo/6').type('Sold');
  const sent = draftFor('zibbo/6').submit({ send: () => sending, edit: () => sending });
  await signInAs(sandbox, 'maya');
  // The send succeeds while another member is signed in, and ava's kept copy must be cleared all
  // the same.
  resolve();
  await sent;
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useStore(draftFor('zibbo/6').text));
  // An empty composer is also what shows before anything kept has been read, so the check would
  // prove nothing without this wait.
  await settle(sandbox);
  expect(result.current).toBe('');
});

test('a message that had arrived when the app ended is not offered again, and one that had not is', async () => {
  await signInAs(sandbox, 'ava');
  // Promises that never settle play requests whose answer the app did not live to see.
  const never = { send: () => new Promise<void>(noop), edit: () => new Promise<void>(noop) };
  for (const said of ['Yes', 'Sold', 'Thank you']) {
    draftFor('zibbo/8').type(said);
    void draftFor('zibbo/8').submit(never);
  }
  await signInAs(sandbox, 'ava');
  const { text } = draftFor('zibbo/8');
  // No composer is on screen yet, so the test subscribes in its place.
  text.subscribe(noop);
  // With no messages to compare against, all three count as not arrived and come back joined in
  // the order they were sent.
  await waitFor(() => expect(text.get()).toBe('Yes\nSold\nThank you'));
  // What the server holds, in another order than it was sent. Opening the room compares it with
  // the draft and takes out 'Yes' and 'Sold', which leaves 'Thank you'.
  const data = ['Sold', 'Yes'].map((message) =>
    readStoredMessage({ id: message, data: { message, senderId: '1' } }),
  );
  const messages = { data, status: 'ready', reload: async () => undefined } as const;
  await render(
    <DocumentRoom chat="zibbo/8" title="Maya" messages={messages} onOpenPinned={noop} outbox={never} />,
    { wrapper: onScreen },
  );
  await waitFor(() => expect(text.get()).toBe('Thank you'));
});

test('an edit that was on its way when the app ended is back in the composer, unless it had arrived', async () => {
  await signInAs(sandbox, 'ava');
  const never = { send: () => new Promise<void>(noop), edit: () => new Promise<void>(noop) };
  // Two messages are edited, 'Six' to 'Seven' and 'Blue' to 'Green', and neither edit gets an
  // answer.
  const [first, second] = ['Six', 'Blue'].map((message) =>
    readStoredMessage({ id: message, data: { message, senderId: '1' } }),
  );
  for (const [message, text] of [
    [first!, 'Seven'],
    [second!, 'Green'],
  ] as const) {
    draftFor('zibbo/11').startEditing(message);
    draftFor('zibbo/11').type(text);
    void draftFor('zibbo/11').submit(never);
  }
  // The server's view: the first message still has its old text, so its edit did not arrive, while
  // the second already reads 'Green'.
  const data = [first!, { ...second!, message: 'Green' }];
  const room = () => (
    <DocumentRoom
      chat="zibbo/11"
      title="Maya"
      messages={{ data, status: 'ready', reload: async () => undefined }}
      onOpenPinned={noop}
      outbox={never}
    />
  );
  const { unmount } = await render(room(), { wrapper: onScreen });
  await settle(sandbox);
  // In the run that sent them, both edits are still on their way, so opening the room must not
  // offer either again.
  expect(draftFor('zibbo/11').edit.get()).toBeNull();
  await unmount();

  // After the restart nothing is on its way any more, and just the edit whose text the server
  // lacks comes back.
  await signInAs(sandbox, 'ava');
  await render(room(), { wrapper: onScreen });
  await waitFor(() => expect(draftFor('zibbo/11').edit.get()).toEqual({ message: first, text: 'Seven' }));
});

test('an edit that the end of the app cut off does not come under the fingers of whoever is writing by then', async () => {
  await signInAs(sandbox, 'ava');
  const message = readStoredMessage({ id: 'm', data: { message: 'Six', senderId: '1' } });
  const cutOff = draftFor('zibbo/12');
  cutOff.startEditing(message);
  cutOff.type('Seven');
  void cutOff.submit({ send: () => new Promise<void>(noop), edit: () => new Promise<void>(noop) });
  await signInAs(sandbox, 'ava');
  const draft = draftFor('zibbo/12');
  // Typed before the kept edits are taken up, so the composer is in use when the cut-off edit is
  // found.
  draft.type('Can I come');
  await draft.takeUpEdits([message]);
  expect([draft.text.get(), draft.edit.get()]).toEqual(['Can I come', null]);
  // As the edit cannot take over the composer, a toast reports it.
  expect(device.toasts).toEqual(['Could not edit the message']);
  // Its text waits with the message, and shows once the member opens that for editing.
  draft.startEditing(message);
  expect(draft.edit.get()?.text).toBe('Seven');
});

test('a half-written or failed edit outlasts the end of the app, until the member closes it', async () => {
  const message = readStoredMessage({ id: 'm', data: { message: 'Six', senderId: '1' } });
  const refuse = () => Promise.reject(new Error('refused'));
  // Restarts the app and takes up the kept edits as a room does once its messages are there.
  // Drafts from before the call are stale, which is why each step assigns the new one.
  async function openAgain() {
    await signInAs(sandbox, 'ava');
    const draft = draftFor('zibbo/13');
    await draft.takeUpEdits([message]);
    return draft;
  }
  let draft = await openAgain();
  draft.startEditing(message);
  // Never submitted: the text has to be kept while it is typed.
  draft.type('Sev');
  draft = await openAgain();
  expect(draft.edit.get()).toEqual({ message, text: 'Sev' });
  draft.type('Seven');
  await draft.submit({ send: refuse, edit: refuse });
  draft = await openAgain();
  expect(draft.edit.get()).toEqual({ message, text: 'Seven' });
  // Closing is the member's own decision, so the kept text goes with it and the next start finds
  // nothing.
  draft.endEditing();
  draft = await openAgain();
  expect(draft.edit.get()).toBeNull();
});

test('an edit that is on its way outlasts the end of the app, although the member has opened the message again', async () => {
  await signInAs(sandbox, 'ava');
  const message = readStoredMessage({ id: 'm', data: { message: 'Six', senderId: '1' } });
  const cutOff = draftFor('zibbo/16');
  cutOff.startEditing(message);
  cutOff.type('Seven');
  void cutOff.submit({ send: () => new Promise<void>(noop), edit: () => new Promise<void>(noop) });
  // Opens the message a second time while 'Seven' is still on its way.
  cutOff.startEditing(message);
  cutOff.type('Si');
  // Closing drops just the second attempt, 'Si'. If it cleared all that is kept for this message,
  // 'Seven' would be lost with the restart.
  cutOff.endEditing();
  await signInAs(sandbox, 'ava');
  const draft = draftFor('zibbo/16');
  await draft.takeUpEdits([message]);
  expect(draft.edit.get()?.text).toBe('Seven');
});

test('a half-written edit is back over a half-written message, and nothing is called failed', async () => {
  await signInAs(sandbox, 'ava');
  const message = readStoredMessage({ id: 'm', data: { message: 'Six', senderId: '1' } });
  const before = draftFor('zibbo/15');
  // The message is begun before the edit, so both are half-written when the app ends.
  before.type('Can I come');
  before.startEditing(message);
  before.type('Sev');
  await signInAs(sandbox, 'ava');
  const draft = draftFor('zibbo/15');
  draft.text.subscribe(noop);
  // The message text has to be back first, to show that recovered text, unlike fresh typing, does
  // not hold the edit off.
  await waitFor(() => expect(draft.text.get()).toBe('Can I come'));
  await draft.takeUpEdits([message]);
  expect(draft.edit.get()?.text).toBe('Sev');

  await signInAs(sandbox, 'ava');
  // Here the member types before the kept text has been read.
  const onSlowLine = draftFor('zibbo/15');
  onSlowLine.type('Can I come at');
  await onSlowLine.takeUpEdits([message]);
  // Fresh typing comes first, so the edit stays closed and waits with its message.
  expect(onSlowLine.edit.get()).toBeNull();
  onSlowLine.startEditing(message);
  expect(onSlowLine.edit.get()?.text).toBe('Sev');
  // Neither edit was submitted, so there is no failure to report, unlike an edit that was cut off
  // on its way.
  expect(device.toasts).toEqual([]);
});

test('of two edits of a message the later one holds, also on an uneven line', async () => {
  await signInAs(sandbox, 'ava');
  const sent = await sendShopMessage({
    peerId: '3',
    text: 'Six mugs',
    type: MessageType.Text,
    attachments: [],
    isArchived: false,
  });
  const message = readStoredMessage({ id: sent.id, data: { message: 'Six mugs', senderId: '1' } });
  const outbox = {
    send: noop as never,
    edit: (text: string, id: string) => editZibboMessageDMs(text, '1', '3', id),
  };
  const draft = draftFor('zibbo/3');
  // Slows the writes to the peer's copy, so the first edit is still under way when the second is
  // submitted.
  await sandbox.delay(`POST /ext/documents/${ZIBBO.messages('3', '1')}`, 500);
  // The map runs through without awaiting, so both edits start in one go, 'Eight mugs' last.
  const edits = ['Seven mugs', 'Eight mugs'].map((text) => {
    draft.startEditing(message);
    draft.type(text);
    return draft.submit(outbox);
  });
  await Promise.all(edits);
  // Read from the database and not from the draft, since the order in which the writes landed is
  // what counts.
  expect((await documents.get(`${ZIBBO.messages('1', '3')}/${sent.id}`))?.data.message).toBe('Eight mugs');
});

test('an edit cannot leave an empty message', async () => {
  await signInAs(sandbox, 'ava');
  const message = readStoredMessage({ id: 'm', data: { message: 'Six mugs', senderId: '1' } });
  // One mock serves as both send and edit, so the check also covers the text going out as a new
  // message.
  const edit = jest.fn(async () => undefined);
  const draft = draftFor('zibbo/14');
  draft.startEditing(message);
  // Blank but not of zero length, so a plain test for an empty string would let it pass.
  draft.type(' ');
  await render(<DraftComposer draft={draft} outbox={{ send: edit, edit }} />, { wrapper: onScreen });
  await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  expect(edit).not.toHaveBeenCalled();
});

test('a word that is said once more, and fails, is still there when the chat is opened again', async () => {
  await signInAs(sandbox, 'ava');
  const refuse = () => Promise.reject(new Error('offline'));
  const { text, type, submit } = draftFor('zibbo/9');
  // Tells the draft that the chat already holds an earlier 'Yes', before the same word is written
  // again.
  await text.forgetArrived(['Yes']);
  type('Yes');
  await submit({ send: refuse, edit: refuse });
  // Opening the chat again reports the same old 'Yes'. Matching by text alone would take it for
  // the one that failed and drop it.
  await text.forgetArrived(['Yes']);
  expect(text.get()).toBe('Yes');
});

test('messages that the database refuses long after the phone took them over are back in the composer, in order', async () => {
  await signInAs(sandbox, 'ava');
  const draft = draftFor('zibbo/10');
  // Calls onKept before it throws: the phone has taken the message over, and the refusal comes
  // later.
  const refuse = async (_message: object, onKept?: () => void) => {
    onKept?.();
    throw new Error('permission-denied');
  };
  const sent = ['Sold', 'Really'].map((said) => {
    draft.type(said);
    return draft.submit({ send: refuse, edit: async () => undefined });
  });
  // Written while both messages are still out, so the refused ones have to go in front of it.
  draft.type('And');
  await Promise.all(sent);
  expect([draft.text.get(), device.toasts[0]]).toEqual(['Sold\nReally\nAnd', expect.stringMatching(/send/)]);
  // Nothing tells them from what had arrived before.
  await draft.text.forgetArrived(['Really', 'Sold']);
  expect(draft.text.get()).toBe('Sold\nReally\nAnd');
});

test('what is written beside a file goes with it once, also when the file failed at first', async () => {
  await signInAs(sandbox, 'ava');
  const picked = { uri: 'file:///order.pdf', name: 'order.pdf', size: 1, mimeType: 'application/pdf' };
  jest.spyOn(pickers, 'pickDocuments').mockResolvedValue([picked]);
  // Holds the upload open, so that the test can submit and type while the file is on its way.
  const { promise: uploading, resolve } = Promise.withResolvers<string>();
  const upload = jest.spyOn(fileStore, 'upload').mockReturnValue(uploading);
  const draft = draftFor('zibbo/7');
  const sent: string[] = [];
  const send = async ({ text, attachments }: Outgoing) => {
    // Records text and file names together, which shows whether they went out as one message or as
    // two.
    sent.push(`${text} + ${attachments.map(({ name }) => name).join()}`);
  };
  const room = { send, edit: () => uploading.then(() => undefined) };
  draft.type('The order');
  const attaching = draft.attach(room, 'document');
  // Progress at 0 means the upload has begun; submitting earlier would not meet a file on its way.
  await waitFor(() => expect(draft.progress.get()).toBe(0));
  // Submitted during the upload, the text waits for the file instead of going alone: sent ends up
  // with the single entry 'The order + order.pdf'.
  await draft.submit(room);
  draft.type('And a question');
  resolve('https://files.example/order.pdf');
  await attaching;
  expect([sent, draft.text.get()]).toEqual([['The order + order.pdf'], 'And a question']);
  // Fails just the next upload; later ones fall back to the promise that is resolved by now.
  upload.mockRejectedValueOnce(new Error('offline'));
  await draft.attach(room, 'document');
  expect([draft.text.get(), device.toasts]).toEqual(['And a question', [expect.stringMatching(/upload/i)]]);
  upload.mockRejectedValueOnce(new Error('offline'));
  await draft.attach(room, 'document');
  // The same file has failed twice, and must wait once.
  expect(draft.unsent.get()).toHaveLength(1);
  // Submitting tries the waiting file again and sends the current text with it, after which the
  // composer is empty.
  await draft.submit(room);
  expect([sent[1], draft.text.get()]).toEqual(['And a question + order.pdf', '']);
});

test('what is said twice while answers get lost is there twice on both sides', async () => {
  await signInAs(sandbox, 'ava');
  // The answer to a commit gets lost, so the sender cannot tell whether it was carried out and has
  // to repeat it.
  await sandbox.lose('POST /ext/documents/batch/commit');
  const quokka = {
    peerId: '2',
    text: 'A quokka',
    type: MessageType.Text,
    attachments: [],
    isArchived: false,
  };
  await Promise.all([sendShopMessage(quokka), sendShopMessage(quokka)]);
  // Two sends and one repetition.
  expect(await sandbox.requests('POST /ext/documents/batch/commit')).toHaveLength(3);
  for (const collection of [ZIBBO.messages('1', '2'), ZIBBO.messages('2', '1')]) {
    const texts = (await documents.query({ collection })).map(({ data }) => data.message);
    // Exactly two on each side: the repetition must not add a third, and two equal texts must not
    // be merged into one.
    expect(texts.filter((text) => text === 'A quokka')).toHaveLength(2);
  }
});

test('the lists put pinned entries first, hide archived ones, and count past the search', async () => {
  await signInAs(sandbox, 'ava');
  // Without the pin on maya's conversation the expected order would not show that pinned entries
  // come first.
  await documents.update(ZIBBO.side('1', '4'), { pined: ['1'] });
  // Pinned and archived at once, to show that the pin does not bring an archived room back into
  // the list.
  await documents.set('rooms/hidden', { members: ['1'], pined: ['1'], archiveIds: ['1'] });
  await documents.update(`${ZIBBO.messages('1', '3')}/ava-1`, { isDeleteAll: false, deletedIds: ['3'] });
  const { result } = await renderHook(
    () => ({
      all: useDirectChatsZibbo('1'),
      found: useDirectChatsZibbo('1', 'MÁY '),
      groups: useGroupChats(),
      marked: useDeletedZibboDMs('3', '1'),
    }),
    { wrapper: withStore },
  );
  // toMatchObject compares the length of arrays too, so each list holds exactly the entries named.
  // The one unread conversation is sofia's, which the search leaves out, yet the count keeps it.
  await waitFor(() =>
    expect(result.current).toMatchObject({
      all: { directChatList: [{ displayName: 'maya' }, { displayName: 'sofia' }] },
      found: { directChatList: [{ id: '4' }], unreadCount: 1 },
      groups: { roomList: [{ id: 'pottery-class' }] },
      marked: { data: [{ id: 'ava-1' }] },
    }),
  );
});

test('of many conversations each can be reached and found, and counts while it is unread', async () => {
  setAppConfig({ configVersion: 1, features: { ...DEFAULT_FEATURES, zibboTab: true }, texts: {} });
  await signInAs(sandbox, 'ava');
  const updatedAt = new Date();
  // Adds 60 conversations, all read by member 1 and newer than the seeded ones. An archived one
  // gets a second document, the archive copy, in the same commit.
  const addCustomers = (from: number, isArchived: boolean) =>
    documents.commit(
      range(from, from + 60).flatMap((id) => {
        const side = { displayName: 'customer', messageType: 'Text', updatedAt, seenBy: ['1'], isArchived };
        const copy = { ...side, id: String(id), isZibbo: true, archiveAt: updatedAt };
        return [
          { set: ZIBBO.side('1', String(id)), data: side },
          ...(isArchived ? [{ set: ZIBBO.archiveCopy('1', String(id)), data: copy }] : []),
        ];
      }),
    );
  const showLists = (search = '') =>
    renderHook(
      () => ({
        direct: useDirectChatsZibbo('1', search),
        archive: useArchiveChats('1', search),
        count: useUnreadShopChats(),
      }),
      { wrapper: withStore },
    );
  // Both are older than all others. Sofia's is unread, and has no time.
  const [maya, sofia] = [{ id: '4' }, { id: '3' }];
  const side = await documents.get(ZIBBO.side('1', sofia.id));
  // Setting the document without its time replaces it, so sofia's conversation cannot be placed by
  // date.
  await documents.set(ZIBBO.side('1', sofia.id), omit(side!.data, ['updatedAt']));

  // Archived conversations come first in time but are not shown, so a list that stopped after them
  // would miss maya and sofia.
  await addCustomers(1000, true);
  const few = await showLists();
  await waitFor(() =>
    expect(few.result.current).toMatchObject({ direct: { directChatList: [maya, sofia] }, count: 1 }),
  );
  await few.unmount();

  // Now 60 visible ones come before them as well, and the unread count must still include sofia's.
  await addCustomers(2000, false);
  const many = await showLists();
  await waitFor(() => expect(many.result.current).toMatchObject({ direct: { unreadCount: 1 }, count: 1 }));
  expect(many.result.current.direct.directChatList).toHaveLength(51);
  await act(() => many.result.current.direct.loadMore());
  // After loading more there are 62 entries: the customers at 0 to 59, then maya and sofia.
  await waitFor(() =>
    expect(many.result.current.direct.directChatList.slice(60)).toMatchObject([maya, sofia]),
  );
  await many.unmount();

  // An older app marks it first, and may never come to the copy.
  await documents.update(ZIBBO.side('1', maya.id), { isArchived: true });
  // 'customer' contains no 'a', so the search leaves just the two names. The archive total ignores
  // the search: 60 copies and maya's conversation, which has the mark but no copy, make 61.
  const found = await showLists('a');
  await waitFor(() =>
    expect(found.result.current).toMatchObject({
      direct: { directChatList: [sofia] },
      archive: { list: [maya], total: 61 },
    }),
  );
});

test("a conversation's block follows the server, where another app has set or lifted it", async () => {
  await signInAs(sandbox, 'ava');
  const isBlocked = async (peerId: string) =>
    (await documents.get(ZIBBO.side('1', peerId)))?.data.isBlocked === true;
  // The document says blocked while the server does not, and the next line sets up the reverse for
  // maya.
  await documents.update(ZIBBO.side('1', '3'), { isBlocked: true });
  await sandbox.actAs('ava', 'POST', '/api/user/block/4');
  const { result } = await renderHook(() => useDirectChatsZibbo('1'), { wrapper: withStore });
  await waitFor(() => expect(result.current.directChatList).toMatchObject([{ id: '3' }]));
  // Showing the list also corrects the documents, in both directions.
  await waitFor(async () => expect([await isBlocked('3'), await isBlocked('4')]).toEqual([false, true]));
});

test('an archived conversation shows what its peer edits and writes, as unread until it is opened', async () => {
  await signInAs(sandbox, 'ava');
  const sender = senderOf({ id: '3', username: 'sofia' });
  // Plays a message from sofia to member 1. The text doubles as the message's id, by which the
  // edit below finds it.
  const hear = (message: string) =>
    sendZibboDirectMessage(
      {
        messageId: message,
        message,
        type: 'Text',
        attachments: [],
        sender,
        senderId: '3',
        createdAt: new Date(),
        seenAt: null,
      },
      '1',
    );
  await hear('Reday');
  // The archive copy is made while the conversation's last message is still 'Reday', so later
  // changes have to reach the copy.
  await createArchiveItem('1', (await checkZibboConversationExisted('1', '3'))!);
  const { result } = await renderHook(() => useArchiveChats('1'), { wrapper: withStore });
  // Also checks that the entry stays the only one and keeps its archive time through each update.
  const expectShown = (fields: object) =>
    waitFor(() =>
      expect(result.current.list).toMatchObject([
        { displayName: 'sofia', archiveAt: expect.any(Date), ...fields },
      ]),
    );
  await expectShown({ recentMessage: 'Reday' });
  await editZibboMessageDMs('Ready', '3', '1', 'Reday');
  await expectShown({ recentMessage: 'Ready' });
  await hear('Will you come?');
  // A new message empties seenBy, which makes the conversation unread without taking it out of the
  // archive.
  await expectShown({ recentMessage: 'Will you come?', seenBy: [] });

  const row = await renderHook(() => useEntryActions(result.current.list[0]!, '1', ChatTab.ARCHIVE), {
    wrapper: withStore,
  });
  // Opening goes through the row's own action, as a press in the archive would, and has to mark
  // the archived entry as seen.
  row.result.current.open();
  await expectShown({ recentMessage: 'Will you come?', seenBy: ['1'] });
});

test('messages carry the time of the server, by which both phones sort them', async () => {
  await signInAs(sandbox, 'ava');
  const now = Date.now();
  // Reports a server clock one hour ahead of the phone's, which makes the two tellable apart.
  for (let answers = 1; answers <= 2; answers += 1) noteServerTime(now + HOUR_MS, now, now);
  await sendShopMessage({ peerId: '2', text: 'Hi', type: 'Text', attachments: [], isArchived: false });
  await sendGroupMessage({ roomId: 'pottery-class', text: 'Hi', type: 'Text', attachments: [] });
  // The peer's copy of the shop message, and the collection that holds the group's.
  for (const collection of [ZIBBO.messages('2', '1'), COLLECTION.MESSAGES]) {
    const [newest] = await documents.query({ collection, ...NEWEST, limit: 1 });
    // The limit lies halfway: a phone's time would be about now and the server's about an hour
    // later, so a slow run does not blur the result.
    expect(readStoredMessage(newest!).createdAt?.getTime()).toBeGreaterThan(now + HOUR_MS / 2);
  }
});
