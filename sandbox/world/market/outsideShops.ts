import type { ProductName } from '../../media/catalogue.ts';
import { productPhoto } from '../media.ts';

/** A product as an outside shop tells it, by the names of the feed's fields. */
export type FeedRow = Record<string, string>;

type Product = [id: string, title: string, price: string, category: string, image: ProductName];

interface OutsideShop {
  type: 'WOOCOMMERCE' | 'PRESTASHOP';
  host: string;
  name: string;
  version: string;
  currency: string;
  /** What each key may do. */
  keys: Record<string, 'read' | 'write'>;
  products: Product[];
}

/** The only outside shops there are. No typed address is ever called. */
const SHOPS: OutsideShop[] = [
  {
    type: 'WOOCOMMERCE',
    host: 'terra.example',
    name: 'Terra Studio',
    version: '9.4',
    currency: 'EUR',
    keys: { ck_terra_write: 'write' },
    products: [
      ['542', 'Speckled breakfast mug', '26', 'Cups', 'mug'],
      ['561', 'Tall studio vase', '74', 'Vases', 'vase'],
      ['590', 'Vase that has no price yet', '', 'Vases', 'vase'],
    ],
  },
  {
    type: 'WOOCOMMERCE',
    host: 'fjord.example',
    name: 'Fjord & Fold',
    version: '9.6',
    currency: 'EUR',
    keys: { ck_fjord_write: 'write', ck_fjord_read: 'read' },
    products: [
      ['11', 'Spruce candle', '18.50', 'Scents', 'candle'],
      ['12', 'Harbour lamp', '129', 'Lights', 'lamp'],
      ['13', 'Ferry tote', '35', 'Bags', 'tote'],
    ],
  },
  {
    type: 'PRESTASHOP',
    host: 'atelier.example',
    name: 'Atelier Nord',
    version: '8.1',
    currency: 'EUR',
    keys: { PSATELIERWRITE: 'write', PSATELIERREAD: 'read' },
    products: [
      ['21', 'Reading armchair', '480', 'Seats', 'armchair'],
      ['22', 'Tea for two', '62', 'Table', 'teapot'],
    ],
  },
];

export const shopAt = (host: string | undefined) => SHOPS.find((shop) => shop.host === host);

const toRow = ([id, title, price, category, image]: Product): FeedRow => ({
  id,
  title,
  price,
  category,
  stock: '5',
  image: productPhoto(image).url,
});

export const productsOfShop = (host: string | undefined) => (shopAt(host)?.products ?? []).map(toRow);

/** What every XML and XLSX file holds, and the feed at feeds.example. */
export const fixtureFeed = (): FeedRow[] =>
  (
    [
      ['31', 'Olive wood board', '44', 'Kitchen', 'mug'],
      ['32', 'Linen T-shirt', '39', 'Fashion', 't-shirt'],
    ] satisfies Product[]
  ).map(toRow);
