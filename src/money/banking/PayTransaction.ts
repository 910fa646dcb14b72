/*
 * Turns a raw history answer into a typed page. `readHistoryPage` unwraps the answer, reads the
 * rows through `readPayTransaction` and takes the two page numbers, which may be undefined. Fields
 * are picked one by one, so whatever else a row carries is left behind.
 */
import type { TransactionHistoryPage } from '@/core/store/slices/bankingSlice';
import { isRecord, readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

/** One row of the paged histories: a pay-in, a pay-out, a swap or a transfer. */
export interface PayTransaction {
  id: string;
  /** "SWAP", "INTERNAL_TRANSFER", "PAY_OUT" or "EXTERNAL_PAYMENT". */
  txType?: string;
  changeType?: string;
  type?: string;
  isExternal?: boolean;
  userInfo?: { username?: string; avatarUrl?: string };
  /**
   * It is 0 where the row has no readable number, while `txFees` stays undefined in that case.
   */
  amount: number;
  txFees?: number;
  /** An ISO time, or milliseconds since the epoch. */
  txAt: string | number;
  tokenSymbol?: string;
  tokenId?: string;
}

function readPayTransaction(value: unknown): PayTransaction | undefined {
  const { userInfo, ...row } = readRecord(value);
  const id = readId(row.id);
  // Only a missing id gives up the row. Other gaps are filled or left undefined; a time that
  // cannot be read becomes 0.
  if (!id) return undefined;
  return {
    id,
    txType: readId(row.txType),
    changeType: readId(row.changeType),
    type: readId(row.type),
    isExternal: Boolean(row.isExternal),
    userInfo: isRecord(userInfo)
      ? { username: readText(userInfo.username), avatarUrl: readText(userInfo.avatarUrl) }
      : undefined,
    amount: readNumber(row.amount) ?? 0,
    txFees: readNumber(row.txFees),
    txAt: readNumber(row.txAt) ?? readText(row.txAt) ?? 0,
    tokenSymbol: readText(row.tokenSymbol),
    tokenId: readId(row.tokenId),
  };
}

export function readHistoryPage(answer: unknown): TransactionHistoryPage {
  const page = readRecord(unwrapData(answer));
  const { currentPage, lastPage } = readRecord(page.pagination);
  return {
    histories: readList(page.histories, readPayTransaction),
    pagination: { currentPage: readNumber(currentPage), lastPage: readNumber(lastPage) },
  };
}
