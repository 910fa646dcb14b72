/*
 * Ties the upkeep of the saved accounts to the life of one component, and draws the sheet and the
 * overlay from the shared account state. Timers start the first sync and the push registration
 * some time after mounting, and a new push token or a return to the app registers again. A running
 * switch hides the sheet, so the overlay stands alone.
 */
import { useEffect, useState } from 'react';

import { useAccountUi } from '@/accounts/saved/accountUi';
import { installAccountWatcher } from '@/accounts/saved/installAccountWatcher';
import { registerFcmForAllAccounts } from '@/accounts/saved/registerFcmForAllAccounts';
import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { useOnReturn } from '@/lib/useOnReturn';
import { useTimeout } from '@/lib/useTimeout';
import { useAppState } from '@/platform/appState';
import { push } from '@/platform/push';

import { AccountSwitcherSheet } from './AccountSwitcherSheet';
import { SwitchingOverlay } from './SwitchingOverlay';

const FIRST_SYNC_MS = 2500;
const PUSH_REGISTRATION_MS = 12_000;

/** Mounted once at the root: the switcher, its overlay, and the upkeep of the saved accounts. */
export function AccountSwitcherHost() {
  const { sheetOpen, switchingTo } = useAccountUi();
  const [wasOpened, setWasOpened] = useState(false);
  // Set while rendering, and only once thanks to the second condition. The sheet is thus built at
  // its first opening and stays mounted when it closes.
  if (sheetOpen && !wasOpened) setWasOpened(true);

  useEffect(() => installAccountWatcher(), []);
  useEffect(() => push.onTokenRefresh(() => void registerFcmForAllAccounts(true)), []);
  useTimeout(() => void syncActiveAccount(), FIRST_SYNC_MS);
  useTimeout(() => void registerFcmForAllAccounts(), PUSH_REGISTRATION_MS);
  // By now there may be the line that a sign-out lacked.
  useOnReturn(useAppState() === 'active', () => void registerFcmForAllAccounts());

  return (
    <>
      {wasOpened && <AccountSwitcherSheet visible={sheetOpen && switchingTo === null} />}
      {switchingTo !== null && <SwitchingOverlay name={switchingTo} />}
    </>
  );
}
