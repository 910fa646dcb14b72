/*
 * Draws the gift card shop's banner in one of three looks, or nothing while the `giftCards`
 * feature is off. The season picks the fill, eyebrow colour and texts from `look`, no season
 * meaning the normal red one, and `StoreBanner` draws the result. A press opens the gift cards,
 * during a season with a focus on it.
 */
import { useFeature } from '@/config/appConfigStore';
import { blackFridayStrings } from '@/config/season/blackFridayStrings';
import { BLACK_FRIDAY_BLACK, BLACK_FRIDAY_GOLD, HALLOWEEN_ORANGE, useSeason } from '@/config/season/season';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { homeStrings } from '@/market/home/homeStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Icon } from '@/ui/icons/Icon';
import { P } from '@/ui/theme/P';

import { StoreBanner } from './StoreBanner';

/**
 * Maps the season's key to the spelling the gift card screen is given: `blackFriday` is sent as
 * "blackfriday".
 */
const FOCUS = { halloween: 'halloween', blackFriday: 'blackfriday' } as const;

/** The brand's yellow is too dark to read on red. */
const PALE_YELLOW = '#FFF3C4';

export function GiftCardStoreBanner({ compact = false }: { compact?: boolean }) {
  const common = useStrings();
  const strings = usePack(homeStrings);
  const sale = usePack(blackFridayStrings);
  const season = useSeason();
  if (!useFeature('giftCards')) return null;

  const look = {
    normal: {
      fill: '#DC001E',
      eyebrowColor: PALE_YELLOW,
      eyebrow: strings.gcbStoreEyebrow,
      title: common.gcbStoreTitle,
      subtitle: strings.gcbStoreSub,
    },
    halloween: {
      fill: HALLOWEEN_ORANGE,
      eyebrowColor: PALE_YELLOW,
      eyebrow: strings.gcbStoreHwEyebrow,
      title: strings.gcbStoreHwTitle,
      subtitle: strings.gcbStoreHwSub,
    },
    blackFriday: {
      fill: BLACK_FRIDAY_BLACK,
      eyebrowColor: BLACK_FRIDAY_GOLD,
      eyebrow: sale.gcBannerEyebrow,
      title: sale.gcBannerTitle,
      subtitle: sale.gcBannerSub,
    },
  }[season ?? 'normal'];

  // The order of the spreads matters: the compact props come second so that their short subtitle
  // replaces the look's, in a season too.
  return (
    <StoreBanner
      {...look}
      {...(compact && { layout: 'stacked', subtitle: strings.gcbStoreSubShort })}
      badge={<Icon name="gift" size={22} color={P.black} />}
      onPress={() => navigate(screens.giftCards, season && { focus: FOCUS[season] })}
    />
  );
}
