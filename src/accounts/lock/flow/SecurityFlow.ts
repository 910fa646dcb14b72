import { createStore, type Store } from '@/lib/createStore';

import { INITIAL_STATE, type SecurityFlowState } from './SecurityFlowState';

/** The state of one security flow page, which its steps read and change. */
export interface SecurityFlow extends Store<SecurityFlowState> {
  merge: (changes: Partial<SecurityFlowState>) => void;
}

export function createSecurityFlow(): SecurityFlow {
  const state = createStore(INITIAL_STATE);
  return { ...state, merge: (changes) => state.update((now) => ({ ...now, ...changes })) };
}
