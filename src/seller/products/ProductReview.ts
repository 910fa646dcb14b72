import type { Id } from '@/lib/sameId';

/** A buyer's review, as the seller's record of the product carries it. */
export interface ProductReview {
  id: Id;
  title?: string;
  review?: string;
  /** From 1 to 5. */
  rating: number;
  createdAt?: string;
  user?: { id?: Id; Profile?: { firstName?: string; lastName?: string; avatarUrl?: string } };
  sellerResponse?: string;
  ProductReplyReview?: { userId: Id; replyDes: string; isDeleted?: boolean }[];
}
