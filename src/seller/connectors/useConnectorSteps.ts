import { useState } from 'react';

import { createEmitter } from '@/lib/createEmitter';
import type { What } from '@/lib/underWay';
import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { errorText } from './connectorStatus';
import { useShopConnectorsStrings } from './shopConnectorsText';

/** They change nothing, so nobody who has left waits for them. */
const TRIALS = new Set(['test', 'preview']);

/** Told when a step has ended that its seller did not wait for. */
export const lateSteps = createEmitter();

/**
 * What a screen asks of the service, one step at a time, and why the last one failed. `what` names a form, where
 * `useTyped` keeps its text.
 */
export function useConnectorSteps<Step extends string>(what?: What) {
  const { t } = useShopConnectorsStrings();
  const [step, setStep] = useState<Step>();
  const [error, setError] = useState<string>();
  const isHere = useIsMounted();
  async function take(next: Step, work: () => Promise<unknown>) {
    setStep(next);
    setError(undefined);
    await work()
      .catch((failure: unknown) => {
        const text = errorText(t, failure);
        if (isHere()) setError(text);
        else if (!TRIALS.has(next)) toast.show(text);
        throw failure;
      })
      .finally(() => !isHere() && lateSteps.emit());
  }
  const trial = useSubmit(take);
  const submit = useSubmit(take, { what });
  const busy = trial.busy || submit.busy;
  // A trial may take minutes, and holds up nobody who has left it.
  const run: typeof submit.submit = (next, work) => (TRIALS.has(next) ? trial : submit).submit(next, work);

  return { run, step: busy ? step : undefined, busy, error, setError };
}
