import type { ProductRecord } from './ProductRecord';
import { cardVariant } from './variantRules';

/** Where no size or colour has one of its own. A `price` of 0 means that the list price applies. */
export const ownPrice = (product: Pick<ProductRecord, 'price' | 'productData' | 'defaultPrice'>) =>
  product.price || product.productData?.retailPrice || product.defaultPrice || 0;

/** Of what the button of its card adds, in the product's own currency. */
export const displayedPrice = (product: ProductRecord) => cardVariant(product)?.price || ownPrice(product);

/**
 * What was asked before the season's sale, to be struck through beside the price `asked`. The sale names one price, which is
 * not that of a size or colour with another one.
 */
export function priceBeforeSale(
  { blackFriday: sale, productVariantCombination }: ProductRecord,
  asked: number,
): number | undefined {
  const isFor = productVariantCombination.length === 0 || asked === sale?.price;
  return isFor && sale && sale.referencePrice > asked ? sale.referencePrice : undefined;
}

/** What buyers are told beside its name. An auction stands at its bids, which are euros whatever the listing's currency. */
export function askedPrice(product: ProductRecord) {
  const { auction, currency } = product;
  const bid = auction?.currentBid ?? auction?.startPrice;
  return bid ? { price: bid, currency: 'EURO' } : { price: displayedPrice(product), currency };
}

/** The price in the listing's own currency, unconverted: "€12.50". */
export function listedPriceText(product: ProductRecord) {
  const { price, currency } = askedPrice(product);
  return `${currency.startsWith('EUR') ? '€' : '$'}${price.toFixed(2)}`;
}

export const isVideoUrl = (url: string) => url.endsWith('.mp4');

/** May be a video. */
export const coverOf = (product: ProductRecord) =>
  product.gallery[0]?.url ?? product.image ?? product.productData?.imageData.images[0]?.url;

/** The first still picture, for tiles that play no video. */
export const pictureOf = (product: ProductRecord) =>
  product.gallery.find(({ url }) => !isVideoUrl(url))?.url ??
  product.image ??
  product.productData?.imageData.images[0]?.url;

/** A listing of the wholesale partner. It has no heart and no stock of ours. */
export const isBigBuyItem = (product: ProductRecord) =>
  Boolean(product.isBigBuy || product.bigBuy || product.bigbuyProductId || product.productData);

/** A push pack is bought for a store, and an auction by bids, each on its own page. */
export const isSoldByCart = ({ sku = '', auction }: ProductRecord) =>
  !sku.toLowerCase().startsWith('cq-push-') && !auction;

/** Its seller sells it no more, or not yet. Nobody can order it, whatever its stock. */
export const isOffSale = ({ status = '' }: Pick<ProductRecord, 'status'>) =>
  ['Archived', 'Draft'].includes(status);

/** Nobody can bid on it any more. Its price does not count, and its stock stays as it was. */
export const isAuctionOver = ({ auction }: Pick<ProductRecord, 'auction'>) =>
  auction !== undefined && auction.auctionState !== 'live';

/** With variants the stock is theirs, and the server decides. */
export const isSoldOut = (product: ProductRecord) =>
  isOffSale(product) ||
  (!isBigBuyItem(product) &&
    product.remained !== undefined &&
    product.remained <= 0 &&
    product.productVariantCombination.length === 0);

/** The package that a push pack stands for: what follows "cq-push-" in its code. */
export const pushPlanOf = ({ sku = '' }: ProductRecord) => /^cq-push-(.*)/.exec(sku.toLowerCase())?.[1];

/** A card draws nothing for any other listing, so a list must leave those out or it shows a gap. */
export const isReviewed = (product: ProductRecord) => product.isverifyByAdmin;

/** The wholesale partner counts its ids apart from ours. */
export const productKeyOf = ({ id, isBigBuy }: ProductRecord) => `${isBigBuy ? 'bb' : 'p'}-${id}`;
