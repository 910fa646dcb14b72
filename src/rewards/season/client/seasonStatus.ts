import { getFeature, useFeature } from '@/config/appConfigStore';
import { serverNow } from '@/core/http/serverClock';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { createStore } from '@/lib/createStore';
import { minuteClock } from '@/lib/minuteClock';
import { useOnLine } from '@/lib/useOnLine';
import { useStore } from '@/lib/useStore';

import type { Season, SeasonCurrent } from './SeasonCurrent';
import { SeasonGameApi } from './SeasonGameApi';

const FRESH_MS = 300_000;

/** What the ways into the game show of a running season. */
export type SeasonStatus = Pick<Season, 'theme' | 'title' | 'endsAt'>;

/** The last answer. A season that is not running is an answer too. */
const known = createStore<{ at: number; value: SeasonStatus | null } | null>(null);

/** Whoever has loaded the season tells the ways into the game. */
export function setSeasonStatusFromCurrent(current: SeasonCurrent) {
  known.set({ at: Date.now(), value: current.enabled ? current.season : null });
}

const ask = createSharedRequest(async () => {
  try {
    setSeasonStatusFromCurrent(await SeasonGameApi.current());
  } catch {
    // The game is no longer offered, and the next way into it asks again.
    known.set(null);
  }
});

export async function fetchSeasonStatus(): Promise<SeasonStatus | null> {
  if (!getFeature('seasonGame')) return null;
  const { at = -Infinity } = known.get() ?? {};
  if (Date.now() - at >= FRESH_MS) await ask();
  return known.get()?.value ?? null;
}

/** An end that cannot be read as a time is none. */
const isLive = ({ endsAt }: SeasonStatus, now: number) => !(Date.parse(endsAt) <= now);

/** The season to offer. It is asked for when a way into the game appears, and after a lost line. */
export function useSeasonGameStatus(): SeasonStatus | null {
  const isOn = useFeature('seasonGame');
  const status = useStore(known)?.value;
  // The menu stays mounted, and would offer a season long over.
  const now = useStore(minuteClock, serverNow);

  useOnLine(isOn, fetchSeasonStatus);

  return isOn && status && isLive(status, now) ? status : null;
}
