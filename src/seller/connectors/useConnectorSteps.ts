import { useState } from 'react';

import { createEmitter } from '@/lib/createEmitter';
import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { errorText } from './connectorStatus';
import { useShopConnectorsStrings } from './shopConnectorsText';

/** They change nothing, so nobody who has left waits for them. */
const TRIALS = new Set(['test', 'preview']);

/** Told when a step has ended that its seller did not wait for. */
export const lateSteps = createEmitter();

/** What a screen asks of the service, one step at a time, and why the last one failed. */
export function useConnectorSteps<Step extends string>() {
  const { t } = useShopConnectorsStrings();
  const [step, setStep] = useState<Step>();
  const [error, setError] = useState<string>();
  const isHere = useIsMounted();
  const { submit, busy } = useSubmit(async (next: Step, work: () => Promise<unknown>) => {
    setStep(next);
    setError(undefined);
    try {
      await work();
    } catch (failure) {
      const text = errorText(t, failure);
      if (isHere()) setError(text);
      else if (!TRIALS.has(next)) toast.show(text);
    }
    if (!isHere()) lateSteps.emit();
  });

  return { run: submit, step: busy ? step : undefined, busy, error, setError };
}
