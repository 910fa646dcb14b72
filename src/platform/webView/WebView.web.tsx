/*
 * Shows an address, a local file or a piece of HTML in a sandboxed iframe. The page and this
 * component talk through window messages: messages, followed links and failures come in, scripts
 * go out. Followed links form a stack on top of the source, and the last one is what the frame
 * shows. A change of that link or of the reload count mounts a new iframe, which starts the
 * loading over.
 */
import { escape } from 'es-toolkit';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { files } from '@/platform/files';
import { FRAME_BRIDGE } from '@/platform/webView/frameBridge';
import { mayLoad } from '@/platform/webView/mayLoad';
import type { WebViewProps } from '@/platform/webView/WebViewProps';

// Without its own origin a page cannot reach the app's storage.
const PAGE_RIGHTS = 'allow-scripts allow-forms';

function frameSource(source: WebViewProps['source']) {
  // This `sandbox` replaces `PAGE_RIGHTS`, because the iframe spreads these props after it. A file
  // therefore gets no `allow-scripts`.
  if ('file' in source) return { src: files.toUri(source.file), sandbox: 'allow-same-origin' };
  if ('uri' in source) return { src: mayLoad(source.uri) ? source.uri : 'about:blank' };
  // The base and the bridge must stand before the page's own HTML, so that its relative addresses
  // resolve and its scripts find `ReactNativeWebView`.
  const base = source.baseUrl ? `<base href="${escape(source.baseUrl)}">` : '';
  return { srcDoc: base + FRAME_BRIDGE + source.html };
}

export function WebView(props: WebViewProps) {
  const { source } = props;
  // A source with other content mounts a new `Frame`, which forgets the followed links. A new
  // object with equal content keeps the page.
  return <Frame key={JSON.stringify(source)} {...props} />;
}

function Frame({
  source,
  label,
  ref,
  style,
  injectedJavaScript,
  shouldLoad,
  opensApps,
  onMessage,
  onNavigate,
  onLoadStart,
  onLoadEnd,
  onError,
}: WebViewProps) {
  const frameRef = useRef<HTMLIFrameElement>(null);
  const [followed, setFollowed] = useState<string[]>([]);
  const [reloads, setReloads] = useState(0);
  // After links A and B the list is [A, B] and B shows. `goBack` leaves [A], then [], which shows
  // `source` again.
  const link = followed.at(-1);
  const page = frameSource(link ? { uri: link } : source);
  const run = (script?: string) => frameRef.current?.contentWindow?.postMessage({ script }, '*');

  const receive = useEffectEvent(
    ({
      source: sender,
      data,
    }: MessageEvent<{ message?: unknown; navigate?: unknown; failure?: unknown } | null>) => {
      if (sender !== frameRef.current?.contentWindow) return;
      const { message, navigate, failure } = data ?? {};
      // A frame hides its HTTP status, so a page of the sandbox tells of its own failure.
      if (typeof failure === 'string') onError?.(new Error(failure));
      if (typeof message === 'string') onMessage?.(message);
      // `mayLoad` can hand an address to another app and still answer false, so a `tel:` link
      // leaves the frame where it is.
      if (typeof navigate === 'string' && mayLoad(navigate, { shouldLoad, opensApps }))
        setFollowed([...followed, navigate]);
    },
  );
  const reportLoadStart = useEffectEvent(() => onLoadStart?.());

  useEffect(() => {
    const listeners = new AbortController();
    window.addEventListener('message', (event) => receive(event), { signal: listeners.signal });
    reportLoadStart();
    return () => listeners.abort();
  }, [link, reloads]);

  useImperativeHandle(ref, () => ({
    reload: () => setReloads(reloads + 1),
    goBack: () => setFollowed(followed.slice(0, -1)),
    injectJavaScript: run,
  }));

  const finishLoad = () => {
    run(injectedJavaScript);
    onNavigate?.({ url: page.src ?? 'about:blank', canGoBack: link !== undefined });
    onLoadEnd?.();
  };

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        key={`${reloads}:${link}`}
        ref={frameRef}
        title={label}
        sandbox={PAGE_RIGHTS}
        {...page}
        style={{ position: 'absolute', width: '100%', height: '100%', border: 0, background: 'white' }}
        onLoad={finishLoad}
      />
    </View>
  );
}
