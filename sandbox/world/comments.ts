/*
 * Holds the comments on all posts in one map, keyed by comment id. It starts with a scripted
 * conversation on one showcase post and a few stock remarks on other open posts, and addComment
 * puts new ones at the end. Seeded and new comments both pass through build, which fills in what
 * the caller leaves out. Three separate id ranges keep the sources from overwriting each other in
 * the map.
 */
import type { CommentFile } from '@/social/comments/CommentFile';

import { cycle, scatter } from '../kit/seeding.ts';
import { createIds, createState } from '../kit/state.ts';
import { ago, now } from '../kit/time.ts';
import { gif, photo, voiceNote } from './media.ts';
import { idOf } from './members.ts';
import type { Username } from './people.ts';
import { posts, type StoredPost } from './posts.ts';

export interface StoredComment {
  id: number;
  postId: number;
  createByUserId: number;
  content: string;
  files: CommentFile[];
  createdAt: string;
  /**
   * Ids of the members who like it; as a set, it counts a member once.
   */
  likedBy: Set<number>;
  /**
   * Id of the comment being answered. It is left out on a comment that answers the post itself.
   */
  replyToCommentId?: number;
}

type NewComment = Partial<StoredComment> & Pick<StoredComment, 'postId' | 'createByUserId'>;

/** Its author has turned comments off. */
export const CLOSED_POST_ID = 310;
const SHOWCASE_POST_ID = 101;
/**
 * Posts from this id on start without remarks. The limit also keeps remark ids, at most a little
 * over 10,000, below the first id handed out for new comments.
 */
const FIRST_UNSEEDED_POST_ID = 1001;

const REGULARS: Username[] = ['diego', 'priya', 'omar', 'chloe', 'marco', 'hana', 'jonas', 'amara', 'kenji'];
const REMARKS = [
  'This made my morning 😍',
  'Saving this for later.',
  'More of this, please!',
  'I needed to see this today.',
  'Okay, now I am jealous.',
  'Sent this straight to my sister 😂',
  'You never miss 🔥',
];

const nextCommentId = createIds(100_001);

/**
 * Given details win over the defaults because they are spread last. The counter moves only when no
 * id is given, so seeding uses up none of its numbers. Leave a field out rather than passing
 * undefined, which would replace the default.
 */
const build = (details: NewComment): StoredComment => ({
  id: details.id ?? nextCommentId(),
  content: '',
  files: [],
  createdAt: now(),
  likedBy: new Set(),
  ...details,
});

/**
 * Takes the likers from the front of the list: with a count of 3 they are Diego, Priya and Omar.
 */
const fansOf = (id: number) => new Set(REGULARS.slice(0, scatter(`fans ${id}`, 0, 5)).map(idOf));

/** A conversation with every kind of comment in it, oldest first, with ids from 1. */
function seedShowcase(): StoredComment[] {
  const waveform = Array.from({ length: 40 }, (_, bar) => scatter(`level ${bar}`, 15, 95) / 100);
  const lines: [Username, string, Partial<StoredComment>?][] = [
    ['liam', 'Worth every minute of lost sleep. Which company did you fly with?'],
    ['maya', 'None! I watched from the ridge with a flask of tea.', { replyToCommentId: 1 }],
    ['ava', `@[maya](${idOf('maya')}) that is the way to do it.`, { replyToCommentId: 1 }],
    ['omar', 'My own view this morning.', { files: [{ ...photo('desert-dunes'), kind: 'image' }] }],
    ['priya', '', { files: [{ ...gif('wow'), kind: 'gif' }] }],
    ['hana', '', { files: [{ ...voiceNote(), kind: 'voice', waveform }] }],
    ['diego', 'La mejor hora del día.'],
    ['chloe', 'Please tell me this is going into the sketchbook. #travel'],
    ['maya', 'Already on page 41 ✏️', { replyToCommentId: 8 }],
  ];
  // Ids follow the position, and the replies above rely on that: Chloe's line is the eighth, so
  // Maya answers comment 8. The times run from 10 minutes ago for the first line to 2 for the
  // last. The nine lines use ids 1 to 9; a tenth would take 10, the first remark id of a post 1.
  return lines.map(([author, content, extras], index) =>
    build({
      id: index + 1,
      postId: SHOWCASE_POST_ID,
      createByUserId: idOf(author),
      content,
      createdAt: ago({ minutes: lines.length - index + 1 }),
      likedBy: fansOf(index),
      ...extras,
    }),
  );
}

function seedRemarks({
  id: postId,
  postType,
  parentId,
  createdAt,
  createByUserId,
}: StoredPost): StoredComment[] {
  const isOpen = postType === 'public' && !parentId && ![SHOWCASE_POST_ID, CLOSED_POST_ID].includes(postId);
  if (!isOpen || postId >= FIRST_UNSEEDED_POST_ID) return [];

  // The author is left out, so nobody leaves a stock remark on their own post.
  const readers = REGULARS.map(idOf).filter((id) => id !== createByUserId);
  return Array.from({ length: scatter(`comments ${postId}`, 0, 4) }, (_, place) => {
    // Ten ids are set aside per post: the second remark on a post 205 is 2051. It is dated four
    // minutes after the post, as the remarks come two minutes apart.
    const id = postId * 10 + place;
    return build({
      id,
      postId,
      createByUserId: cycle(readers, id),
      content: cycle(REMARKS, id),
      createdAt: new Date(Date.parse(createdAt) + (place + 1) * 120_000).toISOString(),
      likedBy: fansOf(id),
    });
  });
}

/** Every comment and reply. Those of one post are oldest first. */
export const comments = createState(
  () => new Map([...seedShowcase(), ...posts().flatMap(seedRemarks)].map((comment) => [comment.id, comment])),
);

/**
 * A map keeps the order of insertion, so the comments of a post stay oldest first without sorting.
 */
export const commentsOf = (postId: number) =>
  [...comments().values()].filter((comment) => comment.postId === postId);

export function addComment(details: NewComment): StoredComment {
  const comment = build(details);
  comments().set(comment.id, comment);
  return comment;
}
