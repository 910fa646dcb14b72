import type { AppUpdates } from './updates';

/** Every page load already brings the newest bundle. */
export const updates: AppUpdates = {
  isAvailable: false,
  check: async () => false,
  async fetch() {},
  reload: async () => location.reload(),
};
