import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

export interface RepostState {
  reposted: boolean;
  count: number;
}

/** By the id of the reposted post. Only what the member toggled: it wins over the older values that posts carry. */
const repostStates = createAccountStore<Partial<Record<string, RepostState>>>(() => ({}));

/** Records the outcome of the member's own toggle, for every button of that post. */
export function setRepostState(target: string, state: RepostState) {
  repostStates.update((all) => ({ ...all, [target]: state }));
}

export const useRepostState = (target: string) => useStore(repostStates, (all) => all[target]);
