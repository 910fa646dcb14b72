import { difference, noop, union, without } from 'es-toolkit';
import { useState } from 'react';

import { isRefusal, readFailure } from '@/core/http/readFailure';
import { SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { useInterval } from '@/lib/useInterval';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Each wait is longer than the last one by this, until the line is back, or somebody leaves and comes back. */
const STEP_MS = 5000;

const TOO_MANY_REQUESTS = 429;

/** Also a 401: the next one would end the session. */
const isFinal = (error: unknown) => isRefusal(error) && readFailure(error).status !== TOO_MANY_REQUESTS;

/** Not what failed on the phone itself, such as a file that it cannot read. */
const isOfServer = (error: unknown) => !['other', 'canceled'].includes(readFailure(error).kind);

/**
 * Loads again whatever a screen is told of by `UntoldFailures`, unless the server has refused, for as long as somebody
 * looks. One that fails again is told of again.
 */
export function useRetries() {
  const isWatched = useIsWatched();
  const [failed, setFailed] = useState<readonly (() => unknown)[]>([]);
  const [waits, setWaits] = useState(1);

  function repeat() {
    // Another may have failed since this was drawn.
    setFailed((now) => difference(now, failed));
    failed.forEach((again) => void again());
  }

  function handleWaited() {
    setWaits(waits + 1);
    repeat();
  }

  function hurry() {
    setWaits(1);
    // After the first wait, the next is short anyway, also where a bad line comes and goes all the time.
    if (isWatched && waits > 1) repeat();
  }

  useOnReturn(isWatched, hurry);
  useSocketEvent(SOCKET_CONNECT, hurry);
  useInterval(handleWaited, failed.length > 0 && isWatched ? waits * STEP_MS : null);

  return (error: unknown, again: () => unknown) => {
    if (isFinal(error) || !isOfServer(error)) return noop;
    setFailed((now) => union(now, [again]));
    return () => setFailed((now) => without(now, again));
  };
}
