/*
 * Gathers what the sandbox build adds to start-up: a logo choice, two preparations that finish in
 * order before the translation starts, and a handle imported later.
 */
import { startTranslation } from '@/i18n/startTranslation';
import { launchOptions } from '@/platform/sandbox/launchOptions';

import { loadSandboxSwitches } from './loadSandboxSwitches';

export const sandboxHooks = {
  skipsLogo: launchOptions.skipsLogo,
  beforeTheme: async () => {
    await (await import('./preparePhone')).preparePhone();
    await loadSandboxSwitches();
    // The launch options may have changed the stored language.
    void startTranslation();
  },
  afterApp: () => import('./testHandle'),
};
