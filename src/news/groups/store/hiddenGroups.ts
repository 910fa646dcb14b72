import { CodedError } from '@/core/http/CodedError';
import { isRefusal, isVerdict } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';
import { readText } from '@/lib/read';
import { files } from '@/platform/files';
import { randomBytes } from '@/platform/random';

import { decodeRow } from './decodeRow';
import {
  apiCreateGroup,
  apiCreateInvite,
  apiDownloadBlob,
  apiFetchMessages,
  apiLeaveGroup,
  apiPostMessage,
  apiRedeemInvite,
  apiRotateKey,
  apiUploadBlob,
  type InviteOptions,
} from './groupApi';
import { changeGroup, readArchive } from './groupArchive';
import {
  buildInviteCode,
  decryptFromGroup,
  encryptForGroup,
  genGroupKey,
  openFile,
  parseInviteCode,
} from './groupCrypto';
import { newSealedFile, writeDecrypted } from './groupFiles';
import type { HiddenGroup, HiddenGroupMedia, HiddenGroupMessage, HiddenGroupPayload } from './HiddenGroup';
import type { PreparedGroupMedia } from './prepareMedia';

/** An earlier try of this member has used the invite up, and its answer never came. */
export const INVITE_LOST = 'CORVNEWS_INVITE_LOST';

const UNNAMED = 'Gruppo';
const MAX_CITY_LENGTH = 60;
const AUTHOR_ID_BYTES = 9;

const cutCity = (city: string) => city.trim().slice(0, MAX_CITY_LENGTH);

const newAuthorId = () =>
  [...randomBytes(AUTHOR_ID_BYTES)].map((byte) => byte.toString(16).padStart(2, '0')).join('');

/** The groups of this phone, the newest first. Rejects when the phone does not release them. */
export async function listGroups(): Promise<HiddenGroup[]> {
  const groups = await readArchive();
  return [...groups].sort((a, b) => b.addedAt - a.addedAt);
}

export async function getGroup(groupPublicId: string): Promise<HiddenGroup | null> {
  const groups = await readArchive();
  return groups.find((group) => group.groupPublicId === groupPublicId) ?? null;
}

async function requireGroup(groupPublicId: string): Promise<HiddenGroup> {
  const group = await getGroup(groupPublicId);
  if (!group) throw new Error('CORVNEWS_GROUP_UNKNOWN');
  return group;
}

function currentKey({ keys, keyEpoch }: HiddenGroup): string {
  const key = keys[keyEpoch];
  if (!key) throw new Error('CORVNEWS_GROUP_UNKNOWN');
  return key;
}

/** The server learns neither the name nor the key. */
export async function createHiddenGroup(name: string): Promise<HiddenGroup> {
  // A phone that can't keep the key had better not make the group.
  await readArchive();
  const key = genGroupKey();
  const answer = await apiCreateGroup(encryptForGroup(key, { name }));
  const group = { ...answer, name, keys: { [answer.keyEpoch]: key }, addedAt: Date.now() };
  return changeGroup(group.groupPublicId, () => group);
}

const nameIn = (encMeta: string | undefined, key: string) =>
  (encMeta && readText(decryptFromGroup(key, encMeta)?.name)) || UNNAMED;

/** What a try without an answer may have used up. */
const unheard = createAccountStore(() => new Set<string>());

/** The server gives a membership to one answer alone, so after a lost one only a new invite leads into the group. */
async function redeem(inviteToken: string) {
  const lost = unheard.get();
  try {
    return await apiRedeemInvite(inviteToken);
  } catch (error) {
    if (!isRefusal(error)) lost.add(inviteToken);
    throw isVerdict(error) && lost.has(inviteToken) ? new CodedError(INVITE_LOST) : error;
  }
}

/**
 * A group that is on the phone takes no key from an invite. Whoever made it up could read what this member writes next,
 * cut them off, or put words into the others' mouths. Only leaving the group first makes way for a new key.
 */
export async function joinWithInviteCode(code: string): Promise<HiddenGroup> {
  const invite = parseInviteCode(code);
  if (!invite) throw new CodedError('CORVNEWS_GROUP_BAD_INVITE');
  await readArchive();
  const { groupPublicId, memberToken, encMeta, ...answer } = await redeem(invite.t);
  // After a rotation the server's epoch may be ahead of the key in the invite.
  const keyEpoch = invite.e || answer.keyEpoch || 1;
  const addedAt = Date.now();

  return changeGroup(groupPublicId, (held) =>
    held
      ? { ...held, memberToken, addedAt }
      : {
          groupPublicId,
          memberToken,
          name: nameIn(encMeta, invite.k),
          keys: { [keyEpoch]: invite.k },
          keyEpoch,
          addedAt,
        },
  );
}

/** The code holds the current key, so it goes only to those who shall join. */
export async function createInviteCode(groupPublicId: string, options?: InviteOptions): Promise<string> {
  const group = await requireGroup(groupPublicId);
  const t = await apiCreateInvite(groupPublicId, group.memberToken, options);
  return buildInviteCode({ g: groupPublicId, k: currentKey(group), t, e: group.keyEpoch });
}

/**
 * The new key leaves the phone only in later invites, so the other members read nothing more.
 * @public No screen offers that.
 */
export async function rotateGroupKey(groupPublicId: string): Promise<HiddenGroup> {
  const { memberToken } = await requireGroup(groupPublicId);
  const keyEpoch = await apiRotateKey(groupPublicId, memberToken);
  const key = genGroupKey();
  const group = await changeGroup(
    groupPublicId,
    (held) => held && { ...held, keyEpoch, keys: { ...held.keys, [keyEpoch]: key } },
  );
  if (!group) throw new Error('CORVNEWS_GROUP_UNKNOWN');
  return group;
}

/** The group goes from the phone whatever the server says. */
export async function leaveGroup(groupPublicId: string): Promise<void> {
  const group = await getGroup(groupPublicId);
  if (!group) return;
  await apiLeaveGroup(groupPublicId, group.memberToken).catch(() => undefined);
  await changeGroup(groupPublicId, () => undefined);
}

export type GroupPrefs = Partial<Pick<HiddenGroup, 'city' | 'showCity' | 'hasSeenCityHint'>>;

export async function setGroupPrefs(groupPublicId: string, prefs: GroupPrefs): Promise<HiddenGroup | null> {
  const city = prefs.city === undefined ? {} : { city: cutCity(prefs.city) };
  return (await changeGroup(groupPublicId, (held) => held && { ...held, ...prefs, ...city })) ?? null;
}

export async function sendGroupPayload(
  groupPublicId: string,
  payload: HiddenGroupPayload,
  country?: string,
  sentAt = Date.now(),
): Promise<void> {
  await requireGroup(groupPublicId);
  const group = await changeGroup(
    groupPublicId,
    (held) => held && (held.me ? held : { ...held, me: newAuthorId() }),
  );
  if (!group) throw new Error('CORVNEWS_GROUP_UNKNOWN');

  const envelope = {
    v: 2,
    ...payload,
    sentAt,
    c: country?.slice(0, 2).toUpperCase() || null,
    city: (group.showCity !== false && group.city && cutCity(group.city)) || null,
    me: group.me,
  };
  await apiPostMessage(groupPublicId, group.memberToken, {
    ciphertext: encryptForGroup(currentKey(group), envelope),
    keyEpoch: group.keyEpoch,
  });
}

/** @public A text that answers no other message. The chat sends its own through `sendGroupPayload`. */
export const sendGroupMessage = (
  groupPublicId: string,
  text: string,
  alias?: string | null,
  country?: string,
) => sendGroupPayload(groupPublicId, { k: 'text', text, alias: alias ?? null, re: null }, country);

export async function uploadGroupMedia(
  groupPublicId: string,
  { sealed, ref }: PreparedGroupMedia,
): Promise<HiddenGroupMedia> {
  try {
    const { memberToken } = await requireGroup(groupPublicId);
    return { ...ref, blob: await apiUploadBlob(groupPublicId, memberToken, sealed) };
  } finally {
    files.remove(sealed).catch(() => undefined);
  }
}

/** Answers the address of the decrypted copy. */
export async function downloadGroupMedia(
  groupPublicId: string,
  { blob, key }: HiddenGroupMedia,
  maxBytes?: number,
): Promise<string> {
  const { memberToken } = await requireGroup(groupPublicId);
  const sealed = newSealedFile();
  try {
    await apiDownloadBlob(groupPublicId, memberToken, blob, sealed, maxBytes);
    const plain = await openFile(sealed, key);
    if (!plain) throw new Error('CORVNEWS_MEDIA_DECRYPT');
    return await writeDecrypted(plain);
  } finally {
    files.remove(sealed).catch(() => undefined);
  }
}

/** At most 100 messages, oldest first, of those that follow `sinceId`. */
export async function loadGroupMessages(
  groupPublicId: string,
  sinceId: string | null,
): Promise<HiddenGroupMessage[]> {
  const { memberToken, keys } = await requireGroup(groupPublicId);
  const rows = await apiFetchMessages(groupPublicId, memberToken, sinceId);
  return rows.map((row) => decodeRow(row, keys[row.keyEpoch]));
}
