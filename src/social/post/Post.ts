import type { SeasonBadgeInfo } from '@/core/user/readSeasonBadge';

import type { LinkPreview } from './LinkPreview';
import type { PostFile } from './PostFile';

export interface PostAuthor {
  id: string;
  username?: string;
  firstName?: string;
  lastName?: string;
  avatarUrl?: string;
  avatarThumbnailUrl?: string;
  verified?: boolean;
  isFollowed?: boolean;
  isAiPersona?: boolean;
  corvantaTeam?: boolean;
  seasonBadge?: SeasonBadgeInfo;
  corvinBadge?: 'pro' | 'premium' | null;
}

export interface PostProduct {
  id: string;
  name?: string;
  image?: string;
  /** A text stands as its seller wrote it, such as "19,90". */
  price?: number | string;
  currency?: string;
}

/** A paywall as it stands for the viewer. No `access` means everyone. */
export interface FansLock {
  locked: boolean;
  access?: 'subscribers' | 'ppv';
  priceEur?: number;
  /** How many files are behind it, and how many of them are videos. */
  media?: number;
  /** True when there are some, and the server does not say how many. */
  videos?: number | boolean;
  creatorId?: string;
}

/** Where a post that was brought in from another network first appeared. */
export interface ImportSource {
  platform?: string;
  url?: string;
  originalAt?: string;
}

/** A social post. Made by `readPost` from what the server sends; times are ISO texts. */
export interface Post {
  id: string;
  /** May hold mentions as "@[name](id)", hashtags and links. */
  content: string;
  files: PostFile[];
  link: string;
  linkPreview?: LinkPreview;
  createByUser?: PostAuthor;
  createByUserId?: string;
  createdAt?: string;
  scheduledTime?: string;
  /** Lower case: "public", "friend" or "private". */
  postType?: string;
  countries: string[];
  tagUserIds: string[];

  numberOfLikes: number;
  /** Replies included. */
  numberOfComments: number;
  numberOfShares: number;
  numberOfReposts: number;

  alreadyLiked: boolean;
  /** The older twin of `alreadyLiked`. */
  isLike: boolean;
  alreadySaved: boolean;
  alreadyHidden: boolean;
  alreadyReposted: boolean;
  isFollowed: boolean;
  canRepost: boolean;
  /** For others; the author always may. */
  canDownload: boolean;

  /** A place in the author's own words. */
  place?: { address?: string; lat?: number; lng?: number };
  /** Roughly where it was posted; `lnt` is the longitude. */
  location?: { address?: string; country?: string; lat?: number; lnt?: number };
  /** A place of the places service. */
  venue?: { id?: string; name?: string; city?: string; lat?: number; lng?: number };
  taggedStores: { id: string; name?: string; image?: string }[];
  taggedProducts: PostProduct[];
  /** The product of the product card. Sometimes only its id is known. */
  linkedProduct?: PostProduct;
  fanLock?: FansLock;
  importSource?: ImportSource;
  aiGenerated?: boolean;

  /** The source of a repost. When the source is gone, only `parentId` is left. */
  parent: Post | null;
  parentId?: string;
  repostTargetId?: string;
  /** Whose repost brought the post into this list. */
  repostedBy?: { id: string; username?: string };

  isAd?: boolean;
  /** Marks an ad's item in a list. */
  __ad?: boolean;
  promoKey?: string;
  promoLabel?: string;
  isResurfaced?: boolean;
}
