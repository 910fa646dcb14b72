/*
 * Reads the server's answer about a creator's income into typed totals and a list of recent
 * payments. readCreatorEarnings is the entry point and passes each recent item through
 * readPayment.
 */
import { readId, readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

export interface CreatorPayment {
  id: string;
  kind: string;
  username: string;
  createdAt?: string;
  /** What is left after the commission, in `token`. */
  creatorAmount: number;
  /**
   * Payments may be in different tokens, so amounts can be summed only among equal tokens.
   */
  token: string;
}

export interface CreatorEarnings {
  activeSubscribers: number;
  /** Subscribers who turned renewal off. */
  cancelling: number;
  /**
   * Stays undefined when the server sends no number, which keeps "unknown" apart from a commission
   * of 0.
   */
  commissionPct?: number;
  byKind: { grossEur: number }[];
  recent: CreatorPayment[];
}

/**
 * A payment without a readable id yields undefined. Other gaps are filled: a missing amount
 * becomes 0 and missing texts become empty strings.
 */
function readPayment(value: unknown): CreatorPayment | undefined {
  const payment = readRecord(value);
  const id = readId(payment.id);
  if (!id) return undefined;
  return {
    id,
    kind: readText(payment.kind) ?? '',
    username: readText(payment.username) ?? '',
    createdAt: readTime(payment.createdAt),
    creatorAmount: readNumber(payment.creatorAmount) ?? 0,
    token: readText(payment.token) ?? '',
  };
}

export function readCreatorEarnings(value: unknown): CreatorEarnings {
  const { commissionPct, byKind, recent } = readRecord(value);
  // Of each byKind entry just the gross amount in euros is kept.
  return {
    ...readNumbers(value, ['activeSubscribers', 'cancelling']),
    commissionPct: readNumber(commissionPct),
    byKind: readList(byKind, (kind) => readNumbers(kind, ['grossEur'])),
    recent: readList(recent, readPayment),
  };
}
