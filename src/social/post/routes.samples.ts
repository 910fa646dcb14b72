/*
 * Supplies example params for the post routes, with several where a screen can be reached in
 * different ways, which `way` then names. One shared `post` serves the routes that take a whole
 * post.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

import type { Post } from './Post';

/**
 * Its author id '7' is also the `user_id` in `fromMedia`, so the handed list and its owner agree.
 * Change them together.
 */
const post: Post = {
  id: '303',
  content: 'Our camp, with @[Liam](2). #camping',
  createByUser: { id: '7', username: 'kenji', avatarUrl: '/files/seed/avatars/kenji.jpg' },
  createByUserId: '7',
  files: [
    { url: '/files/seed/photos/misty-forest.jpg', mimetype: 'image/jpeg', filename: 'misty-forest.jpg' },
  ],
  link: '',
  parent: null,
  countries: [],
  tagUserIds: [],
  taggedStores: [],
  taggedProducts: [],
  numberOfLikes: 12,
  numberOfComments: 0,
  numberOfShares: 0,
  numberOfReposts: 0,
  alreadyLiked: false,
  isLike: false,
  alreadySaved: false,
  alreadyHidden: false,
  alreadyReposted: false,
  isFollowed: true,
  canRepost: true,
  canDownload: true,
};

/**
 * Shared by two samples: a list of one post, opened at index 0, with no page after it.
 */
const fromMedia = {
  isMedia: true,
  user_id: '7',
  index: 0,
  posts: [post],
  page: { page: 1, nextPage: false },
};

/**
 * The spread in `editpost` keeps the id '303' and changes the content alone, so it reads as an
 * edit of the post in the list.
 */
export const samples: RouteSamples = {
  FullscreenPost: { params: { post } },
  PostDetail: [
    { params: { postId: '101' } },
    {
      way: 'a reply’s notification',
      params: { postId: '101', openComments: true, commentId: '2', replyToCommentId: '2' },
    },
    { way: 'a sponsored post’s link', params: { postId: '101', sponsored: true } },
    { way: 'that has gone', params: { postId: '99999' } },
  ],
  viewFullPost: { params: { data: post } },
  SnapingPost: [
    { params: { user_id: '1' } },
    { way: 'from the media', params: fromMedia },
    {
      way: 'back from the editor',
      params: { ...fromMedia, editpost: { ...post, content: 'Our camp, by the lake' } },
    },
  ],
  ProfilePostsFeed: { params: { posts: [post], username: 'kenji' } },
};
