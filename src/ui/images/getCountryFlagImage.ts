import { env } from '@/env';

/** The address of a country's flag, 60 points high. */
export function getCountryFlagImage(code: string): string {
  return `${env.flagOrigin}/h60/${encodeURIComponent(code.toLowerCase())}.webp`;
}
