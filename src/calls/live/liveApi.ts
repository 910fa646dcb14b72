/*
 * Holds the requests around a live: starting, ending and joining it, its viewers, and its gifts.
 * They share one api rooted at 'live/', except endLiveAs, which asks in the name of a given user.
 * Answers with content pass through readers that turn loose data into typed values. Muting and
 * removing also go through answerOrRepeat, so that a lost answer does not count as a failure.
 */
import { askAs } from '@/accounts/saved/askAs';
import { readRoomAccess, type RoomAccess } from '@/calls/room/RoomAccess';
import { createCodedApi } from '@/core/http/createCodedApi';
import { untilGone } from '@/core/http/isGone';
import { isVerdict, readFailure } from '@/core/http/readFailure';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { apiPath } from '@/lib/apiPath';
import { readId, readIfRecord, readList, readNumber, readRecord } from '@/lib/read';
import type { Id } from '@/lib/sameId';

import { readGiftCatalog, readGiftSummary } from './gifts/LiveGift';
import { type LiveViewerInfo, readViewer } from './viewers/LiveViewerInfo';

/** The leave to enter the room of one's own live. */
export interface LiveRoomTicket extends RoomAccess {
  liveId: string;
}

export interface LiveViewers {
  /**
   * Read from the answer by itself and not taken from the list, so it can differ from
   * viewers.length.
   */
  count: number;
  viewers: LiveViewerInfo[];
}

/**
 * Replaces the api's 15 seconds for the reads below; the calls that change something keep the
 * longer time.
 */
const READ_TIMEOUT_MS = 10_000;

const api = createCodedApi({ root: 'live/', timeoutMs: 15_000, words: ['message', 'error'] });

/**
 * Gives undefined unless both the access and the id can be read, because without the id the host's
 * screen could not end the live.
 */
function readTicket(data: unknown): LiveRoomTicket | undefined {
  const access = readRoomAccess(data);
  const liveId = readId(readRecord(data).liveId);
  return access && liveId ? { ...access, liveId } : undefined;
}

/**
 * A missing title goes out as null, so the field is in the body either way.
 */
export const startLive = (title?: string) =>
  api.post('start', { title: title ?? null }, { read: readTicket });

export const endLive = (liveId: string) => api.post(apiPath`${liveId}/end`, {});

/**
 * For a host who is no longer the account in use. The path spells out 'live/' because askAs does
 * not go through the api above and its root.
 */
export const endLiveAs = (userId: string, liveId: string) =>
  askAs(userId, apiPath`live/${liveId}/end`, { method: 'POST' });

export async function joinLive(liveId: string): Promise<RoomAccess> {
  return api.post(apiPath`${liveId}/join`, {}, { read: readRoomAccess });
}

/** Whether the service says that a live is over. Rejects when it says nothing of it. */
export const isLiveOver = (liveId: string): Promise<boolean> =>
  joinLive(liveId).then(
    () => false,
    (error: unknown) => {
      // An error that is no verdict goes on to the caller, so that silence is not taken for a live
      // that still runs.
      if (!isVerdict(error)) throw error;
      const { body } = readFailure(error);
      // The code is accepted in either field. A refusal for another reason gives false: joining
      // failed, but that does not make the live over.
      return [body.error, body.message].includes('LIVE_ENDED');
    },
  );

export const fetchLiveViewers = (liveId: string, signal?: AbortSignal): Promise<LiveViewers> =>
  api.get(apiPath`${liveId}/viewers`, {
    timeoutMs: READ_TIMEOUT_MS,
    signal,
    // An unreadable count becomes 0 even when the list has entries, and a missing list becomes an
    // empty one.
    read: (data) =>
      readIfRecord(data, ({ count, viewers }) => ({
        count: readNumber(count) ?? 0,
        viewers: readList(viewers, readViewer),
      })),
  });

/** The viewer has to leave, and cannot come back. */
export const kickLiveViewer = (liveId: string, userId: string) =>
  answerOrRepeat(['live removal', liveId, userId], () =>
    untilGone(api.post(apiPath`${liveId}/viewers/${userId}/kick`, {})),
  );

/**
 * The body names the wanted state and does not toggle, so a repeat after a lost answer ends in the
 * same place. The key leaves out `on`: muting and unmuting one viewer share it.
 */
export const muteLiveViewer = (liveId: string, userId: string, on: boolean) =>
  answerOrRepeat(['live mute', liveId, userId], () =>
    api.post(apiPath`${liveId}/viewers/${userId}/mute`, { on }),
  );

/** Answers the sender's new balance, if the service tells it. */
export const sendGift = (liveId: string, giftId: Id, quantity = 1) =>
  api.post(
    apiPath`${liveId}/gift`,
    { giftId, quantity },
    { read: (data) => readIfRecord(data, ({ balance }) => ({ balance: readNumber(balance) })) },
  );

export const fetchGiftSummary = (liveId: string, signal?: AbortSignal) =>
  api.get(apiPath`${liveId}/gifts/summary`, {
    timeoutMs: READ_TIMEOUT_MS,
    signal,
    read: (data) => readIfRecord(data, readGiftSummary),
  });

export const fetchGifts = (signal?: AbortSignal) =>
  api.get('gifts', {
    timeoutMs: READ_TIMEOUT_MS,
    signal,
    read: (data) => readIfRecord(data, readGiftCatalog),
  });
