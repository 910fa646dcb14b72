/*
 * Checks what the app believes and shows when a request's answer goes missing or comes late. After
 * `sandbox.lose` the server has made the change but the app hears nothing, so it must read the
 * state again and count the act as done. After `sandbox.drop` on a change the server stays as it
 * was, and the act must fail. `hold` and its release let a test overlap a slow request with other
 * acts. Most tests therefore look twice: at the screen or the noted changes, and at what a fresh
 * reading gives.
 */
import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  userEvent,
  waitFor,
} from '@testing-library/react-native';

import { ChannelScreen } from '@/chat/channels/ChannelScreen';
import { getGroupInvite, joinInvite, renewGroupInvite } from '@/chat/core/groupInvites';
import { groupPerms } from '@/chat/core/groupPerms';
import { ChatInfoScreen } from '@/chat/info/ChatInfoScreen';
import { setWallpaper } from '@/chat/info/chatSettingsApi';
import { fetchRoom, roomChanges } from '@/chat/info/roomChanges';
import { deferredCalls } from '@/testing/deferred';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { GroupAdminScreen } from './admin/GroupAdminScreen';
import { useActsInTurn } from './admin/useActsInTurn';
import { addMembers, leaveGroup, removeMember, setGroupAdmin, updateGroup } from './groupChanges';
import { JoinGroupScreen } from './JoinGroupScreen';

const sandbox = setUpSandbox();
const GROUP = '515';
const MAYA = '4';

const button = (name: string | RegExp) => screen.findByRole('button', { name });

test('a toggle, a wallpaper or a leaving without an answer shows what the server did', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ChatInfoScreen />, { wrapper: onScreenWith({ roomId: GROUP, isGroup: true }) });
  await settle(sandbox);
  await sandbox.lose('PUT conversation/:id/toggle-mute');
  await userEvent.press(await screen.findByRole('switch', { name: 'Mute notifications' }));
  await settle(sandbox);
  expect(screen.getByRole('switch', { name: 'Mute notifications' })).toBeChecked();

  await sandbox.lose('PUT conversation/:id/settings');
  await setWallpaper(GROUP, 'dots');
  const room = await fetchRoom(GROUP);
  expect(room.wallpaper).toBe('dots');
  await sandbox.lose('PUT conversation/:id/admin');
  // `setGroupAdmin` notes the new `adminIds` only after the choice went through, so finding Maya
  // there shows that the lost answer was not taken for a failure.
  await act(() => setGroupAdmin(room, MAYA, true));
  expect(roomChanges.latest(room).adminIds).toContain(MAYA);

  await sandbox.drop('DELETE conversation/:id', { times: 2 });
  await expect(leaveGroup(GROUP, true)).rejects.toThrow();
  // Chat lists that come back without any content are no proof that the group is gone, so leaving
  // still has to fail.
  for (const list of ['conversation', 'conversation/pinned'])
    await sandbox.answer(`GET ${list}`, { data: {} }, { times: 2 });
  await expect(leaveGroup(GROUP, true)).rejects.toThrow();
  await sandbox.lose('DELETE conversation/:id');
  // This time the server did delete the group, and leaving ends quietly although the answer is
  // lost.
  await expect(leaveGroup(GROUP, true)).resolves.toBeUndefined();
});

test('a chat calls nobody blocked who was unblocked on a line that broke, once the line is back', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.actAs('ava', 'POST', '/api/user/block/2', {});
  await render(<ChatInfoScreen />, { wrapper: onScreenWith({ roomId: '501', isGroup: false }) });
  await userEvent.press(await button('Unblock or report'));
  await sandbox.lose('DELETE user/block/:id');
  // The list of blocked users fails once as well, so the app cannot confirm the unblocking
  // straight away and has to learn of it later.
  await sandbox.drop('GET user/block');
  await userEvent.press(await button('Unblock'));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Unblock or report' })).toBeNull());
  await settle(sandbox);
});

test('a group holds its new name and members, and takes in whoever joined, although no answer came', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.lose('PUT conversation/:id');
  // The empty description matters: the check after a lost answer reads a missing field as '', so a
  // group without a description counts as changed. Compared with undefined, this saving would be
  // called failed.
  await act(() => updateGroup(GROUP, { name: 'Walkers', description: '' }));
  // `room` is read once and goes stale below on purpose. `removeMember` and `addMembers` have to
  // start from the latest noted list, not from the one in `room`.
  const [room, maya] = [await fetchRoom(GROUP), { id: MAYA }];
  await sandbox.lose('DELETE conversation/:id/members/:userId');
  await act(() => removeMember(room, MAYA));
  await sandbox.lose('POST conversation/:id/members');
  await act(() => addMembers(room, [maya]));
  // Being last, as a bare id, shows that the removal was noted too. `uniqBy` keeps the first of
  // two equal ids, so a Maya who was still listed would have kept her old place and record.
  expect(roomChanges.latest(room).userList.at(-1)).toEqual(maya);
  await sandbox.drop('PUT conversation/:id');
  // The group read afterwards is still called 'Walkers', which differs from 'Runners', so there is
  // nothing to take for success and the error goes on to the caller.
  await expect(updateGroup(GROUP, { name: 'Runners' })).rejects.toThrow();
  expect(roomChanges.latest(await fetchRoom(GROUP)).name).toBe('Walkers');

  await sandbox.lose('POST conversation/invite/:code/join');
  expect((await joinInvite('photo-walk')).conversationId).toBeDefined();
});

// The steps build on each other: Maya is muted, then removed, then banned and unbanned, all on one
// sandbox.
test('a rule, a mute, a removal, a ban and its end hold, and are not called failed, although no answer came', async () => {
  await signInAs(sandbox, 'ava');
  await render(<GroupAdminScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  await settle(sandbox);
  await sandbox.lose('PUT conversation/:id/permissions');
  await userEvent.press(screen.getByRole('switch', { name: 'Only admins can write' }));
  await settle(sandbox);
  expect(screen.getByRole('switch', { name: 'Only admins can write' })).toBeChecked();

  // Without an answer the mute counts as done if Maya's `mutedUntil` is now set and differs from
  // the one that her seat showed before.
  await sandbox.lose('PUT conversation/:id/members/:userId/restrict');
  await userEvent.press(await button(/^Actions for Maya/));
  await userEvent.press(await button('Mute in this group'));
  await userEvent.press(await button('For 1 hour'));
  // One of the others has been muted all along.
  await waitFor(() => expect(screen.getAllByText(/^Muted until/)).toHaveLength(2));
  await settle(sandbox);

  await sandbox.lose('DELETE conversation/:id/members/:userId');
  await userEvent.press(await button(/^Actions for Maya/));
  await userEvent.press(await button('Remove from group'));
  // The row leaves because the removal notes the seat as gone.
  await waitFor(() => expect(screen.queryByRole('button', { name: /^Actions for Maya/ })).toBeNull());
  await settle(sandbox);

  await sandbox.lose('POST conversation/:id/members/:userId/ban');
  // Called without the screen, so these lines show that `groupPerms` itself copes with a lost
  // answer to a ban and to its end.
  await groupPerms.ban(GROUP, MAYA);
  await sandbox.lose('DELETE conversation/:id/members/:userId/ban');
  await groupPerms.unban(GROUP, MAYA);
  await sandbox.drop('POST conversation/:id/members/:userId/ban');
  await expect(groupPerms.ban(GROUP, MAYA)).rejects.toThrow();
  // Only the mute says 'Saved'. The rule and the removal are silent when they succeed, and an
  // error toast from any step would show up here.
  expect(device.toasts).toEqual(['Saved']);
});

// Both rows end with the other admin's mute on screen. An hour conflicts with it, so the member is
// told. 'Forever' is what already holds, so there is nothing to tell, nor a 'Saved', as no request
// to restrict is sent.
test.each([
  ['For 1 hour', [expect.stringContaining('changed meanwhile')]],
  ['Forever', []],
])('a mute that another admin has set before "%s" is shown, and not replaced', async (length, told) => {
  await signInAs(sandbox, 'ava');
  await render(<GroupAdminScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  await settle(sandbox);
  // Set past the open screen, as another admin would. The seat that the sheet acts on was read
  // before this.
  await groupPerms.restrict(GROUP, MAYA, { mute: 'forever' });
  await userEvent.press(await button(/^Actions for Maya/));
  await userEvent.press(await button('Mute in this group'));
  await userEvent.press(await button(length));
  expect(await screen.findByText('Muted forever')).toBeOnTheScreen();
  expect(device.toasts).toEqual(told);
  await settle(sandbox);
});

test('who is made an admin twice on a slow line is one', async () => {
  await signInAs(sandbox, 'ava');
  await render(<GroupAdminScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  await settle(sandbox);
  const release = await sandbox.hold('PUT conversation/:id/admin');
  // The first act is held at the server, and the second waits behind it in the queue for Maya's
  // row.
  for (const _ of [1, 2]) {
    // No sheet opens until the one before has left the screen.
    await waitFor(async () => {
      // The long press opens the sheet even while the row's button shows that an act is under way.
      await fireEvent(screen.getByText(/^Maya/), 'longPress');
      // Throws while the sheet is not there, which makes `waitFor` press again.
      screen.getByRole('button', { name: 'Make admin' });
    });
    await userEvent.press(screen.getByRole('button', { name: 'Make admin' }));
    await waitFor(() => expect(screen.queryByRole('button', { name: 'Make admin' })).toBeNull());
  }
  await release();
  await settle(sandbox);
  // Read from the server: asking for the same thing twice must not work as a toggle that takes the
  // role away again.
  expect((await fetchRoom(GROUP)).adminIds).toContain(MAYA);
});

test('a rule that is changed twice on a slow line stays as it was chosen last', async () => {
  await signInAs(sandbox, 'ava');
  await render(<GroupAdminScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  await settle(sandbox);
  // Looked up anew each time, so that each check sees the switch as it is drawn now.
  const rule = () => screen.getByRole('switch', { name: 'Only admins can write' });
  const release = await sandbox.hold('PUT conversation/:id/permissions');
  // On, then off again before the first answer. The later choice has to win, whichever request
  // would arrive first.
  await userEvent.press(rule());
  await userEvent.press(rule());
  // Time for the second to overtake the first.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  await release();
  await settle(sandbox);
  expect(rule()).not.toBeChecked();
  // The server has to agree with the switch. If the first request landed last, `adminsOnly` would
  // be true here.
  expect((await groupPerms.info(GROUP)).permissions.adminsOnly).toBe(false);
});

test('a new name leaves what another admin has written alone, and a description cleared elsewhere goes', async () => {
  await signInAs(sandbox, 'ava');
  await render(<GroupAdminScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  await settle(sandbox);
  const user = userEvent.setup();
  // Typing appends to the name that is already in the field, hence the check for a name ending in
  // ' two'.
  await user.type(await screen.findByLabelText('Group name'), ' two');
  // Changes the description behind the open form, which still holds the old one.
  await sandbox.actAs('ava', 'PUT', `/api/conversation/${GROUP}`, { description: 'Every Sunday' });
  await user.press(await button('Save'));
  await waitFor(() => expect(device.toasts).toContain('Saved'));
  // Saving may send only the field that was edited. Sending the whole form would write the old
  // description over 'Every Sunday'.
  expect(await fetchRoom(GROUP)).toMatchObject({
    name: expect.stringMatching(/ two$/),
    description: 'Every Sunday',
  });

  // Leaves 'Old words' among the noted changes, which would cover a later reading if they were
  // never replaced.
  await act(() => updateGroup(GROUP, { name: 'Walk', description: 'Old words' }));
  await sandbox.actAs('ava', 'PUT', `/api/conversation/${GROUP}`, { description: '' });
  // Taken before the reading starts and called with its result, so the order of these lines
  // matters.
  const hear = roomChanges.ask();
  const room = await fetchRoom(GROUP);
  await act(async () => hear([room]));
  // An empty description is news as well. If '' were treated as nothing said, 'Old words' would
  // stay.
  expect(roomChanges.latest(room).description).toBe('');
  await settle(sandbox);
});

test('a group gets its old name back after a new one of which nothing was heard', async () => {
  await signInAs(sandbox, 'ava');
  await render(<GroupAdminScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  const name = await screen.findByLabelText('Group name');
  const { name: old = '' } = await fetchRoom(GROUP);
  await fireEvent.changeText(name, 'Walkers');
  // The server takes the new name, but both the answer and the readings that could confirm it
  // fail. The app reports a failure while the group is in fact called 'Walkers'.
  await sandbox.lose('PUT conversation/:id');
  await sandbox.drop('GET conversation/:id', { times: 2 });
  await userEvent.press(await button('Save'));
  await settle(sandbox);
  expect(device.toasts).toEqual(['Could not save']);
  // The field now equals the name that the screen first loaded. If Save skipped it as unchanged,
  // the server would keep 'Walkers'.
  await fireEvent.changeText(name, old);
  await userEvent.press(await button('Save'));
  await waitFor(() => expect(device.toasts).toContain('Saved'));
  expect((await fetchRoom(GROUP)).name).toBe(old);
  await settle(sandbox);
});

test('a channel keeps the heart and the update whose answers were lost, and posts once', async () => {
  await signInAs(sandbox, 'maya');
  await render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  await settle(sandbox);
  const user = userEvent.setup();
  await screen.findByText('We are up!');
  await sandbox.lose('POST channels/messages/:messageId/react');
  // The last heart button belongs to the lowest message in the list.
  await user.press(screen.getAllByRole('button', { name: 'Add a heart' }).at(-1)!);
  await settle(sandbox);
  expect(await button('❤️ 1')).toBeOnTheScreen();

  await sandbox.lose('POST channels/:id/messages');
  await user.type(screen.getByPlaceholderText('Share an update…'), 'Landed');
  await user.press(await button('Send'));
  // `findByText` fails on more than one match, so this also rules out that the update is listed
  // twice.
  expect(await screen.findByText('Landed')).toBeOnTheScreen();
  // An emptied composer and no toast mean that the lost answer was treated as success.
  expect(screen.getByPlaceholderText('Share an update…')).toHaveDisplayValue('');
  expect(device.toasts).toEqual([]);
  await settle(sandbox);
});

test('a heart of which nothing was heard is there when it is given again', async () => {
  await signInAs(sandbox, 'maya');
  const open = () => render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  const view = await open();
  await settle(sandbox);
  const give = async () => userEvent.press(screen.getAllByRole('button', { name: 'Add a heart' }).at(-1)!);
  // Neither the answer nor the reading after it gets through, so the app has to give the heart up
  // although the server keeps it.
  await loseForGood(sandbox, 'POST channels/messages/:messageId/react', 'GET channels/:id/messages', give);
  await waitFor(() => expect(screen.queryByRole('button', { name: '❤️ 1' })).toBeNull());
  // The second press meets a heart that is already there. It must neither take it away nor count
  // it twice.
  await give();
  await settle(sandbox);
  // Opening the channel anew shows what the server holds and not what the old screen remembered.
  await view.unmount();
  await open();
  expect(await button('❤️ 1')).toBeOnTheScreen();
  await settle(sandbox);
});

test('an update of which nothing was heard is posted once when it is sent again, and twice when that is meant', async () => {
  await signInAs(sandbox, 'maya');
  const open = () => render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  const view = await open();
  await settle(sandbox);
  const post = async () => userEvent.press(await button('Send'));
  await userEvent.type(screen.getByPlaceholderText('Share an update…'), 'Aloft');
  await loseForGood(sandbox, 'POST channels/:id/messages', 'GET channels/:id/messages', post);
  // The failure has to be reported before the second press, or that press would not be a new
  // attempt.
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await post();
  await settle(sandbox);
  // The first attempt did reach the server, so sending the same text again must be recognised as
  // the same update: one record, not two.
  expect(await sandbox.countRecords('Aloft')).toBe(1);
  await view.unmount();

  await open();
  await settle(sandbox);
  // The same words typed after the first update was settled are a new update, which brings the
  // count to 2.
  await userEvent.type(screen.getByPlaceholderText('Share an update…'), 'Aloft');
  await post();
  await settle(sandbox);
  expect(await sandbox.countRecords('Aloft')).toBe(2);
});

test('an update that fails after its owner has left the channel waits in the composer', async () => {
  await signInAs(sandbox, 'maya');
  const open = () => render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  const view = await open();
  await userEvent.type(await screen.findByPlaceholderText('Share an update…'), 'Boarding');
  const release = await sandbox.stall('POST channels/:id/messages');
  await userEvent.press(await button('Send'));
  // The screen is gone before the request fails, so neither the toast nor the kept text can depend
  // on it being mounted.
  await view.unmount();
  await release();
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await open();
  expect(await screen.findByPlaceholderText('Share an update…')).toHaveDisplayValue('Boarding');
  await settle(sandbox);
});

test('an update that was posted as its owner switched to another account is not offered again', async () => {
  await signInAs(sandbox, 'maya');
  const open = () => render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  const view = await open();
  await userEvent.type(await screen.findByPlaceholderText('Share an update…'), 'Boarding');
  const release = await sandbox.holdAnswer('POST channels/:id/messages');
  await userEvent.press(await button('Send'));
  await view.unmount();
  // The answer arrives in Ava's session, although the update and its draft are Maya's. It still
  // has to settle Maya's draft.
  await signInAs(sandbox, 'ava');
  await release();
  await signInAs(sandbox, 'maya');
  await open();
  expect(await screen.findByText('Boarding')).toBeOnTheScreen();
  // The update is on the channel, so a text left in the composer would invite posting it twice.
  // The wait allows for a draft that is cleared only after the screen has opened.
  await waitFor(() => expect(screen.getByPlaceholderText('Share an update…')).toHaveDisplayValue(''));
  await settle(sandbox);
});

test('two acts on one member are both done, the second after the first', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useActsInTurn());
  const { fn, calls } = deferredCalls<void, [string]>();
  await act(async () => {
    // Both acts are asked for in one go, before the first has had a chance to end.
    result.current.act('7', () => fn('text only'));
    result.current.act('7', () => fn('remove'));
  });
  // Only the first work has been called; the second starts when the first is over.
  expect([calls.length, result.current.isBusy('7')]).toEqual([1, true]);
  await act(async () => calls[0]?.resolve());
  await act(async () => calls[1]?.resolve());
  // The id was listed twice as under way, and each end takes out one entry: ['7', '7'], then
  // ['7'], then []. Removing every match at once would have shown the row idle during the second
  // act.
  expect([calls.length, result.current.isBusy('7')]).toEqual([2, false]);
});

test('a new invite link whose answer got lost is the one that is shared', async () => {
  await signInAs(sandbox, 'ava');
  const old = await getGroupInvite(GROUP);
  // Asking for the link and renewing it use the same route, so the requests made so far are
  // counted first.
  const before = (await sandbox.requests('POST conversation/:id/invite')).length;
  const release = await sandbox.hold('POST conversation/:id/invite');
  const renewing = renewGroupInvite(GROUP);
  await waitFor(async () =>
    expect(await sandbox.requests('POST conversation/:id/invite')).toHaveLength(before + 1),
  );
  // The first request only asks for the old link.
  await sandbox.lose('POST conversation/:id/invite');
  await release();
  const renewed = await renewing;
  // Three requests: one for the old link, the renewal whose answer is lost, and one more to learn
  // which link holds now.
  expect(await sandbox.requests('POST conversation/:id/invite')).toHaveLength(before + 3);
  // The old link shows whether the renewal took place: a link that differs from it must be the new
  // one, so no second renewal is needed.
  expect(renewed).not.toBe(old);
  expect(await getGroupInvite(GROUP)).toBe(renewed);
});

test('an invite whose answer was lost stays, and says so in the words of the app', async () => {
  await signInAs(sandbox, 'ava');
  await render(<JoinGroupScreen />, { wrapper: onScreenWith({ code: 'photo-walk' }) });
  await settle(sandbox);
  // Here the joining itself fails, unlike the lost answer to `joinInvite` above, which still gives
  // a conversation.
  await sandbox.drop('POST conversation/invite/:code/join', { times: 2 });
  await userEvent.press(await button('Join group'));
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
  // The button has to remain, so that the member can try again from the same screen.
  expect(await button('Join group')).toBeOnTheScreen();
  await settle(sandbox);
});
