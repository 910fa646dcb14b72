import { ARABIC_LETTER, isolateHandles } from './isolateHandles';

export type PlaceholderValues = Readonly<Record<string, string | number>>;

export const PLACEHOLDER = /\{\{(\w+)\}\}|\{(\w+)\}/g;

/** "@marco", "€5" or "-2": among Arabic words, its sign would be drawn behind it. */
const STARTS_WITH_SIGN = /^[^\p{L}\p{N}\s\u2066-\u2069]/u;

/**
 * Fills the "{name}" and "{{name}}" placeholders of a text; one without a value stays as written.
 * It makes a single pass, so braces in a member's own words are never filled in turn.
 */
export function fill(text: string, values: PlaceholderValues = {}): string {
  const isArabic = ARABIC_LETTER.test(text);
  return isolateHandles(text).replace(PLACEHOLDER, (placeholder, double?: string, single?: string) => {
    const name = double ?? single ?? '';
    if (!Object.hasOwn(values, name)) return placeholder;
    const value = String(values[name]);
    return isArabic && STARTS_WITH_SIGN.test(value) ? `\u2068${value}\u2069` : value;
  });
}
