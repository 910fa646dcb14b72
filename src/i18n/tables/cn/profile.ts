/*
 * Gives the Chinese texts for choosing a username and for following.
 */
import type { Translation } from '@/i18n/definePack';
import type { profile as english } from '@/i18n/tables/en/profile';

/**
 * The type takes only keys of the English table, and one left out reads in English.
 */
export const profile: Translation<typeof english> = {
  chooseUsernameBody: '设置用户名后即可在 Corvanta 发帖、评论、点赞、关注或发消息。',
  chooseUsernameCta: '设置用户名',
  chooseUsernameTitle: '设置用户名，加入互动',
  pvRequestSent: '已发送请求',
  title_follow: '关注',
  title_unfollow: '取消关注',
  followers: '粉丝',
};
