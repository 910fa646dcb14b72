/*
 * Talks to the server about sending tokens between members: it searches for recipients, posts
 * transfers and reads the day's allowance. Answers are read field by field, with fallbacks for
 * other spellings and wrappers, before they become the types below. A failed transfer is reported
 * and then thrown on to the caller.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { requireRecord } from '@/core/http/requireRecord';
import { cutText } from '@/lib/cutText';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { crashReporter } from '@/platform/crashReporter';

import type { TransferMeter, TransferToken } from './transferLimits';

/**
 * Also used by `MemberPicker`, which must not claim that nobody matches a query this rule kept
 * from being sent.
 */
export const MIN_QUERY_LENGTH = 2;
export const MAX_NOTE_LENGTH = 255;

export interface UserSearchHit {
  id: string;
  username: string;
  avatarUrl?: string;
  email?: string;
}

interface InternalTransfer {
  toUserId: string;
  token: TransferToken;
  /** Decimal text. */
  amount: string;
  note?: string;
  /**
   * Passed on as given; nothing here makes one up when it is missing.
   */
  requestId?: string;
}

export interface InternalTransferResult {
  amount: string;
  token: string;
  /** The day's allowance after this transfer, when the server tells it. */
  meter: TransferMeter | undefined;
}

/**
 * An entry without any id gives no hit, as a transfer is addressed by id. A missing username
 * becomes empty text.
 */
function readHit(value: unknown): UserSearchHit | undefined {
  const user = readRecord(value);
  const id = readId(user.id ?? user._id ?? user.userId);
  if (!id) return undefined;
  return {
    id,
    username: readText(user.username ?? user.userName) ?? '',
    avatarUrl: readText(user.avatarUrl ?? user.avatar),
    email: readText(user.email),
  };
}

/**
 * Looks under `data`, then `result`, then at the answer itself, and in each takes `list` before
 * the value as a whole. So `{ data: { list: [...] } }` and `{ result: [...] }` both lead to their
 * arrays.
 */
export async function searchUsersByUsername(query: string): Promise<UserSearchHit[]> {
  const searchKey = query.trim();
  if (searchKey.length < MIN_QUERY_LENGTH) return [];
  const answer = await mainApi.get('user/', { params: { searchKey } });
  const { data, result } = readRecord(answer);
  const found = data ?? result ?? answer;
  return readList(readRecord(found).list ?? found, readHit);
}

/** The day's figures, of a transfer's answer or of a refusal's `data`. */
export function readMeter(token: TransferToken, value: unknown): TransferMeter | undefined {
  const figures = readRecord(value);
  const dailyMax = readNumber(figures.dailyMax);
  // Without a daily maximum there is no meter at all, while a maximum of 0 is a valid figure and
  // passes.
  if (dailyMax === undefined) return undefined;
  return {
    token,
    dailyMax,
    usedToday: readNumber(figures.usedTodayAfter ?? figures.usedToday) ?? 0,
    remaining: readNumber(figures.remaining) ?? 0,
  };
}

export async function transferInternal({
  toUserId,
  token,
  amount,
  note,
  requestId,
}: InternalTransfer): Promise<InternalTransferResult> {
  try {
    // An empty note becomes `undefined`, which JSON leaves out.
    const body = {
      toUserId,
      token,
      amount,
      note: cutText(note ?? '', MAX_NOTE_LENGTH) || undefined,
      requestId,
    };
    // Stands inside the `try`, so an answer that cannot be read is reported just like a failed
    // request.
    const result = requireRecord(unwrapData(await mainApi.post('user/me/transfer-internal', body)));
    return {
      amount: readId(result.amount) ?? amount,
      token: readText(result.token) ?? token,
      meter: readMeter(token, result),
    };
  } catch (error) {
    const { status, body } = readFailure(error);
    // `body` here is what `readFailure` found, not the request above. The note is not added to the
    // report.
    crashReporter.captureException(error, {
      tags: { component: 'walletTransfer', endpoint: '/user/me/transfer-internal', transfer_token: token },
      extra: { toUserId, amount, status, responseBody: body },
    });
    throw error;
  }
}
