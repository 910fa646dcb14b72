/*
 * Maps the provider of a preview to an accent colour, with P.red for one that is missing or
 * unlisted.
 */
import { lookUp } from '@/i18n/lookUp';
import { P } from '@/ui/theme/P';

export const PROVIDER_ACCENTS = {
  youtube: '#FF0000',
  tiktok: P.black,
  vimeo: '#1AB7EA',
  spotify: '#1DB954',
  x: P.black,
  facebook: '#1877F2',
  instagram: '#E1306C',
};

export const providerAccent = (provider = '') => lookUp(PROVIDER_ACCENTS, provider) ?? P.red;
