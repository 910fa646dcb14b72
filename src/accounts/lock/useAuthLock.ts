import { useState } from 'react';

import { ensureAuth, markAuthenticated } from './authLock';

const FEATURE_WINDOW_MS = 30_000;
const BACKGROUND_WINDOW_MS = 300_000;

/** Asks the member to prove their presence before a sensitive action, unless they have just done so. */
export function useAuthLock() {
  const [isAuthenticating, setAuthenticating] = useState(false);

  return {
    isAuthenticating,
    ensureFeatureAuth: (reason = 'Conferma la tua identità per continuare') =>
      ensureAuth(FEATURE_WINDOW_MS, reason, setAuthenticating),
    ensureBackgroundAuth: (reason = 'Sblocca Corvanta con FaceID') =>
      ensureAuth(BACKGROUND_WINDOW_MS, reason, setAuthenticating),
    markAuthenticated,
  };
}
