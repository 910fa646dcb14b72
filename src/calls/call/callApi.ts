/*
 * Sends the requests of a call's life, from starting to ending it, and turns the answers into
 * typed values. Starting and accepting both give a CallJoin, which holds what is needed to enter
 * the room along with the call itself. The functions that take a user id ask through askAs on
 * behalf of that saved account; the others use the clients made here.
 */
import { askAs } from '@/accounts/saved/askAs';
import { type Candidate, readCandidate } from '@/calls/people/Candidate';
import { readRoomAccess, type RoomAccess } from '@/calls/room/RoomAccess';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readRecord, unwrapData } from '@/lib/read';

import { type CallRecord, readCall } from './CallRecord';

export interface CallJoin extends RoomAccess {
  call: CallRecord;
}

const SERVICE = { root: 'call/', timeoutMs: 15_000 };
const api = createCodedApi(SERVICE);
/** A refused start has its code in the message. */
const starts = createCodedApi({ ...SERVICE, words: ['message', 'error'] });
/**
 * Passed with single requests that open no room, in place of the 15 seconds of the service.
 */
const QUICK = { timeoutMs: 10_000 };

function readJoin(data: unknown): CallJoin | undefined {
  const access = readRoomAccess(data);
  const call = readCall(readRecord(data).call);
  // Both parts or nothing: access without a readable call, or a call without access, gives
  // undefined. The access is read from the top level of the answer, the call from its own field.
  return access && call && { ...access, call };
}

export const startCall = (conversationId: string, video: boolean) =>
  starts.post('start', { conversationId, video }, { read: readJoin });

export const getCall = (id: string) => api.get(apiPath`${id}`, { ...QUICK, read: readCall });

export const acceptCall = (id: string) => api.post(apiPath`${id}/accept`, {}, { read: readJoin });

export async function declineCall(id: string): Promise<void> {
  await api.post(apiPath`${id}/decline`, {}, QUICK);
}

/** The status of a call that rings for a saved account, if the service tells it. */
export async function getStatusAs(userId: string, id: string): Promise<string | undefined> {
  // This does not go through the client above, so the path has to carry the "call/" that
  // SERVICE.root adds elsewhere.
  const answer = await askAs(userId, apiPath`call/${id}`);
  // Undefined means no answer, a refusal or a call without an id. A call that merely lacks its
  // status gives an empty text, since readCall fills it in.
  return answer?.ok ? readCall(unwrapData(answer.body))?.status : undefined;
}

export const declineCallAs = (userId: string, id: string) =>
  askAs(userId, apiPath`call/${id}/decline`, { method: 'POST' });

export async function endCall(id: string): Promise<void> {
  await api.post(apiPath`${id}/end`, {}, QUICK);
}

export const endCallAs = (userId: string, id: string) =>
  askAs(userId, apiPath`call/${id}/end`, { method: 'POST' });

/** Answers how many people now ring. */
export async function addToCall(id: string, userIds: readonly string[]): Promise<number> {
  // An answer without a readable count is taken as 0, so the caller can rely on a number.
  return readNumber(readRecord(await api.post(apiPath`${id}/add`, { userIds })).added) ?? 0;
}

export async function getAddCandidates(id: string, q = ''): Promise<Candidate[]> {
  return readList(await api.get(apiPath`${id}/add-candidates`, { params: { q } }), readCandidate);
}
