/*
 * Holds the texts of the post and story settings screens, keyed by name, with a set for each
 * language. English carries the full set, while the other languages give only the word for
 * followers. The screens read the pack while rendering, and the form hook takes the load failure
 * text from it when a load has failed.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Both screens use visPublic and storyInteractions, so rewording either changes both. The story
 * screen also reaches its three hints through a table of key names, which must follow a renamed
 * key. Tests find switches and compare toasts by the English words.
 */
export const contentStrings = definePack({
  en: {
    feedAudienceTitle: 'Whose posts I see in my feed',
    feedAudienceSub:
      '“Friends only” shows your personal feed just from people you follow who also follow you. The Home tab keeps showing all videos.',
    feedAll: 'Everyone',
    feedFriends: 'Friends only',
    postDefaultVisibility: 'Default post visibility',
    visPublic: 'Public',
    visFollowers: 'Followers',
    visOnlyMe: 'Only me',
    visFriends: 'Friends',
    storyInteractions: 'Interactions',
    postAllowComments: 'Allow comments',
    postAllowShare: 'Allow sharing',
    postAllowDownload: 'Allow downloading my posts',
    postAllowDownloadSub:
      'Photos and videos of your public posts, including those already published. Never Fans content.',
    contentSettingsNotePosts: 'Applies to the posts you publish from now on.',
    storyWhoCanSee: 'Who can see your stories',
    storyVisPublicHint: 'Anyone can see your stories (only followers if your account is private).',
    storyVisFollowersHint: 'Only people who follow you can see your stories.',
    storyVisFriendsHint: 'Only people you follow who also follow you back.',
    storyAllowReplies: 'Allow story replies',
    storyAllowShare: 'Allow others to share your stories',
    contentSettingsNote: 'Applies to the stories you publish from now on.',
    settingsLoadFailed: "Couldn't load your settings",
    postSettingsSaved: 'Post settings saved',
    storySettingsSaved: 'Stories settings saved',
    postSettingsFailed: 'Failed to save post settings',
    storySettingsFailed: 'Failed to save stories settings',
  },
  it: {
    visFollowers: 'Follower',
  },
  es: {
    visFollowers: 'Seguidores',
  },
  fr: {
    visFollowers: 'Abonnés',
  },
  ru: {
    visFollowers: 'Подписчики',
  },
  hi: {
    visFollowers: 'फ़ॉलोअर',
  },
  cn: {
    visFollowers: '粉丝',
  },
  ar: {
    visFollowers: 'المتابعون',
  },
});
