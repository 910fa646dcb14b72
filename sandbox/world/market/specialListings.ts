/*
 * Describes how certain listings differ from an ordinary one, as functions looked up by product
 * id. Each takes the finished ordinary listing and returns just the fields to overwrite, which
 * `seedListings` then assigns. The helpers build changes that several products share: sales,
 * variants, e-books, auctions and wholesale. In an auction the last bidder named bids the start
 * price and each one before adds 5, so three bidders at a start of 100 stand at 110, 105 and 100.
 * A sold auction takes the highest of these as its price.
 */
import { ago, fromNow } from '../../kit/time.ts';
import { clip, photo, productPhoto } from '../media.ts';
import { idOf } from '../members.ts';
import type { Username } from '../people.ts';
import type { Listing, StoredAuction, Variant } from './Listing.ts';

/**
 * A field returned as undefined clears the ordinary value; a field left out keeps it.
 */
type Change = (listing: Listing) => Partial<Listing>;

/**
 * A price of 30 against 40 gives 25 percent. Without a default price the price stands in for it.
 */
const onSale: Change = ({ price = 0, defaultPrice = price }) => ({
  blackFriday: { pct: Math.round((1 - price / defaultPrice) * 100), price, referencePrice: defaultPrice },
});

const promoted: Change = () => ({ isAdvertise: true, isActiveToday: true });

/** A combination's id is the product's times 100 plus its place. "Not" marks an absent dimension. */
const withVariants =
  (rows: [color: string, size: string, remained: number, price?: number][]): Change =>
  ({ id, gallery }) => {
    // For product 502 the ids run from 50201 to 50205. More than 99 rows would run into the ids of
    // the next product. A row without a price leaves the variant's undefined.
    const variants = rows.map(([colorValue, sizeValue, remained, price], index): Variant => ({
      id: id * 100 + index + 1,
      colorValue,
      sizeValue,
      remained,
      price,
      Image: gallery[0]?.url,
      productVariantCombinationImage: gallery,
    }));
    // The first row is the combination that the listing points to.
    return { productVariantCombination: variants, productVariantCombinationId: variants[0]?.id };
  };

/**
 * Clears the stock count, since a file does not run out. The file size follows the pages: 284
 * pages make 5,964,000 bytes.
 */
const ebook =
  (author: string, pages: number): Change =>
  ({ name }) => ({
    shipping: 'Digital',
    remained: undefined,
    bookInfo: {
      author,
      publisher: 'Paper Harbour Press',
      language: 'en',
      pages,
      isbn: null,
      year: 2024,
      summary: `${name}, complete and illustrated.`,
    },
    digitalFile: {
      fileName: `${name}.pdf`,
      size: pages * 21_000,
      mimeType: 'application/pdf',
      updatedAt: ago({ days: 30 }),
    },
  });

/** `bidders` are listed highest first. */
const auction =
  (bidders: Username[], details: Partial<StoredAuction>): Change =>
  ({ defaultPrice: startPrice = 0 }) => ({
    ...(details.auctionState === 'sold' && { price: startPrice + (bidders.length - 1) * 5 }),
    condition: 'Used',
    currency: 'EURO',
    total: 1,
    remained: 1,
    auction: {
      auctionState: 'live',
      auctionEndsAt: ago({ hours: 5 }),
      startPrice,
      buyNowPrice: null,
      paid: false,
      bids: bidders.map((bidder, index) => ({
        memberId: idOf(bidder),
        amount: startPrice + (bidders.length - index - 1) * 5,
        createdAt: ago({ hours: 6 + index * 3 }),
      })),
      ...details,
    },
  });

/**
 * Moves the name, price and pictures into `productData` and empties them on the listing itself, so
 * whoever reads a wholesale listing has to look there. The id and description are in both places.
 */
const wholesale: Change = ({ id, name, description, defaultPrice, gallery }) => ({
  isBigBuy: true,
  name: '',
  defaultPrice: undefined,
  remained: undefined,
  gallery: [],
  productData: { id, name, description, retailPrice: defaultPrice, imageData: { images: gallery } },
});

/** What sets a listing apart, by id. Every other one is an ordinary product in stock. */
export const specialListings = (): Record<number, Change> => ({
  // The product's own picture stays first, with two more behind it.
  501: ({ gallery }) => ({
    remained: 3,
    gallery: [...gallery, { url: photo('latte').url }, { url: productPhoto('teapot').url }],
  }),
  502: withVariants([
    ['Blue', 'S', 4],
    ['Blue', 'M', 9],
    ['Blue', 'L', 0],
    ['Navy', 'M', 6, 34],
    ['Navy', 'L', 2, 34],
  ]),
  503: onSale,
  504: promoted,
  506: withVariants([
    ['Olive', 'Not', 5],
    ['Navy', 'Not', 3, 99],
  ]),
  507: promoted,
  508: withVariants([
    ['Not', '40', 2],
    ['Not', '41', 5],
    ['Not', '42', 1],
  ]),
  // The picture moves to `image` and the gallery is empty, so the step in `seedListings` that
  // turns gallery pictures into stored media does not reach it.
  509: ({ gallery }) => ({ gallery: [], image: gallery[0] }),
  510: auction(['kenji', 'liam', 'maya'], {
    auctionEndsAt: fromNow({ days: 2, hours: 4 }),
    buyNowPrice: 260,
  }),
  512: onSale,
  // Holds markup and an escaped ampersand, unlike the plain sentence that ordinary listings get.
  513: () => ({
    description:
      '<p>Deep seat, <b>solid beech</b> frame &amp; cotton velvet.</p><ul><li>78 cm wide</li><li>Arrives assembled</li></ul>',
  }),
  // Sold out. Zero differs from the undefined used elsewhere here, which means that no stock is
  // counted.
  514: () => ({ remained: 0 }),
  515: onSale,
  517: promoted,
  519: onSale,
  521: () => ({ condition: 'Used' }),
  522: () => ({ condition: 'Renewed' }),
  523: ebook('Maren Holt', 284),
  524: ebook('Marco Bellini', 132),
  525: ebook('Ilse Varga', 196),
  526: ebook('Priya Raman', 118),
  528: onSale,
  // The clip goes in front of the picture, so the first entry of this gallery is not the product
  // photo.
  529: ({ gallery }) => ({ gallery: [{ url: clip('coast-sunset').url }, ...gallery] }),
  531: auction([], { auctionEndsAt: fromNow({ hours: 9 }) }),
  532: auction(['ava', 'liam'], { auctionState: 'sold', paymentDueAt: fromNow({ days: 2 }) }),
  533: auction(['jonas', 'ava'], { auctionState: 'sold', paid: true }),
  534: auction(['liam'], { auctionState: 'unpaid' }),
  535: auction([], { auctionState: 'cancelled' }),
  536: auction([], { auctionState: 'ended' }),
  // Neither shipped nor counted in stock, and with a fixed code in place of the one made from the
  // id.
  537: () => ({ sku: 'CQ-PUSH-1000', shipping: 'No', remained: undefined }),
  538: wholesale,
  539: wholesale,
  540: wholesale,
  // Ordinary listings are seeded as verified; this one is not.
  541: () => ({ isverifyByAdmin: false }),
  548: onSale,
  552: () => ({ condition: 'Used' }),
  553: () => ({ condition: 'Used' }),
  556: () => ({ condition: 'Renewed' }),
  // Only the status changes, so this draft keeps its reviews and sold count, unlike those that
  // `seedListings` makes from `DRAFT_ROWS`.
  561: () => ({ status: 'Draft' }),
});
