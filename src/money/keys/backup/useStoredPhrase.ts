import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { exportMnemonic } from '@/money/keys/localWallet';

import { useDeadEnd } from './useDeadEnd';

/**
 * Unlocks the phrase under `promptTitle`; a null title leaves it locked. Undefined until then, and
 * null when it could not be read, which the member is told with `failureText`.
 */
export function useStoredPhrase(promptTitle: string | null, failureText: string): string | null | undefined {
  const strings = useStrings();
  const { data: phrase } = useLoad(promptTitle ? ['recovery-phrase'] : null, () =>
    exportMnemonic(promptTitle ?? undefined),
  );
  useDeadEnd(phrase === null, strings.wsecCancelled, failureText);
  return phrase;
}
