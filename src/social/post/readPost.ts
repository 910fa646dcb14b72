/*
 * Turns raw post data of unknown shape into a Post. Values go through small readers, so a missing
 * or malformed part falls back to a default or undefined and the rest of the post is still read.
 * readPost insists on an id, reads the author first because other fields draw on it, merges in the
 * attachments, and calls itself once more for the post that was reposted.
 */
import { readSeasonBadge } from '@/core/user/readSeasonBadge';
import { readThumbnailUrl } from '@/core/user/User';
import {
  readBoolean,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readOneOf,
  readRecord,
  readText,
  type UnknownRecord,
} from '@/lib/read';
import { readTime } from '@/lib/readTime';

import { readLinkPreview } from './LinkPreview';
import type { FansLock, Post, PostAuthor, PostProduct } from './Post';
import { readPostFile } from './PostFile';

/**
 * A missing count reads as 0, and a negative one is raised to 0, so -3 becomes 0.
 */
const readCount = (value: unknown) => Math.max(0, readNumber(value) ?? 0);

/** A part that means nothing without its id. */
function readIdentified<Part>(value: unknown, read: (part: UnknownRecord) => Part) {
  // `read` runs only once an id is found, so the readers passed in need not check for one. The id
  // comes first in the result, so a reader that returned its own `id` would replace it.
  const part = readRecord(value);
  const id = readId(part.id);
  return id ? { id, ...read(part) } : undefined;
}

/**
 * Undefined as a whole when the author has no id. readPost relies on this to fall back to the
 * post's own createByUserId.
 */
export const readAuthor = (value: unknown): PostAuthor | undefined =>
  readIdentified(value, (author) => {
    return {
      username: readText(author.username),
      firstName: readText(author.firstName),
      lastName: readText(author.lastName),
      avatarUrl: readText(author.avatarUrl),
      avatarThumbnailUrl: readThumbnailUrl(author.avatarThumbnailUrl),
      verified: readBoolean(author.verified),
      isFollowed: readBoolean(author.isFollowed),
      isAiPersona: readBoolean(author.isAiPersona),
      corvantaTeam: readBoolean(author.corvantaTeam),
      seasonBadge: readSeasonBadge(author.seasonBadge),
      corvinBadge: readOneOf(author.corvinBadge, ['pro', 'premium', null]),
    };
  });

/**
 * The title stands in when there is no name. The type in which the price was sent picks its
 * reader: a number goes through readNumber, anything else through readText.
 */
const readProduct = (value: unknown): PostProduct | undefined =>
  readIdentified(value, ({ name, title, image, price, currency }) => ({
    name: readText(name) ?? readText(title),
    image: readText(image),
    price: typeof price === 'number' ? readNumber(price) : readText(price),
    currency: readText(currency),
  }));

/**
 * Only an exact true locks; a missing value or 1 does not. `videos` may be a mark or a count, and
 * the mark is tried first: false stays false, since ?? moves on only from null or undefined.
 */
const readFansLock = (lock: UnknownRecord): FansLock => ({
  locked: lock.locked === true,
  access: readOneOf(lock.access, ['subscribers', 'ppv']),
  priceEur: readNumber(lock.priceEur),
  media: readNumber(lock.media),
  videos: readBoolean(lock.videos) ?? readNumber(lock.videos),
  creatorId: readId(lock.creatorId),
});

/**
 * A link preview may come alone or in a list. Wrapping and flattening covers both: [a, b] and a
 * both give a, and an empty list gives undefined. The linked product is the first of three fields
 * that is not null. If that one has no id, the others are not tried, and a product is built from a
 * bare id instead: aiProductId 9 gives a product with id '9' and no name or price.
 */
function readAttachments(post: UnknownRecord) {
  return {
    files: readList(post.files, readPostFile),
    link: readText(post.link) ?? '',
    linkPreview: readLinkPreview([post.linkPreview].flat()[0], readText(post.link)),
    place: readIfRecord(post.place, ({ address, lat, lng }) => ({
      address: readText(address),
      lat: readNumber(lat),
      lng: readNumber(lng),
    })),
    location: readIfRecord(post.location, ({ address, country, lat, lnt }) => ({
      address: readText(address),
      country: readText(country),
      lat: readNumber(lat),
      lnt: readNumber(lnt),
    })),
    venue: readIfRecord(post.venue, ({ id, name, city, lat, lng }) => ({
      id: readId(id),
      name: readText(name),
      city: readText(city),
      lat: readNumber(lat),
      lng: readNumber(lng),
    })),
    taggedStores: readList(post.taggedStores, (store) =>
      readIdentified(store, ({ name, image }) => ({ name: readText(name), image: readText(image) })),
    ),
    taggedProducts: readList(post.taggedProducts, readProduct),
    linkedProduct:
      readProduct(post.linkedProduct ?? post.product ?? post.taggedProduct) ??
      readProduct({ id: post.productId ?? post.taggedProductId ?? post.aiProductId }),
    fanLock: readIfRecord(post.fanLock, readFansLock),
    importSource: readIfRecord(post.importSource, ({ platform, url, originalAt }) => ({
      platform: readText(platform),
      url: readText(url),
      originalAt: readTime(originalAt),
    })),
  };
}

/** A record without an id is no post. Missing counters read as 0 and missing marks as false. */
export function readPost(value: unknown): Post | undefined {
  // Marks are read with different strictness. alreadyLiked, alreadySaved and canDownload take any
  // truthy value, such as 1, whereas alreadyReposted and canRepost need an exact true. Marks that
  // go through readBoolean are not forced to false here.
  return readIdentified(value, (post) => {
    // Read ahead of the rest because two fields use it. Its id wins over the post's
    // createByUserId, while its isFollowed counts only if the post has none of its own: a false on
    // the post stands.
    const author = readAuthor(post.createByUser);
    // Replacing the source's own parent with null ends the recursion after one level. Post 7 that
    // reposts 3, which reposts 2, keeps 3 with a null parent. A source without an id reads as
    // undefined and ends up as null below, while parentId still tells that there was one.
    const parent = readIfRecord(post.parent, (source) => readPost({ ...source, parent: null }));
    return {
      ...readAttachments(post),
      content: readText(post.content) ?? '',
      createByUser: author,
      createByUserId: author?.id ?? readId(post.createByUserId),
      createdAt: readText(post.createdAt),
      scheduledTime: readText(post.scheduledTime),
      postType: readText(post.postType)?.toLowerCase(),
      countries: readList(post.countries, readText),
      tagUserIds: readList(post.tagUserIds, readId),
      numberOfLikes: readCount(post.numberOfLikes),
      numberOfComments: readCount(post.numberOfComments),
      numberOfShares: readCount(post.numberOfShares),
      numberOfReposts: readCount(post.numberOfReposts),
      alreadyLiked: Boolean(post.alreadyLiked),
      isLike: Boolean(post.isLike),
      alreadySaved: Boolean(post.alreadySaved),
      alreadyHidden: Boolean(post.alreadyHidden),
      alreadyReposted: post.alreadyReposted === true,
      isFollowed: Boolean(post.isFollowed ?? author?.isFollowed),
      canRepost: post.canRepost === true,
      canDownload: Boolean(post.canDownload),
      aiGenerated: readBoolean(post.aiGenerated),
      parent: parent ?? null,
      parentId: readId(post.parentId),
      repostTargetId: readId(post.repostTargetId),
      repostedBy: readIdentified(post.repostedBy, ({ username }) => ({ username: readText(username) })),
      isAd: readBoolean(post.isAd),
      __ad: readBoolean(post.__ad),
      promoKey: readText(post.promoKey),
      promoLabel: readText(post.promoLabel),
      isResurfaced: readBoolean(post.isResurfaced),
    };
  });
}
