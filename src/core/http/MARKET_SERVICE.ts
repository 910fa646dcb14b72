import { marketApi } from './apiClient';

/** How the newer services of the marketplace refuse, for `createCodedApi`. */
export const MARKET_SERVICE = {
  client: marketApi,
  words: ['message', 'error'],
  hasCodeApart: true,
  unreachable: 'OFFLINE',
  signedOut: 'NO_SESSION',
} as const;
