/*
 * Turns a review from the server into a typed record, field by field, and puts together the
 * reviewer's name for display. Only the id is required: without it there is no review, while other
 * missing fields stay undefined or get a default.
 */
import { readBoolean, readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import type { Id } from '@/lib/sameId';

/** What a buyer wrote about a product, with the seller's answers. */
export interface ProductReview {
  id: Id;
  title?: string;
  review?: string;
  /** From 1 to 5. */
  rating: number;
  createdAt?: string;
  user?: { id?: Id; Profile?: { firstName?: string; lastName?: string; avatarUrl?: string } };
  /** The latest answer. */
  sellerResponse?: string;
  ProductReplyReview?: { userId: Id; replyDes: string; isDeleted?: boolean }[];
}

/**
 * A reply without text becomes null, and one without a user id keeps an empty one.
 */
function readReply(value: unknown) {
  const { userId, replyDes, isDeleted } = readRecord(value);
  const text = readText(replyDes);
  return text ? { userId: readId(userId) ?? '', replyDes: text, isDeleted: readBoolean(isDeleted) } : null;
}

export function readReview(value: unknown): ProductReview | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  const user = readRecord(raw.user);
  const profile = readRecord(user.Profile);
  // A missing rating becomes 0, which lies outside the range of 1 to 5. The user is always an
  // object here, even when its fields are all undefined.
  return {
    id,
    title: readText(raw.title)?.trim(),
    review: readText(raw.review),
    rating: readNumber(raw.rating) ?? 0,
    createdAt: readText(raw.createdAt),
    user: {
      id: readId(user.id),
      Profile: {
        firstName: readText(profile.firstName),
        lastName: readText(profile.lastName),
        avatarUrl: readText(profile.avatarUrl),
      },
    },
    sellerResponse: readText(raw.sellerResponse),
    ProductReplyReview: readList(raw.ProductReplyReview, readReply),
  };
}

/** The reviewer's name, as far as it is known. */
export function reviewerName({ user }: ProductReview): string {
  // The trim removes the space that a missing half leaves: "Ada" alone gives "Ada", and no name at
  // all gives an empty string.
  const { firstName = '', lastName = '' } = user?.Profile ?? {};
  return `${firstName} ${lastName}`.trim();
}
