/*
 * Plays the phone's part in links: it hands the app its starting link and later arrivals, and
 * records each address the app opens, whether through Linking or the browser module.
 */
import { createEmitter } from '@/lib/createEmitter';

import { reactNativeModule } from './reactNativeModule';

const arrivals = createEmitter<{ url: string }>();

const controls = {
  /** The link that started the app. */
  initial: null as string | null,
  /** Whether any app handles the addresses that are opened. */
  canOpen: true,
  opened: [] as string[],
  receive: (url: string) => arrivals.emit({ url }),
};

async function open(url: string) {
  // A refused address is not recorded.
  if (!controls.canOpen) throw new Error(`No activity found for ${url}`);
  controls.opened.push(url);
}

export const fakeLinks = {
  controls,
  // Assigning into the same object keeps references to `controls` valid. Subscribed listeners
  // stay.
  reset: () => void Object.assign(controls, { initial: null, canOpen: true, opened: [] }),
  modules: {
    ...reactNativeModule('Linking/Linking', {
      getInitialURL: async () => controls.initial,
      addEventListener: (_type: string, listener: (event: { url: string }) => void) => ({
        remove: arrivals.subscribe(listener),
      }),
      canOpenURL: async () => controls.canOpen,
      openURL: open,
      // Recorded in `opened` as "app-settings:", and fails likewise while `canOpen` is false.
      openSettings: () => open('app-settings:'),
    }),
    'expo-web-browser': { openBrowserAsync: open },
  },
};
