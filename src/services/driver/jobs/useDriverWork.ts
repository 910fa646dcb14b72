import { noop, retry } from 'es-toolkit';
import { type ComponentRef, type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';

import { usePolling } from '@/core/usePolling';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { showAlert } from '@/platform/alert';
import { CANCEL_REASONS } from '@/services/driver/DriverRidesApi';
import type { Point } from '@/services/kit/preciseLocation';
import { useCancelReason } from '@/services/rides/useCancelReason';
import type { View } from '@/ui/primitives';

import { driverWorkStrings } from './driverWorkStrings';
import { beginReports, endReports } from './jobReports';

const POLL_MS = 5000;
/** An offer may have been accepted from elsewhere, or so late that nobody heard of it. */
const FREE_POLL_MS = 10_000;

interface Job {
  id: string;
  status: string;
  offeredAt?: string;
  expiresAt?: string;
  cancelReason?: string;
}

/** Where offers and jobs come from: food and parcels, or rides. */
interface Source<Work extends Job, History> {
  name: string;
  active: (signal?: AbortSignal) => Promise<Work | null>;
  offer: (signal: AbortSignal) => Promise<Work | null>;
  history: (signal?: AbortSignal) => Promise<History>;
  past: (history: History) => readonly Work[];
  location: (position: Point) => Promise<unknown>;
  /** Whether it is in hand: the customer may see where the driver is, and no other work is offered. */
  isActive: (work: Work) => boolean;
  /** Somebody else has ended it. */
  onLost?: (work: Work) => void;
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
  const strings = usePack(driverWorkStrings);
  const reasonText = useCancelReason();
  const [answered, setAnswered] = useState<readonly string[]>([]);
  const [unsure, setUnsure] = useState<string>();

  const active = useLoad([name, 'active'], source.active);
  // Whatever has ended leaves the member free.
  const job = active.data && isActive(active.data) ? active.data : undefined;
  // Without an answer nobody knows, and an offer accepted without one may be in hand.
  const isFree = active.status === 'ready' && !active.failure && !job;
  const isLooking = online && !paused && isFree;
  const offers = useLoad(isLooking ? [name, 'offer'] : null, source.offer);
  const offer = offers.data && !answered.includes(offerKey(offers.data)) ? offers.data : undefined;
  const history = useLoad([name, 'history'], source.history);
  useOnReturn(useIsWatched(), history.reload);

  const isUnsure = offer !== undefined && offerKey(offer) === unsure;
  const reloadActive = usePolling(active, !isFree || isUnsure ? POLL_MS : offer ? null : FREE_POLL_MS);
  const lookForOffer = usePolling(offers, isLooking ? POLL_MS : null);
  const hasJob = job !== undefined;
  useOnChange([active.data?.id, hasJob].join(' '), () => void history.reload());

  const follow = useEffectEvent(() =>
    beginReports(name, {
      title: strings.sharing,
      send: source.location,
      async isInHand() {
        const now = await source.active();
        return now !== null && isActive(now);
      },
    }),
  );
  // Behind another app one job may end, and with it its reports, and the next begin.
  const jobId = job?.id;
  useEffect(() => {
    if (jobId !== undefined) follow();
    else if (isFree) endReports(name);
  }, [jobId, isFree, name]);

  const inHand = useRef<Work>(undefined);
  /** Says why a job has gone, unless its driver has ended it. `which` tells it from others. */
  function tellEnd({ status, cancelReason }: Partial<Job>, which?: string) {
    // Their own cancellation, whose answer is late or went to another phone.
    if (CANCEL_REASONS.some((own) => own === cancelReason)) return;
    if (status && status !== 'CANCELLED') return;
    const message = [which, reasonText(cancelReason)].filter(Boolean).join('\n');
    showAlert({ title: strings.cancelled, message: message || undefined });
  }

  const explainLoss = useEffectEvent(async (lost: Work) => {
    const past = await retry(() => source.history(), { retries: 6, delay: POLL_MS }).then(source.past, noop);
    // Without an answer nobody knows, and it may have been done after all.
    if (past) tellEnd([...past, active.data].find((job) => job?.id === lost.id) ?? {});
  });
  useEffect(() => {
    const lost = isFree ? inHand.current : undefined;
    if (job || isFree) inHand.current = job;
    if (!lost) return;
    source.onLost?.(lost);
    void explainLoss(lost);
  }, [job, isFree, source]);

  const tell = useEffectEvent(onActiveChange);
  useEffect(() => {
    tell(hasJob);
    return () => tell(false);
  }, [hasJob]);

  return {
    job,
    /** What the server names, which may be for later. */
    named: active.data,
    offer,
    history,
    tellEnd,
    isLooking,
    reloadActive,
    lookForOffer,
    /** Takes an offer off the screen: it was answered, or its time is up. */
    dropOffer: (done: Work) => setAnswered((keys) => [...keys, offerKey(done)]),
    /** Nobody knows whether it was accepted, so it stays until that shows. */
    doubtOffer: (sent: Work) => setUnsure(offerKey(sent)),
    /** What the server has agreed to. Null once nothing is left to do. */
    hold(next: Work | null) {
      inHand.current = next && isActive(next) ? next : undefined;
      active.update(() => next);
    },
  };
}
