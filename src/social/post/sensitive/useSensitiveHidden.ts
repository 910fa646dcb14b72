import { useId } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

import { useShowSensitive } from './sensitivePref';

const uncovered = createAccountStore<ReadonlySet<string>>(() => new Set());

export function revealSensitive(key: string) {
  if (key && !uncovered.get().has(key)) uncovered.update((keys) => new Set(keys).add(key));
}

/** Covers with the same key open together. One without a key opens only where it was tapped. */
export function useSensitiveHidden(
  sensitive: boolean | undefined,
  mediaKey: string | undefined,
): [hidden: boolean, reveal: () => void] {
  const ownKey = useId();
  const key = mediaKey || ownKey;
  const [show] = useShowSensitive();
  const isUncovered = useStore(uncovered, (keys) => keys.has(key));
  return [sensitive === true && !show && !isUncovered, () => revealSensitive(key)];
}
