import { getLanguage, useLanguage } from './appLanguage';
import type { Pack } from './definePack';

/** A pack's texts in the app language: the same object until the language changes. */
export function usePack<English extends Record<string, string>>(pack: Pack<English>) {
  return pack.in(useLanguage());
}

/** For code outside drawing, such as a toast or an alert. A component uses `usePack`. */
export function getPack<English extends Record<string, string>>(pack: Pack<English>) {
  return pack.in(getLanguage());
}
