/*
 * Draws the app's own offers as cards that sit among the shops. A table gives each offer its
 * title, colour, icon and target, so a new offer starts as an entry there.
 */
import { usePack } from '@/i18n/usePack';
import { homeStrings } from '@/market/home/homeStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Icon } from '@/ui/icons/Icon';
import { AppLogo } from '@/ui/marks/AppLogo';
import { P } from '@/ui/theme/P';

import { ShopCardFrame, useShopCardSide } from './ShopCardFrame';

/**
 * The titles are keys of `homeStrings`. `as const` keeps them and the icon names as exact
 * literals, not mere strings, so the lookups below can be type-checked.
 */
const SHORTCUTS = {
  shopify: {
    title: 'shopExploreTitle',
    bg: '#95BF47',
    icon: 'shopping-bag',
    open: () => navigate(screens.ShopifyExplore),
  },
  gift: { title: 'giftCardTitle', bg: '#1A73E8', icon: 'gift', open: () => navigate(screens.giftCards) },
  vcvq: {
    title: 'vcvqStoreTitle',
    bg: P.surface,
    icon: undefined,
    open: () => navigate(screens.corvantaPayHome, { action: 'packages' }),
  },
} as const;

/**
 * Follows the keys of the table, so the two can't drift apart.
 */
export type Shortcut = keyof typeof SHORTCUTS;

/** One of the app's own offers, in the shape of a shop. */
export function ShortcutCard({ feature }: { feature: Shortcut }) {
  const strings = usePack(homeStrings);
  // Half the card's side, so the logo grows with the square, while an icon stays at 44. Read for
  // each offer, as a hook can't depend on which one it is.
  const logoSize = useShopCardSide() / 2;
  const { title, bg, icon, open } = SHORTCUTS[feature];
  return (
    <ShopCardFrame title={strings[title]} fill={bg} onPress={open}>
      {icon ? <Icon name={icon} size={44} color={P.white} /> : <AppLogo size={logoSize} />}
    </ShopCardFrame>
  );
}
