import { fakeApp } from './fakeApp';
import { reactNativeModule } from './reactNativeModule';

const shared: Record<string, unknown>[] = [];
const storeReview = { isAvailable: true, requests: 0 };

const missing = new Set<string>();

const SHOPS: Record<string, string> = { whatsapp: 'com.whatsapp', telegram: 'org.telegram.messenger' };

/** The share sheet and other apps take the front. The library answers as soon as they open. */
async function record(content: Record<string, unknown>) {
  shared.push(content);
  fakeApp.controls.setState('background');
  setTimeout(() => fakeApp.controls.setState('active'));
}

export const fakeSharing = {
  /** Everything that was handed to the share sheet or to another app, oldest first. */
  controls: shared,
  reset: () => void shared.splice(0),
  modules: {
    ...reactNativeModule('Share/Share', { share: record }),
    'expo-sharing': { shareAsync: (uri: string, options: object) => record({ uri, ...options }) },
    'react-native-share': {
      __esModule: true,
      Social: new Proxy({}, { get: (_target, name) => String(name).toLowerCase() }),
      default: {
        isPackageInstalled: async (name: string) => ({ isInstalled: !missing.has(name) }),
        shareSingle(content: { social: string }) {
          const name = SHOPS[content.social] ?? '';
          return record(missing.has(name) ? { shop: `market://details?id=${name}` } : content);
        },
      },
    },
  },
};

export const fakeApps = {
  /** Those that this phone lacks, by their packages. */
  controls: missing,
  reset: () => missing.clear(),
  modules: {},
};

export const fakeStoreReview = {
  controls: storeReview,
  reset: () => void Object.assign(storeReview, { isAvailable: true, requests: 0 }),
  modules: {
    'expo-store-review': {
      isAvailableAsync: async () => storeReview.isAvailable,
      requestReview: async () => void (storeReview.requests += 1),
    },
  },
};
