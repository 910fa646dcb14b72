import { useEffect } from 'react';

import { installAccountWatcher } from './installAccountWatcher';

/** @provisional Holds no switcher sheet yet. */
export function AccountSwitcherHost() {
  useEffect(() => installAccountWatcher(), []);
  return null;
}
