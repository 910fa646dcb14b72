/*
 * Builds the gift card banner of the feed for a language, with one look for each season and a
 * plain one outside them. The variants lead to the same screen; the seasonal ones add colours,
 * blinking and a `focus` parameter.
 */
import { mainStrings } from '@/i18n/mainStrings';

import type { FeedBanner } from './Habillage';
import { BLACK_FRIDAY_BLACK, BLACK_FRIDAY_GOLD, HALLOWEEN_ORANGE, type Season } from './season';
import { bfDict, hwText } from './seasonTexts';

const GIFT_CARD_STORE = { type: 'screen', screen: 'GiftCards' } as const;
/**
 * Appended to the seasonal titles without translation: in English, Black Friday gives 'Black
 * Friday gift card +20-30-50%'.
 */
const BONUSES = '+20-30-50%';

export function giftCardBanner(season: Season | undefined, language: string): FeedBanner {
  switch (season) {
    case 'halloween':
      return {
        visible: true,
        text: `${hwText(language, 'fennikGift')} ${BONUSES}`,
        bgColor: HALLOWEEN_ORANGE,
        textColor: '#FFFFFF',
        icon: '🎃',
        action: { ...GIFT_CARD_STORE, params: { focus: 'halloween' } },
        blink: true,
      };
    case 'blackFriday':
      return {
        visible: true,
        text: `${bfDict(language).gcBannerTitle} ${BONUSES}`,
        bgColor: BLACK_FRIDAY_BLACK,
        textColor: '#FFFFFF',
        dotColor: BLACK_FRIDAY_GOLD,
        icon: '🖤',
        action: { ...GIFT_CARD_STORE, params: { focus: 'blackfriday' } },
        blink: true,
      };
    // Named instead of a `default`, so under strict type checks a new season without a case of its
    // own is an error here. No colours are given, which leaves them to whatever draws the banner.
    case undefined:
      return {
        visible: true,
        text: mainStrings.in(language).gcbStoreTitle,
        icon: '🎁',
        action: GIFT_CARD_STORE,
      };
  }
}
