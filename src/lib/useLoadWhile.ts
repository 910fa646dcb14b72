import { noop } from 'es-toolkit';
import { use, useEffect, useEffectEvent, useState } from 'react';

import { createFollowUp } from './createFollowUp';
import { createLatest } from './createLatest';
import { FailedLoads } from './failedLoads';
import { RecordNews } from './recordNews';
import { useTurn } from './useTurn';

/**
 * Loads each time `isActive` turns true (a screen gains focus, a sheet opens), and after news; drops an answer
 * that comes after it turned false. The last answer stands meanwhile, also over a failure, after which it loads again.
 */
export function useLoadWhile<Data>(isActive: boolean, fetcher: (signal: AbortSignal) => Promise<Data>) {
  const [data, setData] = useState<Data>();
  const [isLoading, setLoading] = useState(isActive);
  const [hasFailed, setFailed] = useState(false);
  const load = useEffectEvent(fetcher);
  const tell = useEffectEvent(use(FailedLoads));
  const onNews = use(RecordNews);

  useEffect(() => {
    if (!isActive) return undefined;
    const latest = createLatest();
    let forgetFailure = noop;
    const followUp = createFollowUp();
    async function run() {
      forgetFailure();
      const signal = latest.begin();
      await load(signal).then(
        (answer) => {
          if (signal.aborted) return;
          setData(answer);
          setLoading(false);
          setFailed(false);
        },
        // What is loaded this way only adds to a screen, which does without it meanwhile.
        (error: unknown) => {
          if (signal.aborted) return;
          setLoading(false);
          setFailed(true);
          forgetFailure = tell(error, run);
        },
      );
    }
    void run();
    const stopListening = onNews(() => latest.hasJustBegun() || void followUp(run));
    return () => {
      stopListening();
      followUp.cancel();
      latest.cancel();
      forgetFailure();
      // Nothing comes any more, so no row below needs to wait, nor is the next answer a late one.
      setLoading(false);
      setFailed(false);
    };
  }, [isActive, onNews]);

  return useTurn(isLoading, hasFailed && data === undefined) ? undefined : data;
}
