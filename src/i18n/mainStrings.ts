import { definePack, type StringsOf } from './definePack';
import { en } from './tables/en';

// Each of the others is run when the app first speaks it, since a member reads only one of them.
const tables = {
  en,
  get it(): typeof import('./tables/it').it {
    return require('./tables/it').it;
  },
  get es(): typeof import('./tables/es').es {
    return require('./tables/es').es;
  },
  get fr(): typeof import('./tables/fr').fr {
    return require('./tables/fr').fr;
  },
  get ru(): typeof import('./tables/ru').ru {
    return require('./tables/ru').ru;
  },
  get hi(): typeof import('./tables/hi').hi {
    return require('./tables/hi').hi;
  },
  get cn(): typeof import('./tables/cn').cn {
    return require('./tables/cn').cn;
  },
  get ar(): typeof import('./tables/ar').ar {
    return require('./tables/ar').ar;
  },
};

/** The texts that load at start. Screens read them with `useStrings`. */
export const mainStrings = definePack(tables);

export type Strings = StringsOf<typeof mainStrings>;
export type StringKey = keyof Strings;
