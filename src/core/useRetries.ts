import { difference, noop, union, without } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { isVerdict, readFailure } from '@/core/http/readFailure';
import { nameDifferentUsers } from '@/core/session/jwt';
import { onSessionTokenChange } from '@/core/session/sessionTokens';
import { SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { useInterval } from '@/lib/useInterval';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** Each wait is longer than the last one by this, until the line is back, or somebody leaves and comes back. */
const STEP_MS = 5000;

const UNAUTHORIZED = 401;

/** Not what failed on the phone itself, such as a file that it cannot read. */
const isOfServer = (error: unknown) => !['other', 'canceled'].includes(readFailure(error).kind);

/**
 * Loads again whatever a screen is told of by `UntoldFailures`, unless the server has refused, for as long as somebody
 * looks. One that fails again is told of again. What was refused for its token waits until the session has a new one.
 */
export function useRetries() {
  const isWatched = useIsWatched();
  const [failed, setFailed] = useState<readonly (() => unknown)[]>([]);
  const [stale, setStale] = useState<readonly (() => unknown)[]>([]);
  const [isRenewed, setRenewed] = useState(false);
  const [waits, setWaits] = useState(1);

  // Where only one was refused, it may be the service's own fault, and the next refusal would end the session.
  const due = isRenewed && stale.length > 1 ? union(failed, stale) : failed;

  useEffect(
    () =>
      onSessionTokenChange(({ token, previousToken }) =>
        setRenewed(token !== null && !nameDifferentUsers(token, previousToken)),
      ),
    [],
  );

  function repeat() {
    // Another may have failed since this was drawn.
    setFailed((now) => difference(now, due));
    setStale((now) => difference(now, due));
    due.forEach((again) => void again());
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
  useInterval(handleWaited, due.length > 0 && isWatched ? waits * STEP_MS : null);

  return (error: unknown, again: () => unknown) => {
    if (isVerdict(error) || !isOfServer(error)) return noop;
    const set = readFailure(error).status === UNAUTHORIZED ? setStale : setFailed;
    set((now) => union(now, [again]));
    return () => set((now) => without(now, again));
  };
}
