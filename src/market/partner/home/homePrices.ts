import { money, priceText } from '@/market/partner/client/partnerPrices';

import type { PartnerHomeItem } from './PartnerHome';

/** "-25%", or null when no discount is to be shown. */
export function discountLabel(showDiscount: boolean, { discountPct }: PartnerHomeItem): string | null {
  const percent = Math.round(discountPct);
  return showDiscount && percent > 0 && percent < 100 ? `-${percent}%` : null;
}

/** `list` is the price before a discount that is shown. */
export function homePrice(item: PartnerHomeItem, showDiscount: boolean) {
  const { price, displayPrice, listPrice, displayListPrice, currency, displayCurrency } = item;
  const main = price === undefined && displayPrice === undefined ? '' : priceText(item).main;
  if (!discountLabel(showDiscount, item)) return { main, list: null };

  const [before, code] =
    displayPrice === undefined ? [listPrice, currency] : [displayListPrice, displayCurrency || currency];
  return { main, list: before && before > 0 ? money(before, code) : null };
}
