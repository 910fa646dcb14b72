import { readId, readRecord, readText } from '@/lib/read';

export interface CallRecord {
  id: string;
  /** "ringing", then "active". Any other value means that the call is over. */
  status: string;
  video: boolean;
  isGroup: boolean;
  /** Both of a group's call only. */
  groupName?: string;
  groupAvatar?: string;
  /** Who rings, or who adds this member. */
  caller: { username: string; avatarUrl?: string };
  /** This member is being added to a call that is under way. */
  added: boolean;
}

export function readCall(value: unknown): CallRecord | undefined {
  const call = readRecord(value);
  const caller = readRecord(call.caller);
  const id = readId(call.id);
  return id
    ? {
        id,
        status: readText(call.status) ?? '',
        video: call.video === true,
        isGroup: call.isGroup === true,
        groupName: readText(call.groupName),
        groupAvatar: readText(call.groupAvatar),
        caller: { username: readText(caller.username) ?? '', avatarUrl: readText(caller.avatarUrl) },
        added: call.added === true,
      }
    : undefined;
}
