/*
 * Turns an untyped payload, from the socket or a push, into an invitation, or into undefined when
 * it lacks a usable meeting id or code.
 */
import { readId, readNumber, readRecord, readText } from '@/lib/read';

export interface MeetInvite {
  /** Of the meeting. An invitation without one is not shown. */
  meetingId: string;
  code: string;
  title?: string;
  by: { username: string; avatarUrl?: string };
}

export function readMeetInvite(value: unknown): MeetInvite | undefined {
  const { meetingId, code, title, by } = readRecord(value);
  const { username, avatarUrl } = readRecord(by);
  const meetingCode = readText(code);
  // An id of zero is refused like a missing one, since zero is falsy.
  return readNumber(meetingId) && meetingCode
    ? {
        meetingId: readId(meetingId) ?? '',
        code: meetingCode,
        title: readText(title),
        by: { username: readText(username) ?? '', avatarUrl: readText(avatarUrl) },
      }
    : undefined;
}
