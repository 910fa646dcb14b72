/*
 * Expands short seeds into full restaurant records for two cities and works out distance, delivery
 * fee and arrival time. Restaurant and product ids come from positions in the lists, so the order
 * of seeds and dishes is part of the data. The same distance feeds both the prices of an order and
 * the summaries shown in lists.
 */
import { createState } from '../../kit/state.ts';
import type { PhotoName } from '../../media/catalogue.ts';
import { metresBetween } from '../maps/places.ts';
import { photo } from '../media.ts';

/**
 * Read by position in menuOf. A null description and a missing picture are both allowed; the
 * latter gives a null image.
 */
type Dish = [name: string, description: string | null, priceEur: number, picture?: PhotoName];
type Menu = [section: string, ...dishes: Dish[]][];

/**
 * Shared by several menus. menuOf makes new objects for each restaurant, so the same drink gets a
 * different product id in each.
 */
const DRINKS: Menu[number] = [
  'Drinks',
  ['Still water, 50 cl', null, 1.5],
  ['Chinotto', 'Bitter orange soda', 2.8],
];

/**
 * The satisfies check at the end keeps the exact keys, which Seed uses as the list of allowed
 * menus. An empty section title is valid, as in sushi, and so is a menu without sections.
 */
const MENUS = {
  pizza: [
    [
      'Pizza',
      ['Margherita', 'Tomato, fior di latte, basil', 7.5, 'pizza'],
      ['Diavola', 'Tomato, mozzarella, spicy salami', 9],
      ['Marinara', 'Tomato, garlic, oregano. No cheese', 6],
    ],
    ['Starters', ['Supplì', 'Fried rice ball with a stringy heart', 2.5]],
    DRINKS,
  ],
  pasta: [
    [
      'First courses',
      ['Cacio e pepe', 'Pecorino and black pepper', 11],
      ['Amatriciana', 'Tomato, guanciale, pecorino', 12],
      ['Tagliatelle with ragù', null, 12.5],
    ],
    ['Second courses', ['Saltimbocca', 'Veal, sage and ham', 16]],
    DRINKS,
  ],
  sushi: [
    [
      '',
      ['Salmon nigiri', 'Six pieces', 9.5, 'sushi'],
      ['Rainbow roll', 'Eight pieces', 13],
      ['Poke bowl', 'Rice, tuna, mango, edamame', 12.9, 'salad-bowl'],
    ],
    DRINKS,
  ],
  ramen: [
    ['Ramen', ['Shoyu ramen', 'Soy broth, chashu, egg', 12, 'ramen'], ['Miso ramen', null, 12.5]],
    DRINKS,
  ],
  burger: [['Burgers', ['Smash burger', 'Two patties, cheddar, pickles', 9.9], ['Fries', null, 3.5]], DRINKS],
  bowls: [
    ['Bowls', ['Green bowl', 'Quinoa, avocado, greens', 10.5, 'salad-bowl'], ['Lentil salad', null, 8]],
    DRINKS,
  ],
  sweets: [
    ['Sweets', ['Berry tart', 'Almond cream and wild berries', 4.8, 'berry-tart'], ['Tiramisù', null, 5]],
    ['Coffee', ['Caffè latte', null, 2.6, 'latte']],
  ],
  none: [],
} satisfies Record<string, Menu>;

/**
 * Holds what differs from the defaults in build. A seed without prepMinutes gets 15, one without
 * minOrderEur gets 0.
 */
interface Seed {
  name: string;
  cuisine: string;
  address: string;
  at: [lat: number, lng: number];
  menu: keyof typeof MENUS;
  cover?: PhotoName;
  rating?: number;
  prepMinutes?: number;
  minOrderEur?: number;
  /**
   * Passed on as openFrom and openTo. They do not decide whether the restaurant is open; isClosed
   * does.
   */
  hours?: [from: string, to: string];
  isClosed?: true;
  /** A test restaurant: nothing is charged. */
  demo?: true;
}

/**
 * Ids count up from 11 by position, so Pizza Isola is 11 and Bowl Garden 17. Add new ones at the
 * end, or ids used elsewhere will point to another restaurant. There is room for 20 before Rome's
 * ids begin.
 */
const MILAN: Seed[] = [
  {
    name: 'Pizza Isola',
    cuisine: 'Pizza napoletana',
    address: 'Via Borsieri 21',
    at: [45.487203, 9.189145],
    menu: 'pizza',
    cover: 'pizza',
    rating: 4.7,
    minOrderEur: 12,
    hours: ['11:30', '23:30'],
  },
  {
    name: 'Trattoria del Cortile',
    cuisine: 'Trattoria, pasta fresca',
    address: 'Via Fiori Chiari 14',
    at: [45.472431, 9.186922],
    menu: 'pasta',
    rating: 4.5,
    prepMinutes: 25,
    hours: ['12:00', '22:30'],
  },
  {
    name: 'Sushi Savona',
    cuisine: 'Sushi & Poke bowl',
    address: 'Via Savona 33',
    at: [45.452201, 9.164118],
    menu: 'sushi',
    cover: 'sushi',
    rating: 4.8,
    minOrderEur: 20,
  },
  {
    name: 'Kiosk Burger',
    cuisine: 'Smash burger',
    address: 'Corso Buenos Aires 30',
    at: [45.478214, 9.209871],
    menu: 'burger',
    rating: 4.2,
    isClosed: true,
  },
  {
    name: 'Gelato Luna',
    cuisine: 'Gelateria, dolci',
    address: 'Corso di Porta Ticinese 40',
    at: [45.457118, 9.181206],
    menu: 'sweets',
    cover: 'berry-tart',
    rating: 4.9,
    prepMinutes: 8,
  },
  {
    name: 'Ramen Lab',
    cuisine: 'Ramen giapponese',
    address: 'Via Tadino 11',
    at: [45.475891, 9.206442],
    menu: 'ramen',
    cover: 'ramen',
    demo: true,
  },
  {
    name: 'Bowl Garden',
    cuisine: 'Insalate e bowl',
    address: 'Via Torino 64',
    at: [45.460271, 9.182847],
    menu: 'bowls',
    cover: 'salad-bowl',
    demo: true,
  },
];

/**
 * Ids count up from 31 in the same way. A seeded food order refers to the first entry.
 */
const ROME: Seed[] = [
  {
    name: 'Osteria del Fiume',
    cuisine: 'Cucina romana',
    address: 'Via della Lungaretta 22',
    at: [41.889017, 12.470834],
    menu: 'pasta',
    rating: 4.6,
    minOrderEur: 15,
  },
  {
    name: 'Forno Monti',
    cuisine: 'Pizza al taglio',
    address: 'Via del Boschetto 51',
    at: [41.895902, 12.491603],
    menu: 'pizza',
    cover: 'pizza',
    demo: true,
  },
  {
    name: 'Poke Prati',
    cuisine: 'Poke hawaiano',
    address: 'Via Cola di Rienzo 140',
    at: [41.907034, 12.463815],
    menu: 'sushi',
    cover: 'sushi',
    demo: true,
  },
  {
    name: 'Caffè Sistina',
    cuisine: 'Caffè e dolci',
    address: 'Via Sistina 70',
    at: [41.904318, 12.486127],
    menu: 'none',
    cover: 'latte',
    demo: true,
  },
];

const RADIUS_KM = 9;
const M_PER_KM = 1000;

const menuOf = (restaurantId: number, menu: Menu) => {
  // The counter runs on across sections. Restaurant 11 has Margherita as 1101, Supplì as 1104 and
  // still water as 1105. More than 100 dishes would run into the ids of the next restaurant.
  let productId = restaurantId * 100;
  return menu.map(([section, ...dishes]) => ({
    section,
    items: dishes.map(([name, description, priceEur, picture]) => ({
      productId: ++productId,
      name,
      description,
      priceEur,
      image: picture ? photo(picture).url : null,
    })),
  }));
};

/**
 * The rest of the seed is spread last so that its values replace the defaults: Gelato Luna keeps
 * its 8 minutes instead of 15. Fields that need converting are taken out first, or their raw form
 * would overwrite the built one.
 */
const build = (city: string, seeds: Seed[], firstId: number) =>
  seeds.map(({ at: [lat, lng], menu, cover, hours, isClosed, ...seed }, index) => ({
    id: firstId + index,
    city,
    lat,
    lng,
    cover: cover ? photo(cover).url : null,
    rating: null,
    prepMinutes: 15,
    minOrderEur: 0,
    demo: false,
    open: !isClosed,
    openFrom: hours?.[0] ?? null,
    openTo: hours?.[1] ?? null,
    radiusKm: RADIUS_KM,
    menu: menuOf(firstId + index, MENUS[menu]),
    ...seed,
  }));

export type StoredRestaurant = ReturnType<typeof build>[number];

export const restaurants = createState(() => [...build('Milano', MILAN, 11), ...build('Roma', ROME, 31)]);

interface Point {
  lat: number;
  lng: number;
}

/**
 * toFixed returns text, hence the conversion back: 1234 metres become 1.23.
 */
export const kmBetween = (a: Point, b: Point) => Number((metresBetween(a, b) / M_PER_KM).toFixed(2));

/**
 * 2 km cost 1.90 + 1.00 = 2.90.
 */
export const deliveryFeeOf = (km: number) => Number((1.9 + km * 0.5).toFixed(2));

/**
 * With 15 minutes of preparation and 2 km: 15 + 5 + 6 = 26.
 */
export const etaOf = ({ prepMinutes }: StoredRestaurant, km: number) => Math.round(prepMinutes + 5 + km * 3);

/** A restaurant as lists show it, from where the member is. */
export function summaryOf({ menu: _, ...restaurant }: StoredRestaurant, near?: Point) {
  const distanceKm = near ? kmBetween(restaurant, near) : null;
  // Without a position the fee and time are those for 2 km, while distanceKm stays null. A real
  // distance of 0 is kept, since ?? replaces null but not 0.
  const km = distanceKm ?? 2;
  return {
    ...restaurant,
    distanceKm,
    deliveryFeeEur: deliveryFeeOf(km),
    etaMin: Math.round(restaurant.prepMinutes + 5 + km * 3),
  };
}
