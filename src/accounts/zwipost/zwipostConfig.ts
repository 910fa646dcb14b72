/*
 * Reads the sign-in settings from the app config, with the build's values as fallbacks, and
 * derives from them whether the sign-in is offered.
 */
import { useSyncExternalStore } from 'react';

import { getFeature, getText, subscribeAppConfig } from '@/config/appConfigStore';
import { env } from '@/env';

export function getZwipostConfig() {
  return {
    authorizeUrl: getText('zwipostAuthorizeUrl', env.zwipostAuthorizeUrl),
    clientId: getText('zwipostClientId', env.zwipostClientId),
    redirectUri: getText('zwipostRedirectUri', env.zwipostRedirectUri),
    scope: getText('zwipostScope', 'openid offline_access'),
  };
}

/**
 * The switch alone is not enough: without an address or a client id it stays off.
 */
export function isZwipostLoginEnabled(): boolean {
  const { authorizeUrl, clientId } = getZwipostConfig();
  return getFeature('zwipostLogin') && Boolean(authorizeUrl && clientId);
}

export function useZwipostLoginEnabled(): boolean {
  return useSyncExternalStore(subscribeAppConfig, isZwipostLoginEnabled);
}
