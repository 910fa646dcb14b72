import { isWebUrl } from '@/core/openWebUrl';
import { env } from '@/env';
import type { WebViewProps } from '@/platform/webView/WebViewProps';

/** What the web view loads for a document's address. A remote one goes through the document viewer. */
export function previewSourceOf(address: string): WebViewProps['source'] {
  return isWebUrl(address)
    ? { uri: `${env.documentViewerUrl}?embedded=1&url=${encodeURIComponent(address)}` }
    : { file: address };
}
