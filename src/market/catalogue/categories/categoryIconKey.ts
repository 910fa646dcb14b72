/*
 * Finds a drawing for a category name in two ways. `categoryIconKey` tests patterns against the
 * lower-cased name and falls back to "bag"; `categoryPictureKey` wants a whole name and falls back
 * to "auto".
 */
import type { DrawingKey } from './drawings';

// Ordered substring tests in English and Italian: the first that matches wins, inside other words too.
const RULES: [DrawingKey, RegExp][] = [
  ['books', /book|libr/],
  ['home', /^home|house|casa|furnit/],
  ['toys', /toy|gioc/],
  ['fashion', /fashion|cloth|moda|abbigl/],
  ['baby', /baby|bimb|infan/],
  ['gaming', /gam|console/],
  ['sport', /sport|fitness/],
  ['pets', /pet|animal/],
  ['grocery', /grocer|food|alimen/],
  ['auto', /auto|moto|car(?!p)|(?:^|[^s])carp/],
  ['all', /^all/],
  ['services', /service|serviz/],
  ['beauty', /beauty|cosmet|bellez|health/],
  ['accessories', /accessor/],
  ['hobby', /hobby|diy|craft|fai da te/],
  ['jewelry', /jewel|gioiell/],
  ['kitchen', /kitchen|cucin/],
  ['lighting', /light|lamp|illumin/],
  ['music', /music|audio/],
  ['outdoor', /outdoor|garden|giardin|camping/],
  ['pharmacy', /pharm|farmac|medic/],
  ['shoes', /shoe|scarp|sneaker/],
  ['stationery', /station|cancell|office|uffic/],
  ['tech', /tech|electr|elettron|phone|computer/],
  ['travel', /travel|viagg|luggage|bag/],
  ['watches', /watch|orolog/],
];

/**
 * "Scarpe sportive" fits both "sport" and "shoes" and gets "sport", which stands earlier. A
 * missing name becomes an empty text, which fits no rule.
 */
export function categoryIconKey(name: string | null | undefined): DrawingKey {
  const text = name?.toLowerCase() ?? '';
  return RULES.find(([, rule]) => rule.test(text))?.[0] ?? 'bag';
}

const PICTURE_ALIASES = new Map<string, DrawingKey>([
  ['hobby diy', 'hobby'],
  ['hobbydiy', 'hobby'],
  ['service', 'services'],
]);

/** The single-colour pictures go by the exact name. */
export function categoryPictureKey(title = ''): DrawingKey {
  const name = title.trim().toLowerCase();
  // Compares with the rules' keys, not their patterns. "hobby" and "services" are left to the
  // aliases, so "service" finds its picture while "services" ends at "auto".
  const sameName = RULES.find(([key]) => key === name && key !== 'hobby' && key !== 'services');
  return PICTURE_ALIASES.get(name) ?? sameName?.[0] ?? 'auto';
}
