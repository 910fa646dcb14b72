/*
 * Builds the catalogue of the outside shops and shapes its items for a viewer's country. Each
 * product picture appears once per edition, followed by a few items that carry a `problem`, at
 * which `quote` in the orders refuses. `getPartnerItem` finds an item by id; `hitFor` turns it
 * into a short search result, and `productFor` adds options and the chosen variant to that. Both
 * take their prices from `pricesIn`, which converts by way of dollars.
 */
import { found } from '../../kit/refuse.ts';
import { cycle, scatter } from '../../kit/seeding.ts';
import { createState } from '../../kit/state.ts';
import { namesOf, type ProductName, PRODUCTS } from '../../media/catalogue.ts';
import { RATES } from '../ledger.ts';
import { productPhoto } from '../media.ts';
import { toCents } from '../purchases.ts';

/** What stops a quote, as the outside shop says it. */
export interface QuoteProblem {
  /**
   * `quote` refuses with this code and sends the other fields along as details.
   */
  code: string;
  field?: string;
  message?: string;
}

export interface PartnerItem {
  id: string;
  picture: ProductName;
  title: string;
  shopName: string;
  currency: 'EUR' | 'USD';
  price: number;
  rating: number;
  options: { name: string; values: string[] }[];
  /** This value of the last option is sold out. */
  soldOut?: string;
  problem?: QuoteProblem;
}

const SHOPS = ['Sol Optics', 'Fieldwork Goods', 'Wick & Willow', 'Coldspring', 'Tonehouse', 'Maison Perle'];
/** What each costs beside the plain one. */
const EDITIONS = [
  ['', 1],
  ['Heritage', 1.3],
  ['Studio', 1.15],
  ['Weekend', 0.9],
] as const;

/**
 * Plain numbers without a currency: `itemOf` decides whether they are euro or dollars. The
 * `Record` type makes a new product name fail to compile until it has a price here.
 */
const PRICES: Record<ProductName, number> = {
  mug: 24,
  vase: 48,
  teapot: 58,
  candle: 28,
  lamp: 120,
  armchair: 640,
  plant: 38,
  headphones: 140,
  speaker: 190,
  camera: 210,
  phone: 349,
  watch: 120,
  sneaker: 75,
  't-shirt': 32,
  backpack: 96,
  sunglasses: 45,
  tote: 19,
  perfume: 82,
  bicycle: 450,
  bottle: 30,
  book: 22,
  coffee: 16,
};

/**
 * The editions of a product share these arrays, so changing one item's options in place would
 * change them for the others too.
 */
const SIZED = new Map<ProductName, PartnerItem['options']>([
  [
    't-shirt',
    [
      { name: 'Color', values: ['White', 'Navy'] },
      { name: 'Size', values: ['S', 'M', 'L'] },
    ],
  ],
  ['sneaker', [{ name: 'Size', values: ['40', '41', '42', '43'] }]],
  ['backpack', [{ name: 'Color', values: ['Olive', 'Navy'] }]],
]);

/**
 * The id is made from the picture, as in `sp-no-watch`, so a picture may appear once in this list.
 * A second one would be hidden behind the first in `getPartnerItem`.
 */
const PROBLEMS: [title: string, picture: ProductName, problem: QuoteProblem][] = [
  ['Engraved watch', 'watch', { code: 'MERCHANT_CHECKOUT_REQUIRED' }],
  ['Bulky armchair', 'armchair', { code: 'SHOPIFY_NO_SHIPPING_TO_COUNTRY' }],
  ['Courier-only lamp', 'lamp', { code: 'SHOPIFY_ADDRESS_FIELD_REQUIRED', field: 'phone_number' }],
  ['Trade speaker', 'speaker', { code: 'SHOPIFY_ADDRESS_FIELD_REQUIRED', field: 'company' }],
  ['Customs camera', 'camera', { code: 'SHOPIFY_ADDRESS_FIELD_REQUIRED', field: 'tax_id' }],
  ['Unshippable bicycle', 'bicycle', { code: 'SHOPIFY_SHIPPING_UNAVAILABLE' }],
  ['Unlucky vase', 'vase', { code: 'SHOPIFY_UNAVAILABLE', message: 'The store did not answer. Try later.' }],
];

/**
 * `index` spreads shops, currencies and missing ratings over the items. The catalogue adds the
 * edition's round to it, so the same picture shifts to another place in each edition. The rate
 * scales the price: a Heritage mug costs 24 × 1.3 = 31.2.
 */
function itemOf(id: string, title: string, picture: ProductName, index: number, rate = 1): PartnerItem {
  return {
    id,
    picture,
    title,
    shopName: cycle(SHOPS, index),
    currency: index % 3 === 2 ? 'USD' : 'EUR',
    price: toCents(PRICES[picture] * rate),
    rating: index % 4 === 3 ? 0 : scatter(title, 39, 50) / 10,
    options: SIZED.get(picture) ?? [],
    soldOut: picture === 't-shirt' ? 'L' : undefined,
  };
}

/** The catalogue of the outside shops. The ids that begin with "trend-" are those of the trending row. */
export const partnerItems = createState((): PartnerItem[] => [
  ...EDITIONS.flatMap(([edition, rate], round) =>
    namesOf(PRODUCTS).map((picture, index) =>
      itemOf(
        round === 0 ? `trend-${picture}` : `sp-${round}-${picture}`,
        `${edition} ${PRODUCTS[picture]}`.trim(),
        picture,
        index + round,
        rate,
      ),
    ),
  ),
  ...PROBLEMS.map(([title, picture, problem], index) => ({
    ...itemOf(`sp-no-${picture}`, title, picture, index),
    options: [],
    problem,
  })),
]);

export const getPartnerItem = (id: string) =>
  found(
    partnerItems().find((item) => item.id === id),
    'PRODUCT_NOT_FOUND',
  );

export const inDollars = (amount: number, currency: PartnerItem['currency']) =>
  toCents(currency === 'EUR' ? amount * RATES.EUR : amount);

const CURRENCIES = new Map([
  ['US', 'USD'],
  ['GB', 'GBP'],
]);
const DOLLARS_PER_POUND = 1.27;

/** The shop's price, and what it is in the money of the country it is shown in. */
export function pricesIn(country: string, { price, currency }: Pick<PartnerItem, 'price' | 'currency'>) {
  const displayCurrency = CURRENCIES.get(country) ?? 'EUR';
  if (displayCurrency === currency)
    return { price, currency, displayPrice: price, displayCurrency, approx: false };
  // Dollars for one unit of the shown currency. An item of 127 USD seen from GB gives 127 / 1.27 =
  // 100 GBP.
  const rate = { USD: 1, GBP: DOLLARS_PER_POUND, EUR: RATES.EUR }[displayCurrency] ?? 1;
  const displayPrice = toCents(inDollars(price, currency) / rate);
  return { price, currency, displayPrice, displayCurrency, approx: true };
}

/**
 * A rating of 0 stands for no rating and is left out.
 */
export const hitFor = (country: string, item: PartnerItem) => ({
  id: item.id,
  title: item.title,
  image: productPhoto(item.picture).url,
  shop: { name: item.shopName },
  rating: item.rating ? { value: item.rating, count: scatter(item.id, 4, 300) } : undefined,
  ...pricesIn(country, item),
});

const VARIANT_SEPARATOR = '/';

/** Without a full choice it is the first variant that the choice allows. */
export function productFor(country: string, item: PartnerItem, selected: { name: string; value: string }[]) {
  const { options, soldOut, shopName, title } = item;
  // Options that the viewer has not chosen take their first value, so a t-shirt with nothing
  // selected is White in S, with `White/S` at the end of its variant id.
  const chosen = options.map(
    ({ name, values }) => selected.find((choice) => choice.name === name)?.value ?? values[0] ?? '',
  );
  // The check for `undefined` matters: an item without options has no last choice, and comparing
  // two undefined values would make it look sold out.
  const isSoldOut = (value: string | undefined) => soldOut !== undefined && value === soldOut;
  return {
    ...hitFor(country, item),
    media: [productPhoto(item.picture).url],
    options: options.map(({ name, values }) => ({
      name,
      values,
      choices: values.map((label) => ({ label, exists: true, available: !isSoldOut(label) })),
    })),
    variant: isSoldOut(chosen.at(-1))
      ? undefined
      : {
          id: [item.id, ...chosen].join(VARIANT_SEPARATOR),
          image: productPhoto(item.picture).url,
          ...pricesIn(country, item),
        },
    url: `https://shops.example/products/${item.id}`,
    description: `${title}, chosen by ${shopName} and made to last. Venduto e spedito da ${shopName}`,
    features: ['Free returns within 30 days', 'Packed without plastic'],
  };
}
