import { useSyncExternalStore } from 'react';

import { getHabillage, subscribeAppConfig, useFeature } from '@/config/appConfigStore';

import { exactColor } from './exactColor';
import { giftCardBanner } from './giftCardBanner';
import type { FeedBanner } from './Habillage';
import { describeBanner, inWindow } from './resolveHabillage';
import { useSeason } from './season';

const NO_BANNER: FeedBanner = { visible: false, text: '' };

// The clock is read in the snapshot, so each draw sees whether the window is still open.
function currentSkinBanner() {
  const banner = getHabillage()?.fennikBanner;
  return inWindow(banner, Date.now()) ? banner : undefined;
}

/** The skin's banner while its window is open, even a hidden one; otherwise the gift-card banner. */
export function useFennikBanner(language: string): FeedBanner {
  const skinBanner = useSyncExternalStore(subscribeAppConfig, currentSkinBanner);
  const season = useSeason();
  const fallback = useFeature('giftCards') ? giftCardBanner(season, language) : NO_BANNER;
  const banner = skinBanner ? describeBanner(skinBanner, language) : fallback;

  return {
    ...banner,
    bgColor: exactColor(banner.bgColor),
    textColor: exactColor(banner.textColor),
    dotColor: exactColor(banner.dotColor),
  };
}
