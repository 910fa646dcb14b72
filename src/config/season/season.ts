import { useSyncExternalStore } from 'react';

import { getFeature, subscribeAppConfig } from '@/config/appConfigStore';

export const HALLOWEEN_ORANGE = '#F7631E';
export const BLACK_FRIDAY_GOLD = '#E7C46A';
export const BLACK_FRIDAY_BLACK = '#0A0A0A';

export type Season = 'halloween' | 'blackFriday';

const ACCENTS = { halloween: HALLOWEEN_ORANGE, blackFriday: BLACK_FRIDAY_GOLD };

export const isHalloween = () => getFeature('halloween');

/** One season at a time: Halloween wins. */
export const isBlackFriday = () => !isHalloween() && getFeature('blackFriday');

function getSeason(): Season | undefined {
  if (isBlackFriday()) return 'blackFriday';
  return isHalloween() ? 'halloween' : undefined;
}

/** The season in force, for components. */
export function useSeason(): Season | undefined {
  return useSyncExternalStore(subscribeAppConfig, getSeason);
}

/** The season's accent, or the given colour out of season. A component uses `useSeasonAccent`. */
export function hwAccent(colour: string): string {
  const season = getSeason();
  return season ? ACCENTS[season] : colour;
}

export function useSeasonAccent(colour: string): string {
  return useSyncExternalStore(subscribeAppConfig, () => hwAccent(colour));
}
