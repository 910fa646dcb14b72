/*
 * Runs the folder edits against a sandbox server and checks what ends up there, in the hook and in
 * the phone's storage. The edits go through folderEdits, with or without useChatFolders mounted,
 * while the sandbox makes requests fail, drop or wait. An upload may still be under way when an
 * edit resolves, so the names on the server are polled, not read once. Each test starts with ava
 * signed in, and actAs plays her other phone, which changes the server's list behind this one's
 * back.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { SocketUtil } from '@/core/socket/SocketUtil';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { type ChatFolder, roomInFolder } from './ChatFolder';
import { createFolder, deleteFolder, renameFolder, toggleChatInFolder } from './folderEdits';
import { getFolders, useChatFolders } from './folderStore';
import { forgetFoldersWithAccount } from './storedFolders';

const sandbox = setUpSandbox();
const PATH = '/api/conversation/folders';
const WORK: ChatFolder = { id: 'work', name: 'Work', emoji: '💼', conversationIds: [] };

/**
 * Asks the server as the member, past the folder store, so that the check does not rest on what
 * the phone believes.
 */
const onServer = async (member: string) =>
  (await sandbox.actAs<{ data: { folders: ChatFolder[] } }>(member, 'GET', PATH)).data.folders;
/**
 * The order of the names counts too. It passes as soon as the server's list matches once.
 */
const expectNamesOnServer = (member: string, names: string[]) =>
  waitFor(async () => expect((await onServer(member)).map(({ name }) => name)).toEqual(names));

// Registered before the first sign-in; the test of the next account rests on it.
forgetFoldersWithAccount();
beforeEach(() => signInAs(sandbox, 'ava'));

test('edits made while the server’s list is unknown are added to it, not put in its place', async () => {
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [WORK] });
  // With the load failing, the phone does not know of Work when Family is made, and uploading its
  // own list alone would wipe Work out.
  await sandbox.fail('GET conversation/folders');
  await createFolder('Family');
  await createFolder('Friends');
  await expectNamesOnServer('ava', ['Work', 'Family', 'Friends']);

  await toggleChatInFolder('work', '501');
  // The blanks around the name have to go, while the emoji and the chat added just before have to
  // stay.
  await renameFolder('work', ' Office ');
  await expectNamesOnServer('ava', ['Office', 'Family', 'Friends']);
  expect((await onServer('ava'))[0]).toMatchObject({ emoji: '💼', conversationIds: ['501'] });
});

test('a garbled list is none, so no upload replaces the server’s', async () => {
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [WORK] });
  // An object with no folders in it. Taken for an empty list, it would let the upload of Family
  // replace Work.
  await sandbox.answer('GET conversation/folders', {});
  await createFolder('Family');
  await waitFor(async () => expect(await sandbox.requests('GET conversation/folders')).toHaveLength(1));
  await createFolder('Friends');
  await expectNamesOnServer('ava', ['Work', 'Family', 'Friends']);
});

test('a folder whose upload failed is on the server before the next start asks for the list', async () => {
  await sandbox.drop('PUT conversation/folders');
  await createFolder('Family');
  await expectNamesOnServer('ava', ['Family']);

  await renderHook(useChatFolders);
  await sandbox.drop('PUT conversation/folders', { times: 2 });
  await createFolder('Friends');
  // Four in all: Family took one dropped upload and one that arrived, Friends two dropped ones.
  // Connecting then has to bring Friends up without another edit.
  await waitFor(async () => expect(await sandbox.requests('PUT conversation/folders')).toHaveLength(4));
  await SocketUtil.connect();
  await expectNamesOnServer('ava', ['Family', 'Friends']);
  SocketUtil.disconnect();
});

test('edits made without a line outlive the app, and undo nothing of another phone', async () => {
  const old = { ...WORK, id: 'old' };
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [WORK, old] });
  const first = await renderHook(useChatFolders);
  await waitFor(() => expect(first.result.current).toHaveLength(2));
  await sandbox.drop('PUT conversation/folders', { times: 99 });
  await createFolder('Family');
  await toggleChatInFolder('work', '501');
  await deleteFolder('old');
  // The uploads have to be tried and lost before the hook goes, so that the edits are left to
  // storage.
  await waitFor(async () => expect(await sandbox.requests('PUT conversation/folders')).toHaveLength(7));
  await first.unmount();

  // Nothing but the phone's storage outlives this.
  await signInAs(sandbox, 'ava');
  await sandbox.restore();
  // The other phone has renamed work, put 502 in it and added New, and it still has old. Only this
  // phone's three edits may be laid over that: 501 joins 502, old goes and Family comes last,
  // while Office and New stay.
  const others = [
    { ...WORK, name: 'Office', conversationIds: ['502'] },
    old,
    { ...WORK, id: 'new', name: 'New' },
  ];
  await sandbox.actAs('ava', 'PUT', PATH, { folders: others });
  await renderHook(useChatFolders);
  await expectNamesOnServer('ava', ['Office', 'New', 'Family']);
  expect((await onServer('ava'))[0]?.conversationIds).toEqual(['501', '502']);
});

test('what another phone changed unheard, while this one had no socket, outlives an edit', async () => {
  await createFolder('Family');
  await expectNamesOnServer('ava', ['Family']);
  // No socket is connected, so the phone still believes in Family, which must not come back when
  // Friends is uploaded.
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [WORK] });
  await createFolder('Friends');
  await expectNamesOnServer('ava', ['Work', 'Friends']);

  const { result } = await renderHook(useChatFolders);
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [WORK] });
  await SocketUtil.connect();
  await waitFor(() => expect(result.current).toHaveLength(1));
  await createFolder('Sport');
  await expectNamesOnServer('ava', ['Work', 'Sport']);
  SocketUtil.disconnect();
});

test('a slow answer does not undo what another phone has changed meanwhile', async () => {
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [WORK] });
  await SocketUtil.connect();
  const release = await sandbox.holdAnswer('GET conversation/folders');
  const { result } = await renderHook(useChatFolders);
  // The load must be under way before the other phone writes, or its answer would hold 501 already
  // and prove nothing.
  await waitFor(async () => expect(await sandbox.requests('GET conversation/folders')).toHaveLength(1));
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [{ ...WORK, conversationIds: ['501'] }] });
  await waitFor(() => expect(result.current).toMatchObject([{ conversationIds: ['501'] }]));
  await release();
  // Had the late answer won, this upload would take 501 out again.
  await renameFolder('work', 'Office');
  await expectNamesOnServer('ava', ['Office']);
  expect(await onServer('ava')).toMatchObject([{ conversationIds: ['501'] }]);
  SocketUtil.disconnect();
});

test('the next account neither sees nor uploads the folders', async () => {
  await createFolder('Private');
  await expectNamesOnServer('ava', ['Private']);
  // If anything of ava's list were left, it would show here and go up together with Running.
  await signInAs(sandbox, 'liam');
  expect(await getFolders()).toEqual([]);
  await createFolder('Running');
  await expectNamesOnServer('liam', ['Running']);
});

test('a stored list is cut to 20 sound folders, and a 21st is refused', async () => {
  const many = Array.from({ length: 25 }, (_, index) => ({ id: `f${index}`, name: 'Folder' }));
  // Written straight to storage, past the edits. The record without an id does not count towards
  // the 20, so f0 to f19 remain.
  device.storage.values.set('@cvrq_chat_folders', JSON.stringify([{ name: 'No id' }, ...many]));
  expect(await createFolder('One more')).toBeUndefined();
  expect((await getFolders()).map(({ id }) => id)).toEqual(many.slice(0, 20).map(({ id }) => id));
});

// The room is always group 7. Being listed takes it in, but excludeIds wins over conversationIds.
// UNREAD alone takes it with 3 unread; UNREAD with PRIVATE does not take a group with 0. A folder
// without rules takes nothing, not even a room with news.
test.each<[Partial<ChatFolder>, number, boolean]>([
  [{}, 3, false],
  [{ conversationIds: ['7'] }, 0, true],
  [{ conversationIds: ['7'], excludeIds: ['7'] }, 0, false],
  [{ includeTypes: ['UNREAD'] }, 3, true],
  [{ includeTypes: ['UNREAD', 'PRIVATE'] }, 0, false],
  [{ includeTypes: ['GROUP'] }, 0, true],
])('the rules %j take a group with %d unread: %p', (rules, unseenCount, belongs) => {
  expect(roomInFolder({ id: '7', type: 'GROUP', unseenCount }, { ...WORK, ...rules })).toBe(belongs);
});
