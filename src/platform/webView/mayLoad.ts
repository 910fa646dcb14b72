import type { WebViewProps } from '@/platform/webView/WebViewProps';

/** The owner is asked first, because it may be waiting for a link back into the app. */
export function mayLoad(url: string, shouldLoad: WebViewProps['shouldLoad']): boolean {
  return (shouldLoad?.(url) ?? true) && /^(https?:|about:)/i.test(url);
}
