/*
 * Holds the store page's texts, including those of the trending row. `{n}` in `followers` marks
 * the place of the number.
 */
import { definePack } from '@/i18n/definePack';

export const storeStrings = definePack({
  en: {
    follow: 'Follow',
    following: 'Following',
    oneFollower: '1 follower',
    followers: '{n} followers',
    products: 'Products',
    noProducts: 'Nothing on sale yet',
    trending: 'Trending from partner shops',
    shareStore: 'Share store',
    copyLink: 'Copy link',
    reportStore: 'Report store',
    shopTrendOpenError: "Couldn't open the store.",
  },
});
