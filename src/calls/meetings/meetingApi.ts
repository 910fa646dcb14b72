/*
 * Sends the requests of meetings and reads their answers into typed records. Much of it deals with
 * answers that get lost on the way: a host's acts that may run twice are repeated, while a
 * recording is checked by reading the meeting back. It also declares the meeting events of the
 * socket, which the screens listen to.
 */
import { type Candidate, readCandidate } from '@/calls/people/Candidate';
import { readRoomAccess, type RoomAccess } from '@/calls/room/RoomAccess';
import { createCodedApi } from '@/core/http/createCodedApi';
import { untilGone } from '@/core/http/isGone';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { createMaker } from '@/core/sending/createMaker';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readRecord } from '@/lib/read';

import { isRecording, type MeetingRecord, readMeeting } from './MeetingRecord';

export interface MeetingAccess extends RoomAccess {
  meeting: MeetingRecord;
}

/**
 * Merges the meeting events into the socket's own list of events. Their payloads stay unknown, so
 * a listener has to read them before it can use a field.
 */
declare module '@/core/socket/socketEvents' {
  interface ServerEvents {
    MEETING_UPDATED: unknown;
    MEETING_ENDED: unknown;
    MEETING_INVITE: unknown;
    MEETING_INVITE_CLOSED: unknown;
  }
}

const api = createCodedApi({ root: 'meeting/', timeoutMs: 15_000 });

/**
 * Both halves must be readable. Without the access or without the meeting the result is undefined,
 * so a caller never gets one half alone.
 */
function readAccess(data: unknown): MeetingAccess | undefined {
  const access = readRoomAccess(data);
  const meeting = readMeeting(readRecord(data).meeting);
  return access && meeting && { ...access, meeting };
}

export const startMeeting = (conversationId: string, title?: string) =>
  api.post('start', { conversationId, title }, { read: readAccess });

export async function joinMeeting(code: string): Promise<MeetingAccess> {
  return api.post(apiPath`${code}/join`, {}, { read: readAccess });
}

export const getMeeting = (code: string) => api.get(apiPath`${code}`, { read: readMeeting });

/**
 * The record sits in the answer's meeting field here, whereas getMeeting reads it from the answer
 * itself.
 */
const createMeetRoom = (title?: string) =>
  api.post('room', { title }, { read: (data) => readMeeting(readRecord(data).meeting) });

export async function listMeetRooms(): Promise<MeetingRecord[]> {
  return readList(await api.get('rooms/active'), readMeeting);
}

/** Rooms that belong to no chat. */
export const newMeetRooms = createMaker<MeetingRecord, { title?: string }, MeetingRecord>({
  kind: 'meet-room',
  list: listMeetRooms,
  create: ({ title }) => createMeetRoom(title),
  // The title is all that is compared, so a room sent without one matches a room whose title is
  // undefined too.
  isIt: (room, sent) => room.title === sent.title,
});

/** Answers how many people were really invited. */
export async function inviteToMeeting(id: string, userIds: readonly string[]): Promise<number> {
  // An answer without a readable count is taken as nobody invited; a request that fails still
  // rejects.
  return readNumber(readRecord(await api.post(apiPath`${id}/invite`, { userIds })).invited) ?? 0;
}

export async function getInviteCandidates(id: string, q = ''): Promise<Candidate[]> {
  return readList(await api.get(apiPath`${id}/invite-candidates`, { params: { q } }), readCandidate);
}

/**
 * Sends the wanted state and not a toggle, so a repeat after a lost answer leaves the lock as it
 * was asked for.
 */
export const lockMeeting = (id: string, locked: boolean) =>
  answerOrRepeat(['meeting lock', id], () => api.post(apiPath`${id}/lock`, { locked }));

/** Without an identity, everybody. */
export const muteInMeeting = (id: string, identity?: string) =>
  answerOrRepeat(['meeting mute', id, identity], () =>
    api.post(apiPath`${id}/mute`, identity ? { identity } : {}),
  );

/**
 * When the first request did its work and only the answer got lost, the repeat may find the person
 * gone already. untilGone lets that count as done.
 */
export const removeFromMeeting = (id: string, identity: string) =>
  answerOrRepeat(['meeting removal', id, identity], () =>
    untilGone(api.post(apiPath`${id}/remove`, { identity })),
  );

/**
 * Not wrapped in a repeat like its neighbours, so a failure goes straight to the caller.
 */
export const inviteToSpeak = (id: string, identity: string) =>
  api.post(apiPath`${id}/invite-speak`, { identity });

export const endMeeting = (id: string) =>
  answerOrRepeat(['meeting end', id], () => api.post(apiPath`${id}/end`, {}));

/** It is not repeated, since a second film would begin. */
export const setRecording = ({ id, code }: Pick<MeetingRecord, 'id' | 'code'>, records: boolean) =>
  answerOr(api.post(apiPath`${id}/record/${records ? 'start' : 'stop'}`, {}), async () => {
    const meeting = await getMeeting(code);
    // Yields true when the meeting is in the wanted state, and undefined otherwise, which leaves
    // the failure standing. After a lost answer to a start, a meeting that is recording gives true
    // === true; one that is not gives false, turned into undefined.
    return (meeting && isRecording(meeting) === records) || undefined;
  });

/**
 * Resolves even when the request fails, so a caller need not catch anything.
 */
export async function declineMeetInvite(id: string): Promise<void> {
  // The invitation is gone from this phone either way.
  await api.post(apiPath`${id}/invite/decline`, {}).catch(() => undefined);
}
