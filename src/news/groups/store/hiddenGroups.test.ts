/*
 * Runs the group module from end to end against a sandbox server and a simulated device.
 * `startPhone` loads the module afresh, which empties its cached archive, while the secure store
 * and the server keep their contents. So a second call alone is a restart of the same phone, and a
 * second call after the store's entry was deleted is another phone. Module instances started
 * earlier go on with the archive they hold in memory.
 */
import { secretbox } from '@noble/ciphers/salsa.js';
import { base64 } from '@scure/base';

import { notifyAccountChange } from '@/lib/accountChange';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { foldMessages } from './foldMessages';
import { buildInviteCode, genGroupKey, openFile, parseInviteCode, sealFile } from './groupCrypto';
import { newSealedFile, writeDecrypted } from './groupFiles';
import type * as Groups from './hiddenGroups';
import { prepareMedia } from './prepareMedia';

const sandbox = setUpSandbox();

/** A phone of its own: the archive is read anew from the secure store. */
function startPhone(): typeof Groups {
  let groups: typeof Groups | undefined;
  // `isolateModules` runs its callback at once, so `groups` is set by the time it is returned.
  jest.isolateModules(() => (groups = require('./hiddenGroups')));
  return groups!;
}

const say = (text: string) => ({ k: 'text', text, re: null }) as const;
/**
 * A message that does not open shows as null, which keeps its place and tells it from an empty
 * text.
 */
const textsOf = async (groups: typeof Groups, id: string) =>
  (await groups.loadGroupMessages(id, null)).map(({ text, decrypted }) => (decrypted ? text : null));

beforeEach(() => signInAs(sandbox));

it('is read by those who were invited, and by nobody else', async () => {
  const phone = startPhone();
  const { groupPublicId: id } = await phone.createHiddenGroup('Harbour watch');
  // The country is cut to two letters and put in capitals, so 'ita' arrives as 'IT'.
  await phone.sendGroupPayload(id, say('Meet at the pier'), 'ita');
  const code = await phone.createInviteCode(id);

  // Without this entry the next phone starts with no groups and no keys, and has only the invite
  // to go by.
  device.secureStore.entries.delete('com.corvanta.app.corvnews.groups.v1');
  await signInAs(sandbox, 'liam');
  const other = startPhone();
  const joined = await other.joinWithInviteCode(`Join me: https://corvanta.example/corvnews/join#${code}`);
  expect(joined).toMatchObject({ groupPublicId: id, name: 'Harbour watch' });
  expect(await other.loadGroupMessages(id, null)).toEqual([
    expect.objectContaining({ text: 'Meet at the pier', country: 'IT', city: null }),
  ]);

  const held = JSON.stringify(await sandbox.read('news/groups'));
  expect(held).not.toMatch(/Harbour|pier/);
  // An invite admits once unless told otherwise. The server is asked before the archive is
  // changed, so the second try fails even though the group is already held.
  await expect(other.joinWithInviteCode(code)).rejects.toThrow();
});

it('keeps its groups through a restart and a sign-out', async () => {
  const { groupPublicId: id } = await startPhone().createHiddenGroup('Old friends');
  // Spaces are trimmed first and the rest is cut to 60, so the two leading spaces cost none of the
  // 70 letters.
  await startPhone().setGroupPrefs(id, { city: `  ${'x'.repeat(70)}`, showCity: false });
  notifyAccountChange();
  expect(await startPhone().listGroups()).toEqual([
    expect.objectContaining({ name: 'Old friends', city: 'x'.repeat(60), showCity: false }),
  ]);
});

it('writes nothing over an archive that could not be read', async () => {
  await startPhone().createHiddenGroup('First');
  const phone = startPhone();
  device.secureStore.failNext('read');
  // The archive is read before the server is asked, so this failure leaves no group behind on
  // either side.
  await expect(phone.createHiddenGroup('Second')).rejects.toThrow();
  // A failed read is not cached, so the same phone reads again and adds to 'First' instead of
  // replacing it.
  await phone.createHiddenGroup('Third');
  // Sorted by name, so that the result does not depend on when the groups were added.
  expect((await startPhone().listGroups()).map(({ name }) => name).sort()).toEqual(['First', 'Third']);
});

it('reads on after a rotation only with a new invite, once the group was left', async () => {
  const phone = startPhone();
  const { groupPublicId: id } = await phone.createHiddenGroup('Rota');
  await phone.sendGroupPayload(id, say('before'));
  // The author id is made with the first message sent, so it would still be missing before that.
  const me = (await phone.getGroup(id))?.me;
  const early = await phone.createInviteCode(id);
  await phone.rotateGroupKey(id);
  await phone.sendGroupPayload(id, say('after'));
  const late = await phone.createInviteCode(id);
  expect(parseInviteCode(late)).toMatchObject({ e: 2 });

  // `phone` keeps its groups in memory and can go on reading below, although the stored entry is
  // gone.
  device.secureStore.entries.delete('com.corvanta.app.corvnews.groups.v1');
  const other = startPhone();
  // The server is at the second key by now, but this invite holds the first.
  await other.joinWithInviteCode(early);
  // The early invite brought the key of epoch 1 alone, so the row of epoch 2 finds no key.
  expect(await textsOf(other, id)).toEqual(['before', null]);
  // Joining again while the group is held would keep the old keys and ignore the one in the late
  // invite.
  await other.leaveGroup(id);
  await other.joinWithInviteCode(late);
  // Leaving removed the first key along with the record, so now the earlier message is the one
  // that stays closed.
  expect(await textsOf(other, id)).toEqual([null, 'after']);
  // Rotation adds a key beside the old ones, so the member who rotated reads both epochs.
  expect(await textsOf(phone, id)).toEqual(['before', 'after']);
  // Nine random bytes, written as two hex digits each, give 18 characters.
  expect(me).toMatch(/^[\da-f]{18}$/);
});

it('takes no key for a group that it has, whatever an invite or the server says', async () => {
  const phone = startPhone();
  const { groupPublicId: id, keys, keyEpoch } = await phone.createHiddenGroup('Pier');
  const invite = parseInviteCode(await phone.createInviteCode(id))!;
  // The token is real, so the server leads back to the held group, while the id, key and epoch in
  // the code are invented.
  const madeUp = buildInviteCode({ ...invite, g: 'another', k: genGroupKey(), e: 9 });
  expect(await phone.joinWithInviteCode(madeUp)).toMatchObject({ name: 'Pier', keys, keyEpoch });
});

it('names a decrypted file by its content', async () => {
  const phone = startPhone();
  const { groupPublicId: id } = await phone.createHiddenGroup('Clips');
  const sealed = newSealedFile();
  // Sealed directly, so the content is a playlist whatever `ref` claims. It matches no known
  // beginning and ends up as 'bin', despite the video type and the name.
  const key = await sealFile(device.files.add('x', '#EXTM3U\nhttps://who.reads.example/'), sealed);
  const ref = { kind: 'video', mime: 'video/mp4', name: 'x.m3u8', key } as const;
  const copy = await phone.downloadGroupMedia(id, await phone.uploadGroupMedia(id, { sealed, ref }));
  expect(copy).toMatch(/\.bin$/);
});

it('tells an altered message, and leaves although the server fails', async () => {
  const phone = startPhone();
  const { groupPublicId: id } = await phone.createHiddenGroup('Brief');
  await phone.sendGroupPayload(id, say('true'));
  const [message] = await phone.loadGroupMessages(id, null);
  // The changed bytes no longer fit their tag, so the message fails to open instead of showing
  // other text.
  await sandbox.run('news/groups/alter', { messageId: message!.id });
  expect(await textsOf(phone, id)).toEqual([null]);

  // The refusal is swallowed by `leaveGroup`, which takes the record off the phone all the same.
  await sandbox.fail('POST corvnews/groups/:id/leave', { status: 500 });
  await phone.leaveGroup(id);
  expect(await phone.listGroups()).toEqual([]);
});

it('sends a photo sealed, and leaves no plain copy behind', async () => {
  const phone = startPhone();
  const { groupPublicId: id } = await phone.createHiddenGroup('Photos');
  const uri = device.files.add('pier.jpg', 'GPS 45.65 13.77');
  const media = await phone.uploadGroupMedia(id, await prepareMedia({ uri, type: 'image/jpeg' }));
  // The sealed file is removed after the upload, so only the source photo remains.
  expect(device.files.uris()).toEqual([uri]);
  // 'GPS' is R1BT in base64. It starts at byte 9 of 'image of GPS', a multiple of three, so a
  // plain copy in base64 would contain just these four characters.
  expect(JSON.stringify(await sandbox.read('news/groups'))).not.toContain(btoa('GPS').slice(0, 4));

  const copy = await phone.downloadGroupMedia(id, media);
  expect(device.files.read(copy).toString()).toBe('image of GPS 45.65 13.77');
  // The nonce and the tag alone take 40 bytes, so any sealed file exceeds a limit of 5.
  await expect(phone.downloadGroupMedia(id, media, 5)).rejects.toThrow();

  // The stated size is enough for a refusal, although the file itself holds only a few bytes.
  await expect(prepareMedia({ uri, fileSize: 30_000_000 })).rejects.toThrow('CORVNEWS_MEDIA_TOO_BIG_image');
});

it('seals a video that is too large to be read at once, in the form that every phone knows', async () => {
  const film = Buffer.alloc(5 * 1024 * 1024, 7);
  const sealed = newSealedFile();
  const key = await sealFile(device.files.add('film.mp4', film), sealed);
  const bytes = device.files.read(sealed);
  // Opened with the library's own box, not with `openFile`, to prove the layout: a nonce of 24
  // bytes, then the tag, then the sealed bytes.
  const box = secretbox(base64.decode(key), bytes.subarray(0, 24));
  expect(film.equals(box.open(bytes.subarray(24)))).toBe(true);

  const copy = await writeDecrypted((await openFile(sealed, key))!);
  expect(film.equals(device.files.read(copy))).toBe(true);
});

it('counts reactions, answers, votes and pins by their latest word', async () => {
  const phone = startPhone();
  const { groupPublicId: id } = await phone.createHiddenGroup('Counting');
  await phone.sendGroupPayload(id, { k: 'poll', poll: { q: 'When?', o: ['now', 'later'] }, re: null });
  const [poll] = await phone.loadGroupMessages(id, null);
  const t = poll!.id;
  // The second vote replaces the first, so the counts end as [0, 1] and not [1, 1].
  for (const i of [0, 1]) await phone.sendGroupPayload(id, { k: 'vote', t, i, re: null });
  // The second thumb takes back the first, which leaves only the flame with a count of 1.
  for (const e of ['👍', '👍', '🔥']) await phone.sendGroupPayload(id, { k: 'react', t, e, re: null });
  await phone.sendGroupPayload(id, { k: 'pin', t, on: true, re: null });
  // An answer to something that is no event counts for nothing.
  await phone.sendGroupPayload(id, { k: 'rsvp', t, a: 'yes', re: null });

  // The author id is needed for `mine`; without it the counts would be the same but the member's
  // own vote would be null.
  const fold = foldMessages(await phone.loadGroupMessages(id, null), (await phone.getGroup(id))?.me);
  expect(fold.votes.get(t)).toEqual({ counts: [0, 1], mine: 1 });
  expect([...fold.reactions.get(t)!]).toEqual([['🔥', 1]]);
  expect(fold.pinned.map((message) => message.id)).toEqual([t]);
  expect(fold.rsvp.size).toBe(0);
  // Of the eight messages sent, only the poll is shown; the other seven act on it.
  expect(fold.visible).toHaveLength(1);
});
