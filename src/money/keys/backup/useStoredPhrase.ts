import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { myWallet } from '@/money/keys/record/phoneWallet';
import { describeClosedSecret } from '@/money/keys/secrets/describeClosedSecret';

import { useDeadEnd } from './useDeadEnd';

interface Opened {
  phrase: string | null;
  title?: string;
  message?: string;
}

/** "kept": of a migration that another wallet has overtaken. */
type Which = 'own' | 'kept';

async function unlock(which: Which, promptTitle: string, failureText: string): Promise<Opened> {
  try {
    const phrase = await (await myWallet())[which === 'kept' ? 'pendingPhrase' : 'phrase'].read(promptTitle);
    return phrase ? { phrase } : { phrase: null, ...describeClosedSecret(undefined, failureText) };
  } catch (error) {
    return { phrase: null, ...describeClosedSecret(error, failureText) };
  }
}

/**
 * Unlocks the phrase under `promptTitle`; a null title leaves it locked. Undefined until then, and
 * null when it could not be read, which the member is told with `failureText` or why it is gone for good.
 */
export function useStoredPhrase(
  promptTitle: string | null,
  failureText: string,
  which: Which = 'own',
): string | null | undefined {
  const { data } = useLoad(promptTitle ? [ONCE, 'recovery-phrase'] : null, () =>
    unlock(which, promptTitle ?? '', failureText),
  );
  useDeadEnd(data?.phrase === null, data?.title, data?.message);
  return data?.phrase;
}
