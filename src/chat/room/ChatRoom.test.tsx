/*
 * Runs the app against a sandboxed server and checks what a member sees in a chat room: its lock,
 * failed loads, lost and regained rights to write, scheduled texts, unsent messages and
 * recordings. A test prepares the server, opens a room by navigation, then acts as another member
 * or breaks a request, and waits for the screen to follow. Changes made in the sandbox before
 * start() are there when the app first loads, while later ones have to reach an app that is
 * already running.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { readChatMessage } from '@/chat/core/ChatMessage';
import { setRoomLocked } from '@/chat/core/lock/lockedRooms';
import { updateGroup } from '@/chat/groups/groupChanges';
import { showInRoom } from '@/chat/room/actions/wantedMessage';
import { createDraft, putBackIntoDraft } from '@/chat/room/composer/createDraft';
import * as historyApi from '@/chat/room/history/historyApi';
import { setSecurityPin } from '@/core/storage/appLock';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { pickers } from '@/platform/pickers';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { loseForGood } from '@/testing/loseForGood';
import { press } from '@/testing/press';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';

const sandbox = setUpSandbox();
const MESSAGES = 'GET conversation/:id/message';

/**
 * Call it after any server state that the app should find at its first load. It returns once the
 * start has settled, so what a test sets to fail afterwards does not hit the requests of the
 * start.
 */
async function start() {
  await renderApp(sandbox);
  await settle(sandbox);
}

/**
 * Opens the private chat screen. Tests of groups navigate to GroupChatMessage themselves, since
 * that is another screen with the same room beneath it.
 */
const openRoom = (idRoom: number) => act(async () => navigate(screens.chatMessages, { idRoom }));

it('loads and marks nothing of a locked room before the PIN', async () => {
  await start();
  // Without biometrics the lock has to ask for the PIN, which the test can type.
  device.phone.hasBiometrics = false;
  await setSecurityPin('1234');
  await setRoomLocked('502', true);
  await openRoom(502);
  const pin = await screen.findByLabelText('Enter your app PIN', {}, PATIENCE);
  // Settling first gives a request that is merely slow the time to show up, so the empty lists
  // below mean that none was made.
  await settle(sandbox);
  expect(await sandbox.requests(MESSAGES)).toEqual([]);
  expect(await sandbox.requests('POST conversation/:id/seen')).toEqual([]);

  // The right PIN then loads the same room, which shows that the lock alone had kept the messages
  // back.
  await fireEvent.changeText(pin, '1234');
  expect(await screen.findByText('Up at four, and worth every minute', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('opens at its newest message again for whoever turned back at the lock from one that they had starred', async () => {
  await start();
  device.phone.hasBiometrics = false;
  await setSecurityPin('1234');
  await setRoomLocked('505', true);
  // Asks for message 1 while the lock is still shut, so the wish is noted but no room exists yet
  // that could look for it.
  await act(async () => showInRoom('505', readChatMessage({ id: 1 })!));
  await screen.findByLabelText('Enter your app PIN', {}, PATIENCE);
  // Turning back unmounts the screen, and that has to drop the wish. Otherwise the next visit
  // would start by searching for message 1 instead of showing the newest one.
  await act(async () => goBack());
  await act(() => setRoomLocked('505', false));
  await openRoom(505);
  await screen.findByText('The sofa is yours 😄', {}, PATIENCE);
  await settle(sandbox);
  // A message that it looked for in vain would be told of.
  expect(device.toasts).toEqual([]);
});

it('loads no more of a long chat for a starred message once the member has left it', async () => {
  await start();
  // Stands in for a very long chat. Page 1 holds id 2, page 2 holds id 3 and so on, each page a
  // second older than the one before, so a search from page 1 onwards does not come upon the
  // wanted id 1 and has no reason of its own to stop early.
  const read = jest.spyOn(historyApi, 'fetchMessagePage').mockImplementation(async (_room, page) => {
    await delay(20);
    const createdAt = new Date(1e12 - page * 1000).toISOString();
    return {
      list: [readChatMessage({ id: page + 1, createdAt })!],
      lastPage: 1000,
      total: 1000,
      peerSeenAt: '',
    };
  });
  await act(async () => showInRoom('505', readChatMessage({ id: 1 })!));
  // More than four reads prove that the search is under way before the member leaves. Without this
  // the test could pass because nothing had begun.
  await waitFor(() => expect(read.mock.calls.length).toBeGreaterThan(4), PATIENCE);
  await act(async () => goBack());
  // At 20 ms a page, 1500 ms has room for up to 75 further reads. A search that kept running at
  // that pace would pass the limit of 60 below.
  await act(() => delay(1500));
  expect(read.mock.calls.length).toBeLessThan(60);
  // The spy sits on the shared module, so it is taken off again before later tests read pages
  // through it.
  read.mockRestore();
  await settle(sandbox);
});

it('does not pass a room that failed to load off as an empty one', async () => {
  await start();
  // A failed read of messages is tried again by itself, so the failures have to outnumber those
  // attempts for the error to reach the screen.
  await sandbox.fail(MESSAGES, { times: 100 });
  await openRoom(503);
  const retry = await screen.findByRole('button', { name: /try again|retry/i }, PATIENCE);
  // The greeting is what an empty chat would show. Its absence matters as much as the retry
  // button, because a failed load says nothing about whether there are messages.
  expect(screen.queryByText('Say hi 👋')).toBeNull();

  await act(() => sandbox.restore());
  await fireEvent.press(retry);
  expect(await screen.findByText('Save me two mugs, please!', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('tells whom a chat is with, also after one failed look', async () => {
  await start();
  hurryIntervals();
  // The room's details and its messages are separate requests. Here the details fail, and the
  // handle must still appear through a later look.
  await sandbox.fail('GET conversation/:id', { status: 503 });
  await openRoom(501);
  expect(await screen.findByText('@liam')).toBeOnTheScreen();
  await settle(sandbox);
});

it('asks for nothing but the messages until they come', async () => {
  await start();
  hurryIntervals();
  // Three failures and the read that succeeds make the four requests awaited below.
  await sandbox.fail(MESSAGES, { status: 503, times: 3 });
  await openRoom(503);
  await waitFor(async () => expect(await sandbox.requests(MESSAGES)).toHaveLength(4), PATIENCE);
  // The starred messages were asked for once in that time. Had they been read along with each
  // attempt at the messages, the count would be four.
  expect(await sandbox.requests('GET conversation/:id/starred')).toHaveLength(1);
  await settle(sandbox);
});

it('tells a member whose open group was deleted, and leaves them what they were writing', async () => {
  await start();
  // The app must be connected before the group is deleted, because the news has to reach a screen
  // that is already open.
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 512 }));
  await fireEvent.changeText(await screen.findByLabelText('Message', {}, PATIENCE), 'The whole route');
  const message = readChatMessage({ id: 1, content: 'Meet at nine' })!;
  const text = 'Meet at eight, @[marco](9)';
  // The member now has two texts under way: the new message typed above and an edit of an older
  // one. The edit carries its own text and leaves the typed one alone.
  await act(async () => createDraft('512').subject.set({ mode: 'edit', message, text }));
  await act(() => sandbox.actAs('marco', 'DELETE', '/api/conversation/512'));
  expect(await screen.findByText('This chat is no longer available.', {}, PATIENCE)).toBeOnTheScreen();
  expect(screen.queryByLabelText('Message')).toBeNull();
  await fireEvent.press(screen.getByRole('button', { name: 'Copy' }));
  expect(device.phone.clipboard).toBe('The whole route\nMeet at eight, @marco');
  await settle(sandbox);
});

it("bears a group's new name at once, also where it cannot be read again, and when it is next opened", async () => {
  await start();
  const openGroup = () => act(async () => navigate(screens.GroupChatMessage, { idRoom: 515 }));
  await openGroup();
  await settle(sandbox);
  // From here the server cannot confirm the name, so what the screen shows has to come from the
  // change itself. The failures last through the reopening too, which checks that the name
  // outlives the first screen.
  await sandbox.fail('GET conversation/:id', { status: 503, times: 100 });
  await act(() => updateGroup('515', { name: 'Night walkers' }));
  expect(await screen.findByText('Night walkers')).toBeOnTheScreen();
  await act(async () => goBack());
  await openGroup();
  expect(await screen.findByText('Night walkers')).toBeOnTheScreen();

  // The reverse case: somebody renames the group on the server, without updateGroup in the app.
  // The name kept from before must give way to the newer one when the group is opened.
  await sandbox.restore();
  await sandbox.actAs('ava', 'PUT', '/api/conversation/515', { name: 'Day walkers' });
  await act(async () => goBack());
  await openGroup();
  expect(await screen.findByText('Day walkers')).toBeOnTheScreen();
  await settle(sandbox);
});

it('lets a member write again who is taken back into their open group', async () => {
  await start();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 512 }));
  await screen.findByLabelText('Message', {}, PATIENCE);
  // Member 1 is the one signed in to the app, so this removes the test's own member.
  await act(() => sandbox.actAs('marco', 'DELETE', '/api/conversation/512/members/1'));
  await screen.findByText('This chat is no longer available.', {}, PATIENCE);
  // No navigation follows: the screen that said the chat was gone has to bring the input back by
  // itself.
  await act(() => sandbox.actAs('marco', 'POST', '/api/conversation/512/members', { userIds: [1] }));
  expect(await screen.findByLabelText('Message', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

// The number is the length of the mute in seconds, so 3600 mutes for an hour and 0 lifts it.
it('lets a muted member answer in their open group once an admin has unmuted them', async () => {
  const mute = (seconds: number) =>
    act(() => sandbox.actAs('marco', 'PUT', '/api/conversation/512/members/1/restrict', { mute: seconds }));
  await start();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await mute(3600);
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 512 }));
  await screen.findByText('An admin has muted you in this group.', {}, PATIENCE);
  await mute(0);
  // Once unmuted, the member gets a message from the admin. It gives the open room an occasion to
  // look at its rights again; the next test covers a group in which nobody writes.
  await act(() => sandbox.actAs('marco', 'POST', '/api/conversation/512/message', { content: 'Go on' }));
  expect(await screen.findByLabelText('Message', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('lets members write in their open group once an admin has allowed it, also when nobody does', async () => {
  const restrict = (adminsOnly: boolean) =>
    sandbox.actAs('marco', 'PUT', '/api/conversation/512/permissions', { permissions: { adminsOnly } });
  // Set before the start, so the group opens with its input already closed and no live news of the
  // restriction is needed.
  await restrict(true);
  await start();
  // Nobody writes in this test, so no message can prompt a new look. The room has to find the
  // change on its own, and the intervals are hurried so that this fits into the wait.
  hurryIntervals();
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 512 }));
  await screen.findByText('Only admins can write in this group.', {}, PATIENCE);
  await restrict(false);
  expect(await screen.findByLabelText('Message', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('lets a member write in an open chat once the peer has lifted their block, also when nobody does', async () => {
  // The private counterpart of the test above: liam blocks member 1 before the app starts, then
  // lifts the block without writing anything.
  await sandbox.actAs('liam', 'POST', '/api/user/block/1');
  await start();
  hurryIntervals();
  await openRoom(501);
  await screen.findByText("You can't message this account", {}, PATIENCE);
  await sandbox.actAs('liam', 'DELETE', '/api/user/block/1');
  expect(await screen.findByLabelText('Message', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('lets a member send files in their open group once an admin has allowed them again', async () => {
  const restrict = (textOnly: boolean) =>
    sandbox.actAs('marco', 'PUT', '/api/conversation/512/members/1/restrict', { textOnly });
  // Resolves to no documents, as if the member had picked nothing. The call itself is the proof,
  // and no upload follows from it.
  const pick = jest.spyOn(pickers, 'pickDocuments').mockResolvedValue([]);
  await restrict(true);
  await start();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 512 }));
  await screen.findByLabelText('Message', {}, PATIENCE);
  // Lets the room finish learning that only text is allowed. If the restriction were lifted
  // sooner, the first look might already find files permitted and the test would prove nothing.
  await settle(sandbox);
  await restrict(false);
  // The message is the occasion for the open room to ask for the permissions again, and settling
  // afterwards lets the answer arrive before the menu is used.
  await act(() => sandbox.actAs('marco', 'POST', '/api/conversation/512/message', { content: 'Go on' }));
  await settle(sandbox);
  await press('Attach');
  await press('Document');
  // Reaching the picker shows that the attachment menu offers documents again.
  await waitFor(() => expect(pick).toHaveBeenCalledTimes(1));
});

it('asks only now and then in a busy group whether a member may send files again', async () => {
  await sandbox.actAs('marco', 'PUT', '/api/conversation/512/members/1/restrict', { textOnly: true });
  await start();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 512 }));
  await screen.findByLabelText('Message', {}, PATIENCE);
  await settle(sandbox);
  const looks = async () => (await sandbox.requests('GET conversation/:id/permissions')).length;
  // Counted after the room has settled, so the looks made on opening are not mixed with those that
  // the messages cause.
  const before = await looks();
  // Each message is settled before the next is sent, so a single look cannot be explained by three
  // messages that arrived together.
  for (const content of ['One', 'Two', 'Three']) {
    await act(() => sandbox.actAs('marco', 'POST', '/api/conversation/512/message', { content }));
    await settle(sandbox);
  }
  // Three messages may cost one look between them. If there were 2 looks before the loop, there
  // must be 3 after it, not 5.
  expect(await looks()).toBe(before + 1);
});

it('lets a member answer in an open chat once the block is lifted', async () => {
  await sandbox.actAs('liam', 'POST', '/api/user/block/1');
  await start();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await openRoom(501);
  await screen.findByText("You can't message this account", {}, PATIENCE);
  await act(() => sandbox.actAs('liam', 'DELETE', '/api/user/block/1'));
  // Lifting the block is followed by a message from liam, which reaches the open chat and gives it
  // reason to check again whether the member may write.
  await act(() => sandbox.actAs('liam', 'POST', '/api/conversation/501/message', { content: 'Sorry' }));
  expect(await screen.findByLabelText('Message', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('quotes a message as it reads since it was edited, also while it is being answered', async () => {
  await start();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  const messages = '/api/conversation/503/message';
  const { data } = await sandbox.actAs<{ data: { id: number } }>('sofia', 'POST', messages, {
    content: 'At two',
  });
  // ava is the member using the app, and her answer quotes sofia's message. Both are on the server
  // before the room is opened.
  await sandbox.actAs('ava', 'POST', messages, { content: 'See you there', replyToId: data.id });
  await openRoom(503);
  const message = readChatMessage(data)!;
  await act(async () => createDraft('503').subject.set({ mode: 'reply', message }));
  // The text is expected three times: in sofia's message, in the quote of the answer, and in the
  // bar of the reply now being written. An edit has to change all three.
  await waitFor(() => expect(screen.getAllByText('At two')).toHaveLength(3), PATIENCE);
  await act(() => sandbox.actAs('sofia', 'PUT', `${messages}/${data.id}`, { content: 'At three' }));
  await waitFor(() => expect(screen.getAllByText('At three')).toHaveLength(3), PATIENCE);
  await act(() => sandbox.actAs('sofia', 'DELETE', `${messages}/${data.id}`, { type: 'all' }));
  // After the deletion the notice stands in two places, one fewer than the text did.
  await waitFor(() => expect(screen.getAllByText('Message deleted')).toHaveLength(2), PATIENCE);
  await settle(sandbox);
});

it('says that nothing is scheduled once all is sent, and not when the list failed to load', async () => {
  await start();
  // An hour ahead, so the entry does not fall due while the test runs.
  const sendAt = new Date(Date.now() + 3_600_000).toISOString();
  const scheduled = '/api/conversation/503/scheduled';
  const entry = { content: 'Later', sendAt };
  const { data } = await sandbox.actAs<{ data: { id: number } }>('ava', 'POST', scheduled, entry);
  await openRoom(503);
  const bar = await screen.findByLabelText('1 scheduled message', {}, PATIENCE);
  // The bar has already counted the entry when the list starts to fail. Opening it must then show
  // the error, since an empty list would be a false answer.
  await act(() => sandbox.fail('GET conversation/:id/scheduled', { times: 100 }));
  await fireEvent.press(bar);
  expect(await screen.findByText('Something went wrong', {}, PATIENCE)).toBeOnTheScreen();
  await act(() => sandbox.restore());
  await press(/try again|retry/i);
  await screen.findByText('Later', {}, PATIENCE);
  // Sending the one entry empties the list while it is open, and now the empty text is true.
  await act(() => sandbox.actAs('ava', 'POST', `${scheduled}/${data.id}/send-now`));
  expect(await screen.findByText('No scheduled messages', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

/** With the text typed, and the day and the time at hand. */
async function startScheduling(text: string) {
  await start();
  await openRoom(503);
  await fireEvent.changeText(await screen.findByLabelText('Message', {}, PATIENCE), text);
  const soon = new Date(Date.now() + 3_600_000);
  // An hour from now, pushed twice: one answer for the day and one for the time.
  device.pickers.dates.push(soon, soon);
}

it('shows that a text is waiting whose scheduling seemed to fail', async () => {
  await startScheduling('Later');
  // The tuple is const so that it can be spread into the arguments below with its literal types
  // intact.
  const calls = ['POST conversation/:id/scheduled', 'GET conversation/:id/scheduled'] as const;
  // Both the scheduling call and the reading of the list are lost around the press. The bar must
  // still come to show the text as waiting, or the member might schedule it a second time.
  await loseForGood(sandbox, ...calls, () => press('Schedule message'));
  expect(await screen.findByLabelText('1 scheduled message', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('counts a scheduled text at once, whatever becomes of the list', async () => {
  await startScheduling('Later');
  // Held so that the order is certain: the request is out, then the list begins to fail, and then
  // the answer comes. With the list unreadable, the count of one has to come from the scheduling
  // itself.
  const release = await sandbox.hold('POST conversation/:id/scheduled');
  await press('Schedule message');
  const sent = () => sandbox.requests('POST conversation/:id/scheduled');
  await waitFor(async () => expect(await sent()).toHaveLength(1), PATIENCE);
  await sandbox.fail('GET conversation/:id/scheduled', { times: 100 });
  await act(() => release());
  expect(await screen.findByLabelText('1 scheduled message', {}, PATIENCE)).toBeOnTheScreen();
  await act(() => sandbox.restore());
  await settle(sandbox);
});

// Counts the list requests that have a status, which leaves out those still without an answer.
it('leaves no text to be sent again that is still being scheduled when the member comes back, nor its reply bar', async () => {
  const countLists = async () =>
    (await sandbox.requests('GET conversation/503/scheduled')).filter(({ status }) => status).length;
  await startScheduling('Two mugs');
  const { text, subject } = createDraft('503');
  await act(async () => subject.set({ mode: 'reply', message: readChatMessage({ id: 1, content: 'Hi' })! }));
  // Scheduling stays unanswered while the member leaves the room and comes back.
  const release = await sandbox.hold('POST conversation/:id/scheduled');
  await press('Schedule message');
  await act(async () => void device.app.pressBack());
  await waitFor(() => expect(screen.queryByLabelText('Message')).toBeNull(), PATIENCE);
  // Taken once the first room is gone, so the read awaited below belongs to the reopened one.
  const listsBefore = await countLists();
  await openRoom(503);
  expect(await screen.findByLabelText('Message', {}, PATIENCE)).toHaveTextContent('Two mugs');
  // The text is still in the draft, since the scheduling could yet fail, but it cannot be sent
  // meanwhile. Otherwise it might go out twice.
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  await waitFor(async () => expect(await countLists()).toBeGreaterThan(listsBefore), PATIENCE);

  // A second text joins the draft while the first is still on its way. On success just the
  // scheduled part may be removed: of 'Two mugs' and 'This was refused', the latter remains, and
  // the reply is cleared.
  await act(() => putBackIntoDraft('503', 'This was refused'));
  await act(() => release());
  expect(await screen.findByLabelText('1 scheduled message', {}, PATIENCE)).toBeOnTheScreen();
  expect([text.get(), subject.get()]).toEqual(['This was refused', null]);
  expect(device.toasts).toEqual(['Message scheduled']);
  await settle(sandbox);
});

it('shows a message that was not sent when the member comes back to the room, and sends it on a tap', async () => {
  await start();
  await openRoom(503);
  await fireEvent.changeText(await screen.findByLabelText('Message', {}, PATIENCE), 'Three mugs');
  const lose = await sandbox.stall('POST conversation/:id/message');
  await press('Send');
  await act(async () => void device.app.pressBack());
  // The room must be gone before the message is lost, so that the failure arrives with no room
  // open to show it. The toast then has to tell of it.
  await waitFor(() => expect(screen.queryByLabelText('Message')).toBeNull(), PATIENCE);
  await act(() => lose());
  await waitFor(() => expect(device.toasts).toEqual([expect.stringContaining('was not sent')]), PATIENCE);

  await openRoom(503);
  expect(await screen.findByText('Three mugs', {}, PATIENCE)).toBeOnTheScreen();
  await fireEvent.press(await screen.findByRole('button', { name: /retry|try again|not sent/i }, PATIENCE));
  await settle(sandbox);
  expect(screen.getByText('Three mugs')).toBeOnTheScreen();
  // Exactly one record on the server: the tap did send the message, and did not leave a double.
  expect(await sandbox.countRecords('Three mugs')).toBe(1);
});

it('asks before a voice message that is not sent goes with its room', async () => {
  await start();
  await openRoom(503);
  const mic = await screen.findByRole('button', { name: 'Record a voice message' }, PATIENCE);
  // Recording is started through the button's accessibility action, so no touch gesture has to be
  // played out.
  await fireEvent(mic, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  // Both ways out, the header's button and the system's back, must ask first. Staying keeps the
  // recording, so the second way is tried on the same one.
  for (const leave of [() => press('Back'), () => act(async () => void device.app.pressBack())]) {
    await leave();
    await waitFor(() => expect(device.alerts.open).toHaveLength(1), PATIENCE);
    await act(async () => device.alerts.press('Stay'));
    expect(screen.getByLabelText('Discard the recording')).toBeOnTheScreen();
  }
  await press('Back');
  await act(async () => device.alerts.press('Leave'));
  await waitFor(() => expect(screen.queryByLabelText('Discard the recording')).toBeNull(), PATIENCE);
  await settle(sandbox);
});

// Two ways to lose the right to write during a recording: a block in a private chat and a removal
// from a group. The last column is the reason that the screen gives.
it.each([
  ['may no longer write', 501, 'liam', 'POST', 'user/block/1', "You can't message this account"],
  ['was removed', 512, 'marco', 'DELETE', 'conversation/512/members/1', 'This chat is no longer available.'],
] as const)(
  'keeps a voice message whose sender %s, until they send it or throw it away',
  async (_, idRoom, other, method, path, reason) => {
    await start();
    await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
    await act(async () =>
      navigate(idRoom === 512 ? screens.GroupChatMessage : screens.chatMessages, { idRoom }),
    );
    const mic = await screen.findByRole('button', { name: 'Record a voice message' }, PATIENCE);
    await fireEvent(mic, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
    await act(() => sandbox.actAs(other, method, `/api/${path}`));
    // Going to the background and back gives the app an occasion to notice what has changed since.
    await act(async () => device.app.setState('background'));
    await act(async () => device.app.setState('active'));
    await settle(sandbox);
    // The button can be pressed only if the recording has survived the loss of the right to write.
    // The reason is looked for after it, once the recording no longer takes its place.
    await press('Discard the recording');
    expect(await screen.findByText(reason, {}, PATIENCE)).toBeOnTheScreen();
    await settle(sandbox);
  },
);

it('names who has reacted also once they have left the group', async () => {
  const messages = '/api/conversation/510/message';
  const { data } = await sandbox.actAs<{ data: { id: number } }>('jonas', 'POST', messages, {
    content: 'Bye',
  });
  // Two people react and then both leave the group, one by himself and one removed by ava. This
  // happens before the start, so the app never saw them as members.
  for (const member of ['jonas', 'maya'])
    await sandbox.actAs(member, 'PUT', `${messages}/${data.id}/reaction`, { emoji: '😂' });
  await sandbox.actAs('jonas', 'POST', '/api/conversation/510/leave');
  await sandbox.actAs('ava', 'DELETE', '/api/conversation/510/members/4');
  await start();
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 510 }));
  await fireEvent.press(await screen.findByRole('button', { name: /😂/ }, PATIENCE));
  expect(await screen.findByText('@jonas', {}, PATIENCE)).toBeOnTheScreen();
  // One of the two is still named by handle, while the other appears as 'Someone' instead of being
  // left out.
  expect(screen.getByText('Someone')).toBeOnTheScreen();
  await settle(sandbox);
});

it('names who writes in a chat of a store in which several people work', async () => {
  const shop = { storeId: 7, storeOwnerId: 3, userId: 4, name: 'Casa Luce' };
  const { data } = await sandbox.actAs<{ data: { id: number } }>(
    'ava',
    'POST',
    '/api/conversation/zibbo',
    shop,
  );
  // Sent in the order written, so once sofia's text is on screen, maya's earlier message is on the
  // server as well.
  for (const [member, content] of Object.entries({ maya: 'It is broken', sofia: 'You get 40 euros back' }))
    await sandbox.actAs(member, 'POST', `/api/conversation/${data.id}/message`, { content });
  await start();
  await openRoom(data.id);
  await screen.findByText('You get 40 euros back', {}, PATIENCE);
  await settle(sandbox);
  expect(screen.getByText('sofia')).toBeOnTheScreen();
  expect(screen.getByText('maya')).toBeOnTheScreen();
});
