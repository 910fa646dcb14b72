/*
 * Seeds the stores of the market and answers which of them buyers can find. Each row becomes a
 * store whose id is its place plus one, so the constants that single out a store by id depend on
 * the order of the rows. Lookups and openness checks read one shared list, and a member's personal
 * store joins it when first asked for. Being open combines deletion, approval and status, with the
 * hidden days laid over an active status.
 */
import type { ZibboDriveSettings } from '@/market/delivery/ZibboDriveApi';

import { found } from '../../kit/refuse.ts';
import { cycle, scatter } from '../../kit/seeding.ts';
import { createMemberState, createState } from '../../kit/state.ts';
import { ago, fromNow, now } from '../../kit/time.ts';
import type { PhotoName, StoreName } from '../../media/catalogue.ts';
import { photo, storeArt } from '../media.ts';
import { idOf, type Member } from '../members.ts';
import type { Username } from '../people.ts';
import { type Category, type CategoryName, categoryNamed } from './categories.ts';
import { type CountryCode, countryOf } from './countries.ts';

/**
 * Either a key into the catalogue, which brings its own name, logo and banner, or a name written
 * out with at most one photo.
 */
type Look = StoreName | [name: string, picture?: PhotoName];
type Row = [
  look: Look,
  owner: Username,
  category: CategoryName,
  city: string,
  country: CountryCode,
  description: string,
];

/** In the order of their ids, from 1. `ava` owns none. */
const ROWS: Row[] = [
  ['terra-ceramics', 'sofia', 'Kitchen', 'Florence', 'IT', 'Wheel-thrown stoneware, fired in small batches.'],
  ['nightowl-audio', 'kenji', 'Tech', 'Berlin', 'DE', 'Sound gear and cameras, new and restored.'],
  ['north-thread', 'amara', 'Fashion', 'Leeds', 'GB', 'Everyday clothes in organic cotton.'],
  ['leaf-and-loam', 'priya', 'Home', 'Lyon', 'FR', 'Houseplants and botanical scents.'],
  ['paper-harbour', 'chloe', 'Books', 'Nantes', 'FR', 'An independent bookshop, on paper and on screen.'],
  ['summit-supply', 'jonas', 'Outdoor', 'Portland', 'US', 'Kit for the trail and the ride there.'],
  ['casa-luce', 'sofia', 'Lighting', 'Milan', 'IT', 'Lamps and chairs for slow evenings.'],
  ['daily-roast', 'marco', 'Grocery', 'Naples', 'IT', 'Roasted on Monday, with you by Thursday.'],
  [['Far Light Prints', 'aurora'], 'maya', 'Hobby DIY', 'Edinburgh', 'GB', 'Signed landscape prints.'],
  [
    ['Second Hand of Time', 'city-night'],
    'omar',
    'Watches',
    'Madrid',
    'ES',
    'Serviced watches and rare finds, often by auction.',
  ],
  [
    ['Corvanta Services'],
    'noah',
    'Service',
    'Milan',
    'IT',
    'Tools for sellers, and the wholesale catalogue.',
  ],
  [['Salt & Sail', 'sailing'], 'diego', 'Sport', 'Valencia', 'ES', 'For days on the water.'],
  [['Lavande Bleue', 'lavender-field'], 'chloe', 'Beauty', 'Avignon', 'FR', 'Scents from our own fields.'],
  [['Whisker Lane', 'window-cat'], 'hana', 'Pets', 'Bristol', 'GB', 'Good things for indoor cats.'],
  [['Dune Road Motors', 'desert-dunes'], 'omar', 'Auto', 'Seville', 'ES', 'Road-trip gear for any car.'],
  [['Noodle Pantry', 'ramen'], 'kenji', 'Grocery', 'Hamburg', 'DE', 'Broths, noodles and bowls.'],
  [['Little Balloon', 'balloon-valley'], 'zoe', 'Toys', 'Turin', 'IT', 'Toys that outlast childhood.'],
  [['Canal Side Vintage', 'canal-houses'], 'liam', 'Fashion', 'London', 'GB', 'Pre-loved, picked by hand.'],
  [['Ember Camp', 'campfire'], 'jonas', 'Outdoor', 'Munich', 'DE', 'Everything for a night outside.'],
  [
    ['Berry & Butter', 'berry-tart'],
    'marco',
    'Grocery',
    'Rome',
    'IT',
    'Baking kits from a family pastry shop.',
  ],
  [['Beacon Travel Goods', 'lighthouse'], 'diego', 'Travel', 'Boston', 'US', 'Pack once, pack well.'],
  [['Vigna Alta', 'vineyard-hills'], 'marco', 'Grocery', 'Siena', 'IT', 'Oil and preserves from the hills.'],
  [['Quiet Pines', 'misty-forest'], 'hana', 'Music', 'Seattle', 'US', 'Records and instruments.'],
  [['Studio Nove'], 'zoe', 'Accessories', 'Bologna', 'IT', 'Opening soon.'],
  [['Shopify'], 'noah', 'Service', 'Milan', 'IT', 'Independent shops from all over the world.'],
];

/**
 * Has to match the name in its row to the letter, since the seed compares the two to leave this
 * store unapproved.
 */
const UNREVIEWED = 'Studio Nove';

/** Stores write their tokens in every form that the app has to read. */
const TOKENS = [['QVR', 'USDC'], 'QVR,USDC', ['USDC'], ['vCVQ']];

/**
 * A catalogue store gets a separate logo and banner. A named one uses its single photo for both,
 * and without a photo both stay undefined, which later leaves the store with no `image` and an
 * empty `images`.
 */
function artOf(look: Look): { name: string; logoUrl?: string; bannerUrl?: string } {
  if (typeof look === 'string') return storeArt(look);
  const [name, picture] = look;
  const url = picture && photo(picture).url;
  return { name, logoUrl: url, bannerUrl: url };
}

/**
 * The index only makes the addresses differ: index 0 gives "Market Street 3" and 20100, index 4
 * gives "Market Street 7" and 20128.
 */
const originIn = (city: string, { id, name }: ReturnType<typeof countryOf>, index: number): Origin => ({
  address: `Market Street ${index + 3}`,
  city,
  province: '',
  PostalCode: String(20100 + index * 7),
  countryId: id,
  country: name,
});

/** Casa Luce's, which has yet to say where its parcels leave from. */
const WITHOUT_ORIGIN = 7;

/** Casa Luce's parcels can also go by courier. */
const CASA_LUCES_COURIER = {
  id: 7,
  drive: {
    enabled: true,
    radiusKm: 10,
    pickup: { lat: 45.452201, lng: 9.164118, address: 'Via Savona 33', city: 'Milan' },
  },
};

/**
 * Ids, not row indexes, so the seed compares them with `index + 1`. A store that isn't listed here
 * ships as "Personal".
 */
const SHIPS_BY_DHL = new Set([2, 6]);

/** Where a store's parcels leave from. */
export interface Origin {
  address: string;
  city: string;
  province: string;
  PostalCode: string;
  countryId: number;
  country: string;
}

/**
 * `createState` holds these objects and `getStore` hands out the element of the list itself, so a
 * change to a store that was looked up shows wherever that store is read.
 */
export interface Store {
  id: number;
  name: string;
  description: string;
  userId: number;
  avatar?: string;
  image?: { url: string };
  images: { url: string }[];
  /**
   * One token, several joined by commas, or a list: readers have to cope with each form.
   */
  acceptedToken: string | readonly string[];
  category: Category;
  city: string;
  country: ReturnType<typeof countryOf>;
  /** "Active", "Close" or "Draft". Buyers find only an active one that was approved. */
  status: string;
  /** The days on which buyers don't find it, as YYYY-MM-DD. */
  hidden?: { from: string; to: string };
  shipping: 'Dhl' | 'Personal';
  StoreAddress?: Origin;
  /** How it offers the same-day courier, once it was asked to. */
  drive?: Pick<ZibboDriveSettings, 'enabled' | 'radiusKm' | 'pickup'>;
  /**
   * A number of its own, seeded apart from `followedStoreIds`; changing one doesn't change the
   * other.
   */
  numberOfFollower: number;
  isverifyByAdmin: boolean;
  isDeleted: boolean;
  /** Holds what a member without a store sells. No list of stores shows it. */
  isPersonal?: true;
  createdAt: string;
}

/**
 * Reads `FOLLOWERS`, a constant declared further down, so it must not run while this module is
 * still loading. Stores grow older by 9 days a row, from 20 days for the first to 236 for the
 * 25th, which is what makes the list newest first. `look[0]` is the name only for a look given as
 * a list; for a catalogue key it is a single letter, which can't equal `UNREVIEWED`, so those
 * stores are approved.
 */
function seedStore([look, owner, category, city, country, description]: Row, index: number): Store {
  const { name, logoUrl, bannerUrl } = artOf(look);
  return {
    id: index + 1,
    name,
    description,
    userId: idOf(owner),
    avatar: logoUrl,
    image: bannerUrl ? { url: bannerUrl } : undefined,
    images: bannerUrl ? [{ url: bannerUrl }] : [],
    acceptedToken: cycle(TOKENS, index),
    category: categoryNamed(category),
    city,
    country: countryOf(country),
    status: 'Active',
    shipping: SHIPS_BY_DHL.has(index + 1) ? 'Dhl' : 'Personal',
    StoreAddress: index + 1 === WITHOUT_ORIGIN ? undefined : originIn(city, countryOf(country), index),
    drive: index + 1 === CASA_LUCES_COURIER.id ? CASA_LUCES_COURIER.drive : undefined,
    numberOfFollower: owner === 'sofia' ? (FOLLOWERS[index + 1]?.length ?? 0) : scatter(name, 12, 2400),
    isverifyByAdmin: look[0] !== UNREVIEWED,
    isDeleted: false,
    createdAt: ago({ days: 20 + index * 9 }),
  };
}

/** Newest first. */
export const stores = createState(() => ROWS.map(seedStore));

/**
 * Takes ids from a path as well: "7" and 7 find the same store, while text that isn't a number
 * becomes NaN, equals no id and ends in STORE_NOT_FOUND. Deleted stores are found too, so callers
 * that mind have to check `isDeleted`.
 */
export const getStore = (id: number | string) =>
  found(
    stores().find((store) => store.id === Number(id)),
    'STORE_NOT_FOUND',
  );

/** The days are the seller's own, so each counts for as long as it lasts anywhere on earth. */
const isHiddenNow = ({ from, to }: NonNullable<Store['hidden']>) =>
  from <= fromNow({ hours: 14 }).slice(0, 10) && ago({ hours: 12 }).slice(0, 10) <= to;

/** What the seller sees of its status. */
export const statusOf = ({ status, hidden }: Store): string =>
  status === 'Active' && hidden && isHiddenNow(hidden) ? 'Invisible' : status;

/** Whether buyers find it, and its products. */
export const isOpen = (store: Store) =>
  !store.isDeleted && store.isverifyByAdmin && statusOf(store) === 'Active';

/**
 * A personal store passes `isOpen`, so its products can be found, and has to be left out here by
 * its own flag.
 */
export const openStores = () => stores().filter((store) => isOpen(store) && !store.isPersonal);

/** Where a member's personal listings lie. */
export function personalStoreOf({ id: userId, fullName, avatarUrl }: Member): Store {
  // Looking first keeps it to one personal store for each member, however often this is called.
  const held = stores().find((store) => store.isPersonal && store.userId === userId);
  if (held) return held;
  const country = countryOf('IT');
  // The id is one above the highest in use, so 26 right after seeding. It starts active and
  // approved, so a member can sell from it without waiting for a review.
  const store: Store = {
    id: Math.max(...stores().map(({ id }) => id)) + 1,
    name: fullName,
    description: '',
    userId,
    avatar: avatarUrl ?? undefined,
    images: [],
    acceptedToken: ['QVR', 'USDC'],
    category: categoryNamed('Home'),
    city: 'Milan',
    country,
    status: 'Active',
    shipping: 'Personal',
    StoreAddress: originIn('Milan', country, 0),
    numberOfFollower: 0,
    isverifyByAdmin: true,
    isDeleted: false,
    isPersonal: true,
    createdAt: now(),
  };
  // Goes to the end of the list, behind the seeded stores. Without this step the next call would
  // build another store, and `getStore` would not find this one.
  stores().push(store);
  return store;
}

/** By store. What sofia's stores count is who really follows them. */
const FOLLOWERS: Record<number, Username[]> = {
  1: ['ava', 'liam', 'elena', 'marco', 'hana', 'priya', 'chloe', 'jonas'],
  5: ['ava'],
  7: ['amara', 'marco', 'diego'],
};

/**
 * Turns `FOLLOWERS` round, from followers by store to stores by follower: ava starts with 1 and 5,
 * marco with 1 and 7, and a member named nowhere with an empty set. Object keys are text, so they
 * become numbers again to match the ids of the stores.
 */
export const followedStoreIds = createMemberState(
  (memberId) =>
    new Set(
      Object.entries(FOLLOWERS)
        .filter(([, followers]) => followers.some((username) => idOf(username) === memberId))
        .map(([storeId]) => Number(storeId)),
    ),
);
