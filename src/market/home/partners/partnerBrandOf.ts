/*
 * Maps a shop's code to the background and text colours that its badge and pill share.
 */
import { P } from '@/ui/theme/P';

/**
 * Keys are matched exactly, so a code in small letters misses its entry.
 */
const BRANDS = new Map([
  ['AMAZON', { bg: '#FF9900', fg: P.black }],
  ['TEMU', { bg: '#FB7701', fg: P.white }],
  ['SHEIN', { bg: P.black, fg: P.white }],
  ['ALIEXPRESS', { bg: '#FD2751', fg: P.white }],
  ['SHOPIFY', { bg: P.white, fg: P.black }],
]);

/**
 * Total for any string: an unknown shop gets the yellow pair.
 */
export const partnerBrandOf = (code: string) => BRANDS.get(code) ?? { bg: P.yellow, fg: P.onYellow };
