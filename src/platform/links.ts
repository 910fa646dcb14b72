import { openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';

import { takeReloadMark } from './reloadMark';
import type * as Sandbox from './sandbox/onSandboxEvent';

export interface Links {
  /** The link that started the app. */
  initial: () => Promise<string | null>;
  /** Links that arrive while the app runs. */
  subscribe: (listener: (url: string) => void) => () => void;
  canOpen: (url: string) => Promise<boolean>;
  /**
   * Hands an address to the app that handles it, and rejects when none does.
   * An address that came from outside goes through `openWebUrl` instead.
   */
  open: (url: string) => Promise<void>;
  /** Shows a web page in a browser tab over the app, as sign-in pages need. */
  openInBrowser: (url: string) => Promise<void>;
  /** The app's page in the system settings. */
  openSettings: () => Promise<void>;
}

const sandbox: typeof Sandbox | null =
  process.env.EXPO_PUBLIC_SANDBOX === '1' ? require('./sandbox/onSandboxEvent') : null;

export const links: Links = {
  // The activity keeps its link through a reload, as for a new theme.
  initial: async () => ((await takeReloadMark('links')) ? null : ((await Linking.getInitialURL()) ?? null)),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    const stopSandboxLinks = sandbox?.onSandboxEvent('link', ({ url }) => listener(url));
    return () => {
      subscription.remove();
      stopSandboxLinks?.();
    };
  },
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    await Linking.openURL(url);
  },
  async openInBrowser(url) {
    await openBrowserAsync(url);
  },
  openSettings: () => Linking.openSettings(),
};
