import { mainStrings, type Strings } from './mainStrings';
import { getPack, usePack } from './usePack';

/** The main texts in the app language: the same object until the language changes. */
export function useStrings(): Strings {
  return usePack(mainStrings);
}

/** For code outside drawing, such as a toast or an alert. A component uses `useStrings`. */
export function getStrings(): Strings {
  return getPack(mainStrings);
}
