import { useState } from 'react';

import { getPack } from '@/i18n/usePack';

import { ensureAuth, markAuthenticated } from './authLock';
import { lockStrings } from './lockStrings';

const FEATURE_WINDOW_MS = 30_000;
const BACKGROUND_WINDOW_MS = 300_000;

/** Asks the member to prove their presence before a sensitive action, unless they have just done so. */
export function useAuthLock() {
  const [isAuthenticating, setAuthenticating] = useState(false);

  return {
    isAuthenticating,
    ensureFeatureAuth: (reason = getPack(lockStrings).confirmIdentity) =>
      ensureAuth(FEATURE_WINDOW_MS, reason, setAuthenticating),
    ensureBackgroundAuth: (reason = getPack(lockStrings).unlockWithFace) =>
      ensureAuth(BACKGROUND_WINDOW_MS, reason, setAuthenticating),
    markAuthenticated,
  };
}
