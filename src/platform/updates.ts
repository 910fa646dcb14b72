import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';

import { withReloadMark } from './reloadMark';

export interface AppUpdates {
  /** Whether this build has an update server. */
  isAvailable: boolean;
  /** Whether the server has a newer bundle, or has taken the last one back. */
  check: () => Promise<boolean>;
  /** Downloads it; it runs from the next cold start or reload. */
  fetch: () => Promise<void>;
  /** Starts the app's script again. */
  reload: () => Promise<void>;
}

const reloadScript = () =>
  Updates.isEnabled ? Updates.reloadAsync().catch(() => reloadAppAsync()) : reloadAppAsync();

export const updates: AppUpdates = {
  isAvailable: Updates.isEnabled,
  async check() {
    if (!Updates.isEnabled) return false;
    const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
    return isAvailable || isRollBackToEmbedded;
  },
  async fetch() {
    await Updates.fetchUpdateAsync();
  },
  reload: () => withReloadMark(reloadScript),
};
