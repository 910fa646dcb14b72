import { definePack } from '@/i18n/definePack';

/** The hashtag page reads the same in every language. */
export const hashtagStrings = definePack(
  {
    en: {
      eyebrow: 'Fennik · Hashtag',
      trend: 'Trend',
      onePost: '1 post',
      manyPosts: '{count} posts',
      failedTitle: "Couldn't load posts",
      failedHint: 'Pull down to try again.',
      emptyTitle: 'No posts yet',
      emptyHint: 'Be the first to post with #{tag}.',
    },
  },
  { limited: true },
);
