import { type ComponentRef, type RefObject, useEffect, useEffectEvent, useState } from 'react';

import { usePolling } from '@/core/usePolling';
import { useInterval } from '@/lib/useInterval';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useIsWatched } from '@/navigation/useIsWatched';
import { type Point, preciseLocation } from '@/services/kit/preciseLocation';
import type { View } from '@/ui/primitives';

const POLL_MS = 5000;
const POSITION_MS = 15_000;

interface Job {
  id: string;
  status: string;
  offeredAt?: string;
  expiresAt?: string;
}

/** Where offers and jobs come from: food and parcels, or rides. */
interface Source<Work extends Job, History> {
  name: string;
  active: (signal: AbortSignal) => Promise<Work | null>;
  offer: (signal: AbortSignal) => Promise<Work | null>;
  history: (signal: AbortSignal) => Promise<History>;
  location: (position: Point) => Promise<unknown>;
  isActive: (status: string) => boolean;
}

export interface Shift {
  online: boolean;
  /** The member is at work on the other panel. */
  paused: boolean;
  onActiveChange: (isActive: boolean) => void;
  /** Called without one when none waits any more. */
  onOffer: (waiting?: WaitingOffer) => void;
}

export interface WaitingOffer {
  offer: Pick<Job, 'id' | 'offeredAt' | 'expiresAt'>;
  /** Where it stands. Measure it when needed, because what is above it grows. */
  panel: RefObject<ComponentRef<typeof View> | null>;
}

/** The same job may be offered again later. */
const offerKey = ({ id, expiresAt, offeredAt }: Job) => [id, expiresAt ?? offeredAt].join(' ');

/** The job in hand, the offer to answer, and the jobs done. It asks only while somebody looks. */
export function useDriverWork<Work extends Job, History>(
  source: Source<Work, History>,
  { online, paused, onActiveChange }: Shift,
) {
  const { name, isActive } = source;
  const isWatched = useIsWatched();
  const [answered, setAnswered] = useState<readonly string[]>([]);

  const active = useLoad([name, 'active'], source.active);
  // Whatever has ended leaves the member free.
  const job = active.data && isActive(active.data.status) ? active.data : undefined;
  // Without an answer nobody knows, and an offer accepted without one may be in hand.
  const isFree = active.status === 'ready' && !active.error && !job;
  const isLooking = online && !paused && isFree;
  const offers = useLoad(isLooking ? [name, 'offer'] : null, source.offer);
  const offer = offers.data && !answered.includes(offerKey(offers.data)) ? offers.data : undefined;
  const history = useLoad([name, 'history'], source.history);

  const reloadActive = usePolling(active, isFree ? null : POLL_MS);
  const lookForOffer = usePolling(offers, isLooking ? POLL_MS : null);
  useOnChange(job?.id, () => void history.reload());

  async function report() {
    const position = await preciseLocation(false).catch(() => undefined);
    // The next report makes up for a lost one.
    if (position) await source.location(position).catch(() => undefined);
  }
  const isReporting = isWatched && job !== undefined;
  useInterval(report, isReporting ? POSITION_MS : null);
  const reportNow = useEffectEvent(report);
  useEffect(() => {
    if (isReporting) void reportNow();
  }, [isReporting]);

  const tell = useEffectEvent(onActiveChange);
  const hasJob = job !== undefined;
  useEffect(() => {
    tell(hasJob);
    return () => tell(false);
  }, [hasJob]);

  return {
    job,
    offer,
    history,
    isLooking,
    reloadActive,
    lookForOffer,
    /** Takes an offer off the screen: it was answered, or its time is up. */
    dropOffer: (done: Work) => setAnswered((keys) => [...keys, offerKey(done)]),
    /** What the server has agreed to. Null once nothing is left to do. */
    hold: (next: Work | null) => active.update(() => next),
  };
}
