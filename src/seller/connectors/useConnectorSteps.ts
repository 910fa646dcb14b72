import { useState } from 'react';

import { useSubmit } from '@/lib/useSubmit';

import { errorText } from './connectorStatus';
import { useShopConnectorsStrings } from './shopConnectorsText';

/** What a screen asks of the service, one step at a time, and why the last one failed. */
export function useConnectorSteps<Step extends string>() {
  const { t } = useShopConnectorsStrings();
  const [step, setStep] = useState<Step>();
  const [error, setError] = useState<string>();
  const { submit, busy } = useSubmit(
    (next: Step, work: () => Promise<unknown>) => {
      setStep(next);
      setError(undefined);
      return work();
    },
    (failure) => setError(errorText(t, failure)),
  );

  return { run: submit, step: busy ? step : undefined, busy, error, setError };
}
