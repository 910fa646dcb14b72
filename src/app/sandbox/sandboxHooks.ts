import { launchOptions } from '@/platform/sandbox/launchOptions';

export const sandboxHooks = {
  skipsLogo: launchOptions.skipsLogo,
  beforeTheme: async () => (await import('./preparePhone')).preparePhone(),
  afterApp: () => import('./testHandle'),
};
