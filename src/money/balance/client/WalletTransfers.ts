/*
 * Finds the recipient of a transfer, sends it and reads past transfers. Each username or search
 * term passes through `withoutAt` first, so members may type a handle with or without its "@".
 */
import { readId, readList, readRecord, readText } from '@/lib/read';
import { randomUuid } from '@/platform/random';

import { readActivityRows } from './WalletActivityRow';
import { WalletError, walletApi } from './walletApi';
import type { BalanceToken } from './WalletOffline';

export interface TransferRecipient {
  id: string;
  username: string;
  fullName: string;
  avatarUrl?: string;
}

export const withoutAt = (username: string) => username.replace(/^@/, '');

function readRecipient(value: unknown): TransferRecipient | undefined {
  const user = readRecord(value);
  const id = readId(user.id);
  const username = readText(user.username);
  if (!id || !username) return undefined;
  return { id, username, fullName: readText(user.fullName) ?? username, avatarUrl: readText(user.avatarUrl) };
}

/** Transfers between members. Failures are `WalletError`s. */
export const WalletTransfers = {
  limits: () => walletApi.get('transfer/limits'),

  async recipient(username: string): Promise<TransferRecipient> {
    const found = readRecipient(
      await walletApi.get('transfer/recipient', { params: { username: withoutAt(username) } }),
    );
    // An answer without an id and a username becomes the same kind of error as a refusal, so
    // callers have one failure to handle.
    if (!found) throw new WalletError('RECIPIENT_NOT_FOUND');
    return found;
  },

  async searchRecipients(term: string): Promise<TransferRecipient[]> {
    const answer = await walletApi.get('transfer/recipients', { params: { q: withoutAt(term.trim()) } });
    return readList(readRecord(answer).users, readRecipient);
  },

  // Each call makes a new `requestId` unless it is given one, so a caller repeating the same
  // transfer must pass the earlier id.
  send: (toUsername: string, token: BalanceToken, amount: number, note?: string, requestId = randomUuid()) =>
    walletApi.post('transfer', {
      toUsername: withoutAt(toUsername),
      token,
      amount,
      note: note || undefined,
      requestId,
    }),

  history: async () => readActivityRows(readRecord(await walletApi.get('transfers')).transfers),
};
