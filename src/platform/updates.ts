import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';

import { withReloadMark } from './reloadMark';

export interface AppUpdates {
  /** Whether this build has an update server. */
  isAvailable: boolean;
  /** Whether a newer bundle is waiting on the server. */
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
  check: async () => Updates.isEnabled && (await Updates.checkForUpdateAsync()).isAvailable,
  async fetch() {
    await Updates.fetchUpdateAsync();
  },
  reload: () => withReloadMark(reloadScript),
};
