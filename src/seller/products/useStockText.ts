import { useLanguage } from '@/i18n/appLanguage';
import { auctionStr } from '@/market/product/auction/auctionStr';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { isAuctionOver } from '@/market/product/productRules';
import { stockLeft } from '@/market/product/variantRules';

/** Says how many of a product its seller has left: "3 available". What an auction did not sell, nobody can buy. */
export function useStockText(available: string) {
  const { auctionEnded } = auctionStr(useLanguage());
  return (product: Pick<ProductRecord, 'remained' | 'auction' | 'productVariantCombination'>) =>
    isAuctionOver(product) ? auctionEnded : `${stockLeft(product) ?? 0} ${available}`;
}
