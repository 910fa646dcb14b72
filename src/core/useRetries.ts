import { difference, noop, union, without } from 'es-toolkit';
import { useState } from 'react';

import { isVerdict, readFailure } from '@/core/http/readFailure';
import { SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { useInterval } from '@/lib/useInterval';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Each wait is longer than the last one by this, until the line is back, or somebody leaves and comes back. */
const STEP_MS = 5000;

/** The first wait after which it is also the turn of what the screen tells of: half a minute. */
const WAIT_OF_TOLD = 3;

/** Some have put a failure into words for the member. */
const causeOf = (error: unknown) =>
  readFailure(error).kind === 'other' && error instanceof Error && error.cause ? error.cause : error;

/** Not what failed on the phone itself, such as a file that it cannot read. */
const isOfServer = (error: unknown) => !['other', 'canceled'].includes(readFailure(error).kind);

/**
 * Loads again whatever a screen is told of by `FailedLoads`, unless the server has refused, for as long as somebody
 * looks. One that fails again is told of again.
 */
export function useRetries() {
  const isWatched = useIsWatched();
  const [untold, setUntold] = useState<readonly (() => unknown)[]>([]);
  const [told, setTold] = useState<readonly (() => unknown)[]>([]);
  const [waits, setWaits] = useState(1);
  const all = union(untold, told);

  function repeat(due: readonly (() => unknown)[]) {
    // Another may have failed since this was drawn.
    for (const set of [setUntold, setTold]) set((now) => difference(now, due));
    due.forEach((again) => void again());
  }

  function handleWaited() {
    setWaits(waits + 1);
    repeat(waits < WAIT_OF_TOLD ? untold : all);
  }

  function hurry() {
    setWaits(1);
    // After the first wait, the next is short anyway, also where a bad line comes and goes all the time.
    if (isWatched && waits > 1) return repeat(all);
    setTold((now) => difference(now, told));
    setUntold((now) => union(now, told));
  }

  useOnReturn(isWatched, hurry);
  useSocketEvent(SOCKET_CONNECT, hurry);
  useInterval(handleWaited, all.length > 0 && isWatched ? waits * STEP_MS : null);

  return (thrown: unknown, again: () => unknown, isTold = false) => {
    const error = causeOf(thrown);
    if (isVerdict(error) || !isOfServer(error)) return noop;
    const set = isTold ? setTold : setUntold;
    set((now) => union(now, [again]));
    return () => [setUntold, setTold].forEach((from) => from((now) => without(now, again)));
  };
}
