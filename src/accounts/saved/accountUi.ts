/*
 * Holds in one store whether the account sheet is open and which name the switch overlay shows.
 * Components read it through the hook, and other code can subscribe.
 */
import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

export interface AccountUi {
  /** The name on the overlay while a switch runs. */
  switchingTo: string | null;
  sheetOpen: boolean;
}

const accountUi = createStore<AccountUi>({ switchingTo: null, sheetOpen: false });

/**
 * Copies the present state first, so that closing the sheet during a switch leaves the name on the
 * overlay.
 */
const merge = (changes: Partial<AccountUi>) => accountUi.update((ui) => ({ ...ui, ...changes }));

export const openAccountSwitcher = () => merge({ sheetOpen: true });
export const closeAccountSwitcher = () => merge({ sheetOpen: false });
export const setSwitchingTo = (switchingTo: string | null) => merge({ switchingTo });

/** The listener is also called at once. */
export function subscribeAccountUi(listener: (ui: AccountUi) => void) {
  listener(accountUi.get());
  return accountUi.subscribe(listener);
}

export function useAccountUi(): AccountUi {
  return useStore(accountUi);
}
