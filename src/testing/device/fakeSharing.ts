import { reactNativeModule } from './reactNativeModule';

const shared: Record<string, unknown>[] = [];
const storeReview = { isAvailable: true, requests: 0 };

const record = async (content: Record<string, unknown>) => void shared.push(content);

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
      default: { shareSingle: record },
    },
  },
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
