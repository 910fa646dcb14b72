/*
 * Reads the loose `meta` record of a message into typed members, each through the reader for its
 * type. `readMessageMeta` first builds an object with every member, using small helpers for the
 * nested ones, and then strips those that came out undefined. What is left names only what was
 * sent in readable form.
 */
import { isUndefined, omitBy } from 'es-toolkit';

import { isRecord, readBoolean, readId, readList, readNumber, readRecord, readText } from '@/lib/read';

import { type ChatPoll, type PollResults, readChatPoll, readPollResults } from './ChatPoll';

/**
 * A place needs both coordinates. The details that a read location lacks are null rather than
 * absent.
 */
export interface MessageLocation {
  lat: number;
  lng: number;
  placeId: string | null;
  name: string | null;
  address: string | null;
  accuracyM: number | null;
  /** Only on a queued copy: the member's own position rather than a place. */
  current?: boolean;
}

/** What a message carries besides its text and file, by kind. */
export interface MessageMeta {
  forwardedFromId?: string;
  poll?: ChatPoll;
  pollResults?: PollResults;
  viewOnce?: boolean;
  viewOnceOpened?: boolean;
  viewOnceOpenedBy?: string[];
  durationMs?: number;
  waveform?: number[];
  location?: MessageLocation;
  liveLocation?: { expiresAt?: string; endedAt?: string; durationSec?: number };
  store?: { id: string; name?: string; image?: string };
  /** `outcome` is "completed", "missed" or "declined". */
  call?: { video: boolean; outcome?: string; durationSec?: number };
  storyId?: string;
  storyOwnerId?: string;
  storyIsVideo?: boolean;
  meetingId?: string;
  meetingCode?: string;
  /** Of a meeting. */
  status?: string;
  /** "starting" or "on" while it records. */
  recording?: string;
  locked?: boolean;
}

function readLocation(value: unknown): MessageLocation | undefined {
  const sent = readRecord(value);
  const lat = readNumber(sent.lat);
  const lng = readNumber(sent.lng);
  // Compared with undefined because 0 is a valid coordinate: a test for falsy values would drop
  // every place on the equator.
  if (lat === undefined || lng === undefined) return undefined;
  return {
    lat,
    lng,
    placeId: readId(sent.placeId) ?? null,
    name: readText(sent.name) ?? null,
    address: readText(sent.address) ?? null,
    accuracyM: readNumber(sent.accuracyM) ?? null,
  };
}

function readStore(value: unknown): MessageMeta['store'] {
  const sent = readRecord(value);
  const id = readId(sent.id);
  // A store without an id is dropped whole, even if it has a name.
  return id ? { id, name: readText(sent.name), image: readText(sent.image) } : undefined;
}

/** A member that was not sent stays absent, so the result can be merged over an earlier one. */
export function readMessageMeta(value: unknown): MessageMeta | undefined {
  // A missing meta gives undefined, but an empty record gives an empty object.
  if (!isRecord(value)) return undefined;
  // Poll results, openers and waveform are checked for presence before they are read.
  // `readPollResults` makes an object even of nothing, with 0 voters and `closed` false, and
  // merging that would wipe out the votes known so far.
  const { pollResults, viewOnceOpenedBy, waveform, liveLocation: live, call } = value;
  const meta: MessageMeta = {
    forwardedFromId: readId(value.forwardedFromId),
    poll: readChatPoll(value.poll),
    pollResults: pollResults ? readPollResults(pollResults) : undefined,
    viewOnce: readBoolean(value.viewOnce),
    viewOnceOpened: readBoolean(value.viewOnceOpened),
    viewOnceOpenedBy: viewOnceOpenedBy ? readList(viewOnceOpenedBy, readId) : undefined,
    durationMs: readNumber(value.durationMs),
    waveform: waveform ? readList(waveform, (level) => readNumber(level) ?? 0) : undefined,
    location: readLocation(value.location),
    liveLocation: isRecord(live)
      ? {
          expiresAt: readText(live.expiresAt),
          endedAt: readText(live.endedAt),
          durationSec: readNumber(live.durationSec),
        }
      : undefined,
    store: readStore(value.store),
    call: isRecord(call)
      ? {
          video: call.video === true,
          outcome: readText(call.outcome),
          durationSec: readNumber(call.durationSec),
        }
      : undefined,
    storyId: readId(value.storyId),
    storyOwnerId: readId(value.storyOwnerId),
    storyIsVideo: readBoolean(value.storyIsVideo),
    meetingId: readId(value.meetingId),
    meetingCode: readText(value.meetingCode),
    status: readText(value.status),
    recording: readText(value.recording),
    locked: readBoolean(value.locked),
  };
  // An undefined member would still overwrite in a merge: spreading `{ locked: undefined }` over
  // `{ locked: true }` loses the true. False and 0 are kept, as they are real values.
  return omitBy(meta, isUndefined);
}
