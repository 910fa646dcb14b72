/*
 * Turns raw place data into what a list row shows: a distance as text and a category as an icon
 * name.
 */
import type { IconName } from '@/ui/icons/Icon';

export function distanceLabel(metres: number | undefined): string {
  if (metres === undefined) return '';
  // Rounds to tens with a floor of 10: 15 gives "20 m", 0 gives "10 m", and 999 gives "1000 m".
  if (metres < 1000) return `${Math.max(10, Math.round(metres / 10) * 10)} m`;
  return `${(metres / 1000).toFixed(metres < 10_000 ? 1 : 0)} km`;
}

// In this order, and also inside a word: the first row that fits wins.
const ICONS: [icon: IconName, words: RegExp][] = [
  ['coffee', /restaurant|food|pizza|biergarten|cafe|bar|pub|nightclub|ice_cream/],
  ['home', /hotel|hostel|guest|motel/],
  ['camera', /museum|gallery|attraction|artwork|monument|historic|castle/],
  ['sun', /park|garden|beach|playground|sports|stadium|fitness|pitch/],
  ['film', /cinema|theatre|arts|music/],
  ['book', /school|university|college|library/],
  ['plus-square', /hospital|clinic|pharmacy|doctor|dentist/],
  ['navigation', /station|bus|airport|ferry|parking|fuel/],
  ['shopping-bag', /shop|mall|supermarket|clothes|boutique|bakery|butcher|convenience|store|market/],
];

/**
 * "barber" gets 'coffee' because it contains "bar", and "Parking" gets 'sun' because "park" stands
 * in an earlier row than "parking".
 */
export const categoryIcon = (category = ''): IconName =>
  ICONS.find(([, words]) => words.test(category.toLowerCase()))?.[0] ?? 'map-pin';
