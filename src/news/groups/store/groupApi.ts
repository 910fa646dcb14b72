/*
 * Carries the group calls to the server and checks what comes back. JSON calls go through
 * `mainApi`, mostly by way of `post`, while sealed files go through `transfer`, where the status
 * has to be checked by hand. Nothing is encrypted or opened here: callers pass in ciphertext and
 * sealed files, and store the tokens and epochs that they get back.
 */
import { mainApi } from '@/core/http/apiClient';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { CodedError } from '@/core/http/CodedError';
import { apiPath } from '@/lib/apiPath';
import { parseJson, readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { readTime } from '@/lib/readTime';
import { files } from '@/platform/files';
import { transfer } from '@/platform/transfer';

import type { HiddenGroupRow } from './HiddenGroup';

const ROOT = 'corvnews/groups';
const TIMEOUT_MS = 20_000;
const TOO_BIG = 'CORVNEWS_MEDIA_TOO_BIG';
/**
 * Given options are spread over these, so { ttlHours: 24 } still asks for a single use.
 */
const USUAL_INVITE = { maxUses: 1, ttlHours: 72 };

export interface InviteOptions {
  maxUses?: number;
  ttlHours?: number;
}

const asMember = (memberToken: string) => ({ 'x-cv-member': memberToken });

/**
 * Creating a group and redeeming an invite send no member token, because their answers are what
 * hands it out.
 */
async function post(path: string, body: object, memberToken?: string) {
  const headers = memberToken ? asMember(memberToken) : undefined;
  return readRecord(unwrapData(await mainApi.post(path, body, { headers, timeoutMs: TIMEOUT_MS })));
}

/** A group that lacks any of these could never be read again. */
function required<Value>(value: Value | undefined): Value {
  // The status is 200 because the request itself went through and only its content is of no use.
  if (value === undefined) throw new CodedError('ERROR', { kind: 'unreadable', status: 200 });
  return value;
}

/**
 * The epoch is required here, since the caller files the new key under it.
 */
export async function apiCreateGroup(encMeta: string) {
  const answer = await post(ROOT, { encMeta });
  return {
    groupPublicId: required(readId(answer.groupPublicId)),
    keyEpoch: required(readNumber(answer.keyEpoch)),
    memberToken: required(readText(answer.memberToken)),
  };
}

export async function apiCreateInvite(
  groupPublicId: string,
  memberToken: string,
  options: InviteOptions = {},
) {
  const answer = await post(`${ROOT}/invite`, { groupPublicId, ...USUAL_INVITE, ...options }, memberToken);
  return required(readText(answer.inviteToken));
}

/**
 * Epoch and `encMeta` may be missing: the caller falls back on the invite's epoch, or 1, and on a
 * stock name.
 */
export async function apiRedeemInvite(inviteToken: string) {
  const answer = await post(`${ROOT}/redeem`, { inviteToken });
  return {
    groupPublicId: required(readId(answer.groupPublicId)),
    memberToken: required(readText(answer.memberToken)),
    keyEpoch: readNumber(answer.keyEpoch),
    encMeta: readText(answer.encMeta),
  };
}

/**
 * Only the id is indispensable. A row that lacks something else stays in the list, and `decodeRow`
 * finds out whether it opens.
 */
function readRow(value: unknown): HiddenGroupRow | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  return id
    ? {
        id,
        ciphertext: readText(sent.ciphertext) ?? '',
        keyEpoch: readNumber(sent.keyEpoch) ?? 0,
        createdAt: readTime(sent.createdAt),
      }
    : undefined;
}

/** Oldest first, of those that follow `sinceId`. */
export async function apiFetchMessages(
  groupPublicId: string,
  memberToken: string,
  sinceId: string | null,
  limit = 100,
): Promise<HiddenGroupRow[]> {
  const answer = await mainApi.get(apiPath`corvnews/groups/${groupPublicId}/messages`, {
    params: { sinceId, limit },
    headers: asMember(memberToken),
    timeoutMs: TIMEOUT_MS,
  });
  return readList(unwrapData(answer), readRow);
}

export async function apiPostMessage(
  groupPublicId: string,
  memberToken: string,
  message: { ciphertext: string; keyEpoch: number },
): Promise<void> {
  await post(apiPath`corvnews/groups/${groupPublicId}/messages`, message, memberToken);
}

/**
 * Answers the number of the new epoch. The body is empty: the key for it is made on the phone and
 * is not sent here.
 */
export async function apiRotateKey(groupPublicId: string, memberToken: string): Promise<number> {
  const answer = await post(apiPath`corvnews/groups/${groupPublicId}/rotate-key`, {}, memberToken);
  return required(readNumber(answer.keyEpoch));
}

export async function apiLeaveGroup(groupPublicId: string, memberToken: string): Promise<void> {
  await post(apiPath`corvnews/groups/${groupPublicId}/leave`, {}, memberToken);
}

/** Sealed files go outside the session: the member token alone speaks for them. */
export async function apiUploadBlob(
  groupPublicId: string,
  memberToken: string,
  sealed: string,
): Promise<string> {
  const { status, body } = await transfer.uploadRaw(
    FennikBaseUrl + apiPath`corvnews/groups/${groupPublicId}/blobs`,
    sealed,
    { method: 'POST', headers: { ...asMember(memberToken), 'Content-Type': 'application/octet-stream' } },
  );
  // Parsed before the status is checked, because a failed upload is explained in the body as well.
  const answer = parseJson(body);
  if (status < 200 || status > 299)
    throw new Error(readText(readRecord(answer).error) ?? 'CORVNEWS_GROUP_UNAVAILABLE');
  return required(readId(readRecord(unwrapData(answer)).blobId));
}

/** Fills the file at `sealed`. One that turns out larger than `maxBytes` is given up. */
export async function apiDownloadBlob(
  groupPublicId: string,
  memberToken: string,
  blob: string,
  sealed: string,
  maxBytes = Infinity,
): Promise<void> {
  // Lets the progress callback stop the transfer, and afterwards tells that stop from a failure of
  // the network.
  const download = new AbortController();
  // A download makes no folder.
  await files.write(sealed, '');
  const { status } = await transfer
    .download(FennikBaseUrl + apiPath`corvnews/groups/${groupPublicId}/blobs/${blob}`, sealed, {
      headers: asMember(memberToken),
      signal: download.signal,
      // With a limit of 5, five bytes may arrive and the sixth aborts. The default of Infinity is
      // never exceeded.
      onProgress: (received) => received > maxBytes && download.abort(),
    })
    .catch((error: unknown) => {
      // An aborted download rejects with an error of its own, which is replaced so that callers
      // learn the reason.
      throw download.signal.aborted ? new Error(TOO_BIG) : error;
    });
  // A refusal does not reject by itself, and the file may then hold something other than the blob.
  if (status < 200 || status > 299) throw new Error('CORVNEWS_GROUP_BLOB_NOT_FOUND');
  // Measures the finished file too, since the transfer may end before a progress report passes the
  // limit. A size that is not known counts as 0.
  if (((await files.sizeOf(sealed)) ?? 0) > maxBytes) throw new Error(TOO_BIG);
}
