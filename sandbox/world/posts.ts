import { omitBy } from 'es-toolkit';

import type { Post } from '@/social/post/Post';

import { found, refuse } from '../kit/refuse.ts';
import { scatter } from '../kit/seeding.ts';
import { createIds, createState } from '../kit/state.ts';
import { ago, now } from '../kit/time.ts';
import type { Wire } from '../kit/Wire.ts';
import { clip, photo, productPhoto } from './media.ts';
import { getMember, idOf, publicRecord } from './members.ts';
import { areFriends, canSeeContentOf, follows } from './relations.ts';
import { SEEDED_POSTS } from './seededPosts.ts';
import { musicOfClip } from './tracks.ts';

type WorkedOut =
  | 'createByUser'
  | 'parent'
  | 'numberOfLikes'
  | 'numberOfReposts'
  | 'isLike'
  | 'isFollowed'
  | 'canRepost'
  | `already${string}`;

/** What is true of a post whoever looks at it. `postFor` works out the rest. */
export interface StoredPost extends Omit<Wire<Post>, WorkedOut> {
  createByUserId: number;
  createdAt: string;
  likedBy: Set<number>;
  savedBy: Set<number>;
  hiddenBy: Set<number>;
}

type NewPost = Partial<StoredPost> & Pick<StoredPost, 'createByUserId'>;
type Decorator = (post: Wire<Post>, viewerId: number) => Partial<Wire<Post>> | undefined;

const FIRST_SEEDED_ID = 101;
const nextPostId = createIds(1001);
const decorators: Decorator[] = [];
const moreSeeds: (() => NewPost[])[] = [];

const buildPost = (details: NewPost): StoredPost => ({
  id: details.id ?? nextPostId(),
  content: '',
  files: [],
  link: '',
  postType: 'public',
  createdAt: now(),
  numberOfComments: 0,
  numberOfShares: 0,
  canDownload: true,
  countries: [],
  taggedStores: [],
  taggedProducts: [],
  tagUserIds: [],
  likedBy: new Set(),
  savedBy: new Set(),
  hiddenBy: new Set(),
  ...details,
});

function seedBasePosts(): NewPost[] {
  return SEEDED_POSTS.map(
    ([author, content, { photos = [], products = [], clip: clipName, ...extras } = {}], index) => ({
      id: FIRST_SEEDED_ID + index,
      createByUserId: idOf(author),
      content,
      files: [
        ...photos.map(photo),
        ...products.map(productPhoto),
        ...(clipName ? [{ ...clip(clipName), music: musicOfClip(clipName) }] : []),
      ],
      createdAt: ago({ minutes: 12 + index * index * 17 + index * 20 }),
      numberOfShares: scatter(content, 0, 6),
      // Ava has liked nothing yet, so a test's first tap is always a like.
      likedBy: new Set(
        extras.postType
          ? []
          : follows
              .to(idOf(author))
              .filter((id) => id !== idOf('ava') && scatter(`${index}/${id}`, 0, 4) > 0),
      ),
      // She has saved a few of the older ones.
      savedBy: new Set(index > 20 && index % 3 === 0 ? [idOf('ava')] : []),
      ...extras,
    }),
  );
}

/** Every post, newest first. */
export const posts = createState(() =>
  [seedBasePosts, ...moreSeeds]
    .flatMap((seed) => seed().map(buildPost))
    .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt)),
);

/** Adds a topic's own posts to the seeded world. Call it at the top of the topic's file. */
export function seedPosts(seed: () => NewPost[]): void {
  moreSeeds.push(seed);
}

/** Lets a topic change how every post looks to a viewer, as a paywall does. */
export function decoratePosts(decorate: Decorator): void {
  decorators.push(decorate);
}

export function addPost(details: NewPost): StoredPost {
  const all = posts();
  const post = buildPost(details);
  all.unshift(post);
  return post;
}

export const findPost = (id: number | string | undefined) => posts().find((post) => post.id === Number(id));

export const getPost = (id: number | string) => found(findPost(id));

export function removePost(id: number | string): void {
  posts().splice(posts().indexOf(getPost(id)), 1);
}

export const isScheduled = ({ scheduledTime }: StoredPost) => Date.parse(scheduledTime ?? '') > Date.now();

export function canSeePost(viewerId: number, post: StoredPost): boolean {
  const authorId = post.createByUserId;
  if (authorId === viewerId) return true;
  const isAudience =
    post.postType === 'public' || (post.postType === 'friend' && areFriends(viewerId, authorId));
  return isAudience && !isScheduled(post) && canSeeContentOf(viewerId, authorId);
}

/** The published posts that the viewer may see, hidden ones included. */
export const visiblePosts = (viewerId: number) =>
  posts().filter((post) => !isScheduled(post) && canSeePost(viewerId, post));

/** The post as the back end sends it to this viewer. */
export function postFor(viewerId: number, stored: StoredPost): Wire<Post> {
  const { likedBy, savedBy, hiddenBy, ...post } = stored;
  const author = getMember(post.createByUserId);
  const isFollowed = follows.has(viewerId, author.id);
  const parent = findPost(post.parentId);
  const reposts = posts().filter(({ parentId }) => parentId === (post.repostTargetId ?? post.id));
  const sent: Wire<Post> = {
    ...post,
    createByUser: { ...publicRecord(author), isFollowed },
    parent: parent && canSeePost(viewerId, parent) ? postFor(viewerId, parent) : null,
    numberOfLikes: likedBy.size,
    numberOfReposts: reposts.length,
    alreadyLiked: likedBy.has(viewerId),
    isLike: likedBy.has(viewerId),
    alreadySaved: savedBy.has(viewerId),
    alreadyHidden: hiddenBy.has(viewerId),
    alreadyReposted: reposts.some(({ createByUserId }) => createByUserId === viewerId),
    isFollowed,
    canRepost: post.postType === 'public' && !author.isPrivate && author.id !== viewerId,
  };
  const whole = decorators.reduce(
    (decorated, decorate) => ({ ...decorated, ...decorate(decorated, viewerId) }),
    sent,
  );
  // A missing mark means no, and a missing count none. Some posts leave them out.
  return post.id % 3 === 0 ? (omitBy(whole, (value) => value === false || value === 0) as Wire<Post>) : whole;
}

export function getOwnPost(memberId: number, id: string): StoredPost {
  const post = getPost(id);
  return post.createByUserId === memberId ? post : refuse(403, 'NOT_YOUR_POST');
}
