import { useState } from 'react';

import { onAccountChange } from './accountChange';
import { createStore, type Store } from './createStore';
import { useStore } from './useStore';

export interface Submit<Args extends unknown[]> {
  /** Does nothing while an earlier call runs. Safe to hand to `onPress`: it never throws. */
  submit: (...args: Args) => void;
  busy: boolean;
  /** What the last call threw, until the next call or `clearError`. */
  error: unknown;
  clearError: () => void;
}

interface SubmitState {
  busy: boolean;
  error: unknown;
}

const AT_REST: SubmitState = { busy: false, error: undefined };

export const createSubmitState = () => createStore(AT_REST);

export async function runLocked(
  state: Store<SubmitState>,
  work: () => unknown,
  onError?: (error: unknown) => void,
) {
  if (state.get().busy) return;
  state.set({ busy: true, error: undefined });
  // A request dropped by an account switch never settles, and would hold the lock for good.
  const stopWatching = onAccountChange(() => state.set(AT_REST));
  try {
    await work();
    state.set(AT_REST);
  } catch (error) {
    state.set({ busy: false, error });
    onError?.(error);
  } finally {
    stopWatching();
  }
}

/** Locks from the first tap until `action` ends. Show a failure through `onError` or from `error`. */
export function useSubmit<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  onError?: (error: unknown) => void,
): Submit<Args> {
  const [state] = useState(createSubmitState);

  return {
    ...useStore(state),
    submit: (...args) => void runLocked(state, () => action(...args), onError),
    clearError: () => state.update((now) => ({ ...now, error: undefined })),
  };
}
