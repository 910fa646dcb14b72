/*
 * Turns an untyped answer into a `MeetingRecord` and compares what such records hold. A missing id
 * or code refuses the whole record, while the other fields fall back to a neutral value or stay
 * undefined.
 */
import { readId, readNumber, readRecord, readText } from '@/lib/read';

export interface MeetingRecord {
  id: string;
  code: string;
  title?: string;
  link: string;
  locked: boolean;
  /** "starting" and "on" while it records. */
  recording?: string;
  maxParticipants: number;
  isHost: boolean;
  /** "active" while it runs. */
  status?: string;
  /** How many people are in the room. */
  participants: number;
  /** The film of a meeting that is over. */
  recordingUrl?: string;
}

/**
 * `locked` and `isHost` need a literal `true`; a 1 or "true" counts as false. A `maxParticipants`
 * of 0 can also mean that no number could be read.
 */
export function readMeeting(value: unknown): MeetingRecord | undefined {
  const meeting = readRecord(value);
  const id = readId(meeting.id);
  const code = readText(meeting.code);
  return id && code
    ? {
        id,
        code,
        title: readText(meeting.title),
        link: readText(meeting.link) ?? '',
        locked: meeting.locked === true,
        recording: readText(meeting.recording),
        maxParticipants: readNumber(meeting.maxParticipants) ?? 0,
        isHost: meeting.isHost === true,
        status: readText(meeting.status),
        participants: readNumber(meeting.participants) ?? 0,
        recordingUrl: readText(meeting.recordingUrl),
      }
    : undefined;
}

export const isRecording = ({ recording }: { recording?: string }) =>
  recording === 'on' || recording === 'starting';

/**
 * 'abc123' and 'ABC123' are the same code. Two missing codes are not, because `one` has to be
 * there first.
 */
export const isSameCode = (one: string | null | undefined, other: string | null | undefined) =>
  Boolean(one) && one?.toUpperCase() === other?.toUpperCase();
