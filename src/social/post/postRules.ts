import { readNumber } from '@/lib/read';
import { sameId } from '@/lib/sameId';
import type { FansAccessChoice } from '@/social/fans/FansAccessChoice';

import type { Post } from './Post';

export const isRepost = (post: Post) => post.parentId !== undefined || post.parent !== null;

/** A repost with nothing of its own, which stands for its source. */
export const isBareRepost = (post: Post) =>
  post.parentId !== undefined && post.content.trim() === '' && post.files.length === 0;

export const isLocked = (post: Post) => post.fanLock?.locked === true;

export const isOwnPost = (post: Post, userId: string | undefined) => sameId(post.createByUserId, userId);

/** The post's product as the buying sheet takes it, which loads the rest. */
export const productToBuy = ({ linkedProduct: product }: Post) =>
  product && { ...product, price: readNumber(product.price) };

/** The post as its author sees it after choosing who can see it. */
export function withAccess(post: Post, choice: FansAccessChoice | null): Post {
  if (!choice) return { ...post, fanLock: undefined };
  const { access, priceEur } = choice;
  const creatorId = post.fanLock?.creatorId ?? post.createByUserId;
  return {
    ...post,
    fanLock: { ...post.fanLock, access, priceEur: priceEur ?? undefined, creatorId, locked: false },
  };
}
