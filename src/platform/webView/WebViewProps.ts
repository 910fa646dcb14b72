import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  reload(): void;
  goBack(): void;
  /** Runs a script in the page. Put outside values into it with `JSON.stringify` only. */
  injectJavaScript(script: string): void;
}

/**
 * A page talks back with `window.ReactNativeWebView.postMessage(text)`. A browser cannot reach into a
 * page of another origin, so scripts and `shouldLoad` work there only for `html` and for pages that
 * speak the protocol of `frameBridge.ts`.
 */
export interface WebViewProps {
  /** A `file` is one of this phone's own. It is shown without scripts and can reach no other file. */
  source: { uri: string } | { file: string } | { html: string; baseUrl?: string };
  /** What the page is, for screen readers. */
  label: string;
  ref?: Ref<WebViewHandle>;
  style?: StyleProp<ViewStyle>;
  /** Whether the page may use DOM storage. On unless said otherwise; a browser's frame never may. */
  domStorage?: boolean;
  /** Keeps nothing of the page on the phone, not even in the cache. A browser's frame never does. */
  isPrivate?: boolean;
  /** Runs after each page has loaded. */
  injectedJavaScript?: string;
  /** Answer false to refuse an address. Whatever it answers, only web addresses are loaded. */
  shouldLoad?: (url: string) => boolean;
  /**
   * Lets the page open any other app, as a payment opens that of the member's bank. Without it, only a call, a message,
   * a place and a shop for apps open.
   */
  opensApps?: boolean;
  onMessage?: (data: string) => void;
  onNavigate?: (page: { url: string; canGoBack: boolean }) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  onError?: (error: Error) => void;
}
