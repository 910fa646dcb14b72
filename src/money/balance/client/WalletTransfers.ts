import { readId, readList, readRecord, readText } from '@/lib/read';
import { randomUuid } from '@/platform/random';

import { readActivityRows } from './WalletActivityRow';
import type { BalanceToken } from './WalletOffline';
import { WalletError, walletRequest } from './walletRequest';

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
  limits: () => walletRequest.get('transfer/limits'),

  async recipient(username: string): Promise<TransferRecipient> {
    const found = readRecipient(
      await walletRequest.get('transfer/recipient', { username: withoutAt(username) }),
    );
    if (!found) throw new WalletError('RECIPIENT_NOT_FOUND');
    return found;
  },

  async searchRecipients(term: string): Promise<TransferRecipient[]> {
    const answer = await walletRequest.get('transfer/recipients', { q: withoutAt(term.trim()) });
    return readList(readRecord(answer).users, readRecipient);
  },

  send: (toUsername: string, token: BalanceToken, amount: number, note?: string, requestId = randomUuid()) =>
    walletRequest.post('transfer', {
      toUsername: withoutAt(toUsername),
      token,
      amount,
      note: note || undefined,
      requestId,
    }),

  history: async () => readActivityRows(readRecord(await walletRequest.get('transfers')).transfers),
};
