/*
 * Holds the texts of the discover screens, keyed by name, for `usePack` to look up. English is the
 * one language with every key; the others translate `servicesFilter` alone.
 */
import { definePack } from '@/i18n/definePack';

/**
 * A translation of `searchPostsEmpty` must keep `{q}`, the slot for the search text. Nouns that
 * follow a count come in pairs, such as `trendPost` and `trendPosts`, so a new language needs
 * both.
 */
export const discoverStrings = definePack({
  en: {
    exploreForYou: 'For you',
    exploreOpenVideo: 'Open video',
    searchPostsHint: 'Search words or phrases in posts',
    searchPostsEmpty: 'No posts found for “{q}”',
    searchPostsError: 'Search failed. Tap to retry.',

    search_in_fennik: 'Search in Fennik',
    servicesFilter: 'Services',
    users: 'People',
    fennikCompanies: 'Companies',
    hashtag: 'Hashtags',
    trending_hashtag: 'Trending hashtags',
    top_creator: 'Top creators',
    title_post: 'post',
    title_posts: 'posts',

    trendMyProfile: 'My profile',
    trendTabExplore: 'Explore',
    trendTabTrending: 'Trending',
    trendTabNews: 'News',
    trendToday: 'Today',
    trendNewsEmpty: 'No news right now.',
    trendEmpty: 'No trending hashtags yet. Use #hashtags in your posts!',
    trendLocal: 'Trending near you',
    trendGlobal: 'Trending worldwide',
    trendIn: 'Trending in',
    trendYourArea: 'your area',
    trendPost: 'post',
    trendPosts: 'posts',
  },
  es: { servicesFilter: 'Servicios' },
  fr: { servicesFilter: 'Services' },
  cn: { servicesFilter: '服务' },
});
