import { mainApi, type QueryParams } from '@/core/http/apiClient';
import { untilGone } from '@/core/http/isGone';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { apiPath } from '@/lib/apiPath';

import { EndPoints } from './EndPoints';

/** "POST" makes a follow or a block, "DELETE" takes it back. */
type RelationMethod = 'POST' | 'DELETE';

interface Report {
  category: string;
  reason: string;
}

interface CommentBody {
  content: string;
  files?: readonly object[];
}

const COMMENT_LIMIT = 1200;
const SEEN_TIMEOUT_MS = 10_000;

const setRelation = (path: string, method: RelationMethod) =>
  method === 'POST' ? mainApi.post(path) : mainApi.delete(path);

/** The server toggles reactions, saves and hides: the same call sets and undoes each. */
const posts = {
  /** A page of the feed. Without a scope it holds every member's posts. */
  getPost: (params: { page: number; limit: number; scope?: 'friends' | 'following' }, timeoutMs?: number) =>
    mainApi.get(EndPoints.post, { params, timeoutMs }),
  /** One post, as `post` of `data`. */
  getCurrentPost: (postId: string) => mainApi.get(apiPath`post/${postId}`),
  getPostMedia: (
    { userId, ...params }: { userId: string; page: number; only?: string },
    timeoutMs?: number,
  ) => mainApi.get(apiPath`post/media-files/${userId}`, { params, timeoutMs }),
  getSavedPost: (params: { page: number; limit: number }) => mainApi.get('post/saved-posts', { params }),
  getSuggestedReels: (limit: number, timeoutMs?: number) =>
    mainApi.get('post/suggested-reels', { params: { limit }, timeoutMs }),
  getPostLikedUsers: (postId: string, offset: number) =>
    mainApi.get(apiPath`post/${postId}/liked-users`, { params: { offset } }),
  createPost: (post: object, signal?: AbortSignal) => mainApi.post(EndPoints.post, post, { signal }),
  editPost: (postId: string, post: object) => mainApi.put(apiPath`post/${postId}`, post),
  deletePost: (postId: string) => untilGone(mainApi.delete(apiPath`post/${postId}`)),
  reactToPost: (postId: string) => mainApi.post(apiPath`post/${postId}/react`),
  savePost: (postId: string) => mainApi.post(apiPath`post/${postId}/save`),
  hidePost: (postId: string) => mainApi.post(apiPath`post/${postId}/hide`),
  forwardedPost: (postId: string, count: number) =>
    mainApi.post(apiPath`post/${postId}/forwarded`, { count }),
  reportPost: (postId: string, report: Report) => mainApi.post(apiPath`report/post/${postId}`, report),
};

const comments = {
  getComment: (postId: string) =>
    mainApi.get(apiPath`post/${postId}/comment`, { params: { isApp: true, limit: COMMENT_LIMIT } }),
  /** Writes a comment, or a reply when the body names the comment that it answers. */
  replyToComment: (
    postId: string,
    comment: CommentBody & { replyToCommentId?: string; replyUserId?: string },
  ) =>
    mainApi.post(apiPath`post/${postId}/comment`, comment, {
      params: comment.replyToCommentId ? { isApp: true } : {},
    }),
  editComment: (postId: string, commentId: string, comment: CommentBody) =>
    mainApi.put(apiPath`post/${postId}/comment/${commentId}`, comment),
  deleteComment: (postId: string, commentId: string) =>
    untilGone(mainApi.delete(apiPath`post/${postId}/comment/${commentId}`)),
  reactToComment: (postId: string, commentId: string) =>
    mainApi.post(apiPath`post/${postId}/comment/${commentId}/react`),
  reportComment: (commentId: string, report: Report) =>
    mainApi.post(apiPath`report/comment/${commentId}`, report),
};

const stories = {
  getStory: (storyId: string) => mainApi.get(apiPath`story/${storyId}`),
  getUserStories: (userId: string) => mainApi.get(apiPath`story/user/${userId}`),
  getMyStories: () => mainApi.get('story/me', { params: { limit: 50, page: 1 } }),
  createStory: (story: object) => mainApi.post(EndPoints.story, story),
  deleteStory: (storyId: string) => untilGone(mainApi.delete(apiPath`story/${storyId}`)),
  viewStory: (body: { storyId: string }) => mainApi.post('story/view', body),
  reactStory: (storyId: string) => mainApi.post(apiPath`story/${storyId}/react`),
  reportStory: (storyId: string, report: Report) => mainApi.post(apiPath`report/story/${storyId}`, report),
};

const hashtags = {
  /** Hashtags with their post counts, for the search screen. */
  FennikHashTags: (search: string) => mainApi.get('post/hashtags', { params: { search } }),
  /** Completions of a hashtag that is being typed; `search` is without the "#". */
  getHasTag: (search: string) => mainApi.get(EndPoints.gethastag + encodeURIComponent(search)),
  getHastagRelatedPost: (tag: string) => mainApi.get(apiPath`post/hashtag/${tag}`),
  getTrendingHashtag: () => mainApi.get('post/hashtags/trending'),
};

const people = {
  getUserById: (userId: string) => mainApi.get(apiPath`user/${userId}`),
  searchUser: (searchKey: string) => mainApi.get('user', { params: { searchKey } }),
  /** Members in `users` and posts in `posts`. */
  searchPeopleAndPosts: (search: string) => mainApi.get('search', { params: { search } }),
  getMentionedUser: (search: string) => mainApi.get('user/mention-users', { params: { search } }),
  getTopCreator: () => mainApi.get('user/top-creators'),
  /** The people are in `users` when `isDashboard` is asked for, else in `list`. */
  getSuggestedUser: (params?: QueryParams) => mainApi.get('user/suggestion-users', { params }),
  /** Never fails: an unreported suggestion is only shown once more. */
  async markSuggestedSeen(userIds: readonly string[]): Promise<unknown> {
    const ids = userIds.filter(Boolean);
    if (ids.length === 0 || !(await getAuthTokenAsync())) return null;
    return mainApi
      .post('user/suggestion-users/seen', { ids }, { timeoutMs: SEEN_TIMEOUT_MS })
      .catch(() => null);
  },
  getFollowCount: (userId: string) => mainApi.get(apiPath`user/follow/${userId}/count`),
  followUnFollow: (userId: string, method: RelationMethod) =>
    setRelation(apiPath`user/follow/${userId}`, method),
  getBlockUser: () => mainApi.get('user/block'),
};

const account = {
  addFcmToken: (body: { fcmToken: string }) => mainApi.post(EndPoints.addFcmToken, body),
  /** Mails a code to the present address. */
  sendChangeEmailCurrentCode: () => mainApi.post(EndPoints.changeEmailCurrentCode),
  /** Checks that code and mails a one-time password to the new address. */
  changeEmail: (body: { email: string; currentEmailCode: string }) =>
    mainApi.post(EndPoints.changeEmailOTP, body),
  editEmail: (body: { currentEmail: string; newEmail: string; otp: string; ip: string }) =>
    mainApi.put(EndPoints.editEmail, body),
  /** Mails the one-time password that `editPassword` needs. */
  changePassword: (body: { email: string }) => mainApi.post(EndPoints.changePasswordOTP, body),
  editPassword: (body: { currentPassword: string; newPassword: string; otp: string }) =>
    mainApi.put(EndPoints.editPassword, body),
};

/** The social network. */
export const Fennik = { ...posts, ...comments, ...stories, ...hashtags, ...people, ...account };
