import { readId, readIfRecord, readList, readNumber, readRecord, readText } from '@/lib/read';

export interface SaleMove {
  /** "corveat", "corvx", or else a marketplace sale. */
  kind?: string;
  refund?: boolean;
  ref?: string;
  status?: string;
}

export interface FansMove {
  /** "fee" for the platform's commission. */
  role?: string;
  /** "renewal", "ppv_post", "tip", or else a subscription. */
  kind?: string;
  refund?: boolean;
}

/** One movement of the off-chain balance. */
export interface WalletActivityRow {
  id: string;
  /** "transfer", "topup", "spend", "reward", "sale" or "fans". */
  kind: string;
  /** What a spend or a reward was for. */
  label?: string;
  direction: 'in' | 'out';
  /** The other member's username. */
  counterpart?: string;
  token: string;
  /** Always positive: the sign comes from `direction`. */
  amount: number;
  note?: string;
  createdAt: string;
  sale?: SaleMove;
  fans?: FansMove;
  giftcard?: { value: number; currency?: string; refund?: boolean };
  bankActivationRefund?: { eur?: number };
}

function readRow(value: unknown): WalletActivityRow | undefined {
  const row = readRecord(value);
  const id = readId(row.id);
  const createdAt = readText(row.createdAt);
  if (!id || !createdAt || Number.isNaN(Date.parse(createdAt))) return undefined;

  return {
    id,
    createdAt,
    kind: readText(row.kind) ?? '',
    label: readText(row.label),
    direction: row.direction === 'in' ? 'in' : 'out',
    counterpart: readText(row.counterpart),
    token: readText(row.token) ?? '',
    amount: readNumber(row.amount) ?? 0,
    note: readText(row.note),
    sale: readIfRecord(row.sale, (sale) => ({
      kind: readText(sale.kind),
      refund: Boolean(sale.refund),
      ref: readId(sale.ref),
      status: readText(sale.status),
    })),
    fans: readIfRecord(row.fans, (fans) => ({
      role: readText(fans.role),
      kind: readText(fans.kind),
      refund: Boolean(fans.refund),
    })),
    giftcard: readIfRecord(row.giftcard, (card) => ({
      value: readNumber(card.value) ?? 0,
      currency: readText(card.currency),
      refund: Boolean(card.refund),
    })),
    bankActivationRefund: readIfRecord(row.bankActivationRefund, ({ eur }) => ({ eur: readNumber(eur) })),
  };
}

export const readActivityRows = (value: unknown) => readList(value, readRow);
