/*
 * Holds what presses on the home lead to and what a screen reader says about a product. Cards and
 * rows share seeAll, and the tile takes its label from here, made with the same price helpers it
 * draws with.
 */
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { readNumber } from '@/lib/read';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { discountLabel, homePrice } from './homePrices';
import type { PartnerHomeItem, PartnerHomeSection } from './PartnerHome';
import type { partnerHomeStrings } from './partnerHomeStrings';

type Texts = StringsOf<typeof partnerHomeStrings>;

/**
 * The query arrives as the q of the search screen, whose search starts from it.
 */
export const seeAll = ({ seeAllQuery }: PartnerHomeSection) =>
  navigate(screens.ShopifyExplore, { q: seeAllQuery });

export function openOwnProduct({ zibboProductId, id }: PartnerHomeItem) {
  // The marketplace's id goes first; the item's own id serves when that cannot be read as a
  // number.
  const productId = readNumber(zibboProductId) ?? readNumber(id);
  // With no readable id, or with 0, the press does nothing.
  if (productId) navigate(screens.productDetails, { data: { id: productId } });
}

export function itemA11y(item: PartnerHomeItem, showDiscount: boolean, strings: Texts): string {
  const product = fill(strings.zibboHomeProductA11y, {
    title: item.title,
    price: homePrice(item, showDiscount).main,
  });
  // The discount is spoken only where the badge is shown; 19.6 is read as 20.
  if (!discountLabel(showDiscount, item)) return product;
  return `${product}, ${fill(strings.zibboHomeDiscountA11y, { pct: Math.round(item.discountPct) })}`;
}
