/*
 * Reads and changes a group's rules, members and bans on the server. Answers pass through readers
 * before callers see them. For `set`, `ban` and `unban` the code also supplies a second look at
 * the server, through `info` or `bannedIds`, which can show that the change took effect although
 * its own answer did not arrive. `add`, `remove` and `restrict` have no such look, so their
 * failures go straight to the caller.
 */
import { isEqual } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { requireList } from '@/core/http/requireRecord';
import { answerOr, answerOrGone } from '@/core/sending/answerOr';
import { readUser } from '@/core/user/User';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

import { DELIVERY } from './chatApi';
import { type GroupRules, readGroupPermissions, readMemberRestriction } from './GroupPermissions';

/** `mute` is in seconds; 0 lifts it. */
export type Restriction = { mute: number | 'forever' } | { textOnly: boolean };

const permissionsPath = (roomId: string) => apiPath`conversation/${roomId}/permissions`;
const membersPath = (roomId: string) => apiPath`conversation/${roomId}/members`;
const memberPath = (roomId: string, userId: string) => apiPath`conversation/${roomId}/members/${userId}`;

/**
 * The restriction is spread last, so its fields win over fields of the same name in the user.
 */
function readGroupMember(value: unknown) {
  const user = readUser(value);
  return user && { ...user, ...readMemberRestriction(value) };
}

export interface Ban {
  userId: string;
  name?: string;
  username?: string;
}

/**
 * An entry without a user id gives undefined, since nothing could be unbanned by it; the names may
 * be missing.
 */
function readBan(value: unknown): Ban | undefined {
  const sent = readRecord(value);
  const userId = readId(sent.userId);
  return userId ? { userId, name: readText(sent.name), username: readText(sent.username) } : undefined;
}

const info = async (roomId: string) =>
  readGroupPermissions(unwrapData(await mainApi.get(permissionsPath(roomId))));

/**
 * The reader is a parameter because the uses differ: `bans` shows a list, while `bannedIds` draws
 * conclusions from who is absent.
 */
const fetchBans = async (roomId: string, read = readList) =>
  read(unwrapData(await mainApi.get(apiPath`conversation/${roomId}/bans`)), readBan);

/**
 * Wrapped as `{ id }`, the shape in which `answerOrGone` is given its entries.
 */
const bannedIds = async (roomId: string) =>
  (await fetchBans(roomId, requireList)).map(({ userId: id }) => ({ id }));

export const groupPerms = {
  info,
  set: (roomId: string, body: { permissions: Partial<GroupRules> }) =>
    answerOr(
      mainApi.put(permissionsPath(roomId), body).then(unwrapData).then(readGroupPermissions),
      async () => {
        const now = await info(roomId);
        // `body` may hold only some rules, so it is laid over the current ones: if nothing changes
        // by that, all that was sent already stands. With a: 1, b: 2 on the server, sending b: 2
        // matches, and b: 3 gives undefined.
        return isEqual({ ...now.permissions, ...body.permissions }, now.permissions) ? now : undefined;
      },
    ),
  async members(roomId: string, page = 1, search = '') {
    const { list, pagination } = readRecord(
      unwrapData(await mainApi.get(membersPath(roomId), { params: { page, search } })),
    );
    // Page 1 of 3 has more, page 3 has not. Without a `lastPage` the first page counts as the
    // last.
    return {
      items: readList(list, readGroupMember),
      hasMore: page < (readNumber(readRecord(pagination).lastPage) ?? 1),
    };
  },
  async add(roomId: string, userIds: readonly string[]) {
    await mainApi.post(membersPath(roomId), { userIds }, DELIVERY);
  },
  async remove(roomId: string, userId: string) {
    await mainApi.delete(memberPath(roomId, userId));
  },
  restrict: async (roomId: string, userId: string, body: Restriction) =>
    readMemberRestriction(unwrapData(await mainApi.put(`${memberPath(roomId, userId)}/restrict`, body))),
  async ban(roomId: string, userId: string) {
    const ban = mainApi.post(`${memberPath(roomId, userId)}/ban`, {});
    // Finding the user among the bans stands in for the answer; undefined means that the ban is
    // not there.
    await answerOr(ban, async () => (await bannedIds(roomId)).find(({ id }) => id === userId));
  },
  async unban(roomId: string, userId: string) {
    const lifting = mainApi.delete(`${memberPath(roomId, userId)}/ban`);
    await answerOrGone(lifting, userId, () => bannedIds(roomId));
  },
  bans: (roomId: string) => fetchBans(roomId),
};
