/*
 * Blocks, unblocks and reports through the API, and reads the list of blocked members. A block or
 * unblock whose answer is lost is checked against that list before it counts as failed. The change
 * is announced to the rest of the app only after that, so a call that throws announces nothing.
 */
import { EndPoints } from '@/core/api/EndPoints';
import { Fennik } from '@/core/api/Fennik';
import { mainApi } from '@/core/http/apiClient';
import { answerOr } from '@/core/sending/answerOr';
import { announceBlock, announceUnblock } from '@/core/user/blockedMembers';
import { type Member, readMember } from '@/core/user/Member';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord, unwrapData } from '@/lib/read';
import type { Id } from '@/lib/sameId';

import type { GroupTarget, SafetyTarget } from './SafetyTarget';

const OPTIONS = { timeoutMs: 15_000 };

/** Whom this account has blocked. Nothing where the answer holds no list. */
export async function fetchBlocked(): Promise<Member[] | undefined> {
  const { users } = readRecord(unwrapData(await Fennik.getBlockUser()));
  return Array.isArray(users) ? readList(users, readMember) : undefined;
}

export const fetchBlockedIds = async () => (await fetchBlocked())?.map(({ id }) => id);

/**
 * Has three outcomes: true, false, or undefined when the answer held no list.
 */
const isBlocked = async (userId: Id) => (await fetchBlockedIds())?.includes(String(userId));

export async function blockUser(userId: Id) {
  const blocking = mainApi.post(apiPath`user/block/${userId}`, {}, OPTIONS);
  // Undefined confirms nothing, so the original failure stands.
  await answerOr(blocking, async () => (await isBlocked(userId)) || undefined);
  announceBlock(String(userId));
}

export async function unblockUser(userId: Id) {
  const unblocking = mainApi.delete(apiPath`user/block/${userId}`, OPTIONS);
  // Compares with false because an unreadable list must not pass for a successful unblock.
  await answerOr(unblocking, async () => (await isBlocked(userId)) === false || undefined);
  announceUnblock(String(userId));
}

/**
 * The endpoint gets a reason even without details: 'SPAM' is then sent as both category and
 * reason.
 */
const reportUser = (userId: Id, category: string, reason: string) =>
  mainApi.post(apiPath`report/user/${userId}`, { category, reason: reason || category }, OPTIONS);

const reportGroup = ({ id, name, avatar, description }: GroupTarget, reason: string) =>
  mainApi.post(
    EndPoints.reportGroupChats,
    {
      roomId: String(id),
      roomName: name || null,
      photoUrl: avatar || null,
      description: description || null,
      reason,
    },
    OPTIONS,
  );

/**
 * The group body has no category field, so the code travels inside the reason, as in 'SPAM: Ads'.
 */
export function reportTarget(target: SafetyTarget, code: string, typedDetails: string) {
  const details = typedDetails.trim();
  return target.kind === 'user'
    ? reportUser(target.id, code, details)
    : reportGroup(target, details ? `${code}: ${details}` : code);
}
