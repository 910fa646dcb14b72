import { noop } from 'es-toolkit';

import { onAccountChange } from '@/lib/accountChange';
import { isWithin } from '@/lib/isWithin';
import { followPosition } from '@/maps/liveLocation/liveService';
import { type Point, preciseLocation } from '@/services/kit/preciseLocation';

const POSITION_MS = 15_000;
/** A little less, because no clock ticks to the millisecond. */
const SHORTEST_MS = POSITION_MS - 1000;
const CHECK_MS = 60_000;

interface Job {
  /** What the phone says meanwhile, behind other apps too. */
  title: string;
  send: (position: Point) => Promise<unknown>;
  /** Asked now and then, because the job may end while nobody looks at it. */
  isInHand: () => Promise<boolean>;
}

/** How to end the reports, by the kind of work. */
const underWay = new Map<string, () => void>();

/**
 * Tells the customer where the driver is until the job is done: on any screen, and behind other apps, such as the one that
 * shows the way.
 */
export function beginReports(kind: string, { title, send, isInHand }: Job) {
  if (underWay.has(kind)) return;
  let sentAt = 0;
  let checkedAt = Date.now();

  async function report(known?: Point) {
    if (isWithin(sentAt, SHORTEST_MS)) return;
    sentAt = Date.now();
    const position = known ?? (await preciseLocation(false).catch(noop));
    if (!isUnderWay()) return;
    // The next report makes up for a lost one.
    if (position) await send(position).catch(noop);
    if (isWithin(checkedAt, CHECK_MS)) return;
    checkedAt = Date.now();
    const isOver = !(await isInHand().catch(() => true));
    // The next job may have begun meanwhile.
    if (isOver && isUnderWay()) endReports(kind);
  }

  // Behind other apps the phone's timers stand still, and its service takes over.
  const timer = setInterval(() => void report(), POSITION_MS);
  const stopFollowing = followPosition({ title, listen: ({ lat, lng }) => void report({ lat, lng }) });
  const stopWatching = onAccountChange(() => endReports(kind));
  function end() {
    clearInterval(timer);
    stopFollowing();
    stopWatching();
  }
  const isUnderWay = () => underWay.get(kind) === end;
  underWay.set(kind, end);
  void report();
}

export function endReports(kind: string) {
  const end = underWay.get(kind);
  underWay.delete(kind);
  end?.();
}
