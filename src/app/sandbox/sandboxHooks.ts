import { launchOptions } from '@/platform/sandbox/launchOptions';

import { loadSandboxSwitches } from './loadSandboxSwitches';

export const sandboxHooks = {
  skipsLogo: launchOptions.skipsLogo,
  beforeTheme: async () => {
    await (await import('./preparePhone')).preparePhone();
    await loadSandboxSwitches();
  },
  afterApp: () => import('./testHandle'),
};
