/*
 * Defines the seller's view of a review and reads it from an untyped answer, filling missing texts
 * with empty ones and a missing rating with 0.
 */
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

/** A buyer's review as the seller answers it. */
export interface SellerReviewRow {
  id: string;
  title: string;
  rating: number;
  description: string;
  storeName: string;
  productName: string;
  firstName?: string;
  lastName?: string;
  /** The reviewer. */
  userId?: string;
  dateTime?: string;
  isNew: boolean;
  /** The texts of the seller's replies. */
  productReviewReply: string[];
}

/**
 * Without an id the whole row is refused, because updates and reply checks find a review by it.
 * Only a literal true makes it new; 1 or "true" does not. Replies arrive as records, of which just
 * the text is kept.
 */
export function readSellerReviewRow(value: unknown): SellerReviewRow | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    title: readText(raw.title) ?? '',
    rating: readNumber(raw.rating) ?? 0,
    description: readText(raw.description) ?? '',
    storeName: readText(raw.storeName) ?? '',
    productName: readText(raw.productName) ?? '',
    firstName: readText(raw.firstName),
    lastName: readText(raw.lastName),
    userId: readId(raw.userId),
    dateTime: readTime(raw.dateTime),
    isNew: raw.isNew === true,
    productReviewReply: readList(raw.productReviewReply, (reply) => readText(readRecord(reply).reply)),
  };
}
