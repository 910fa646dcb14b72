import { noop } from 'es-toolkit';
import { use, useEffect, useEffectEvent, useState } from 'react';

import { UntoldFailures } from './untoldFailures';
import { useTurn } from './useTurn';

/**
 * Loads each time `isActive` turns true (a screen gains focus, a sheet opens) and drops an answer
 * that comes after it turned false. The last answer stands meanwhile, also over a failure, after which it loads again.
 */
export function useLoadWhile<Data>(isActive: boolean, fetcher: (signal: AbortSignal) => Promise<Data>) {
  const [data, setData] = useState<Data>();
  const [isLoading, setLoading] = useState(isActive);
  const [hasFailed, setFailed] = useState(false);
  const load = useEffectEvent(fetcher);
  const tell = useEffectEvent(use(UntoldFailures));

  useEffect(() => {
    if (!isActive) return undefined;
    const request = new AbortController();
    let forgetFailure = noop;
    function run() {
      forgetFailure();
      load(request.signal).then(
        (answer) => {
          if (request.signal.aborted) return;
          setData(answer);
          setLoading(false);
          setFailed(false);
        },
        // What is loaded this way only adds to a screen, which does without it meanwhile.
        (error: unknown) => {
          if (request.signal.aborted) return;
          setLoading(false);
          setFailed(true);
          forgetFailure = tell(error, run);
        },
      );
    }
    run();
    return () => {
      request.abort();
      forgetFailure();
      // Nothing comes any more, so no row below needs to wait, nor is the next answer a late one.
      setLoading(false);
      setFailed(false);
    };
  }, [isActive]);

  return useTurn(isLoading, hasFailed && data === undefined) ? undefined : data;
}
