import { readNumber, readRecord, readText, readTexts } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import { readListed } from '@/services/kit/createServiceApi';

const DEFAULT_ETA_MIN = 30;

export interface Restaurant {
  /** As the server gives it, because it goes back in orders. */
  id: Id;
  name: string;
  /** In the restaurant's own words. */
  cuisine: string;
  city: string;
  cover?: string;
  rating?: number;
  etaMin: number;
  deliveryFeeEur: number;
  minOrderEur: number;
  open: boolean;
  distanceKm?: number;
  /** A test restaurant: nothing is charged and nobody is paid. */
  demo: boolean;
}

export interface FoodMenuItem {
  productId: Id;
  name: string;
  description?: string;
  priceEur: number;
  image?: string;
}

export interface FoodMenuSection {
  /** Its title, which may be empty. */
  section: string;
  items: FoodMenuItem[];
}

export interface RestaurantDetail extends Restaurant {
  openFrom?: string;
  openTo?: string;
  menu: FoodMenuSection[];
}

/** An id in the form in which it came. */
const readOwnId = (value: unknown): Id | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : readText(value);

export function readRestaurant(value: unknown): Restaurant | undefined {
  const raw = readRecord(value);
  const id = readOwnId(raw.id);
  if (id === undefined) return undefined;
  return {
    id,
    ...readTexts(raw, ['name', 'cuisine', 'city']),
    cover: readText(raw.cover),
    rating: readNumber(raw.rating),
    etaMin: readNumber(raw.etaMin) ?? DEFAULT_ETA_MIN,
    deliveryFeeEur: readNumber(raw.deliveryFeeEur) ?? 0,
    minOrderEur: readNumber(raw.minOrderEur) ?? 0,
    open: raw.open !== false,
    distanceKm: raw.distanceKm == null ? undefined : (readNumber(raw.distanceKm) ?? 0),
    demo: Boolean(raw.demo),
  };
}

function readMenuItem(value: unknown): FoodMenuItem | undefined {
  const raw = readRecord(value);
  const productId = readOwnId(raw.productId);
  if (productId === undefined) return undefined;
  return {
    productId,
    ...readTexts(raw, ['name']),
    description: readText(raw.description),
    priceEur: readNumber(raw.priceEur) ?? 0,
    image: readText(raw.image),
  };
}

const readSection = (value: unknown): FoodMenuSection => {
  const raw = readRecord(value);
  return { ...readTexts(raw, ['section']), items: readListed(raw.items, readMenuItem) };
};

/** The restaurant with its menu, which stands inside it or beside it. */
export function readRestaurantDetail(value: unknown): RestaurantDetail | undefined {
  const answer = readRecord(value);
  const raw = readRecord(answer.restaurant ?? answer);
  const restaurant = readRestaurant(raw);
  return (
    restaurant && {
      ...restaurant,
      openFrom: readText(raw.openFrom),
      openTo: readText(raw.openTo),
      menu: readListed(answer.menu ?? raw.menu, readSection),
    }
  );
}
