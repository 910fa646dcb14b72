/** What a restaurant's own words contain, in English or Italian, by the filter that finds it. */
const STEMS = {
  burger: ['burger', 'hamburger', 'smash'],
  sushi: ['sushi', 'ramen', 'giappon', 'japan', 'roll'],
  pizza: ['pizz'],
  poke: ['poke', 'poké', 'hawai'],
  kebab: ['kebab', 'turk', 'anatol', 'döner', 'doner'],
  mexican: ['messic', 'mexic', 'taco', 'burrito'],
  pasta: ['pasta', 'romana', 'roman', 'trattoria', 'italian'],
  desserts: ['dolc', 'dessert', 'caff', 'coffee', 'pasticc', 'gelat', 'sweet'],
  veg: ['veg', 'insalat', 'salad', 'green', 'bowl'],
} as const;

export type Cuisine = keyof typeof STEMS;

/**
 * The filters come in the order in which STEMS lists them.
 */
export const CUISINES = Object.keys(STEMS) as Cuisine[];

/**
 * Without a filter every text matches. Only the text is put in lower case, so the stems must be
 * written that way: "Pizzeria" becomes "pizzeria", which contains "pizz".
 */
export function cuisineMatches(cuisineText: string, cuisine: Cuisine | undefined): boolean {
  const text = cuisineText.toLowerCase();
  return !cuisine || STEMS[cuisine].some((stem) => text.includes(stem));
}
