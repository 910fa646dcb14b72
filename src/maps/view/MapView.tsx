import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { env } from '@/env';
import { parseJson, readRecord, type UnknownRecord } from '@/lib/read';
import { useAttempts } from '@/lib/useAttempts';
import { WebView } from '@/platform/webView/WebView';
import type { WebViewHandle } from '@/platform/webView/WebViewProps';
import { pkCss } from '@/ui/theme/pinkColors';

export interface MapHandle {
  /** Calls a function of the page's `CQ`. Before the page is there, nothing happens. */
  call: (name: string, ...args: unknown[]) => void;
}

interface Props {
  /** A page such as `LIVE_MAP_HTML`. A later one is not taken over. */
  page: string;
  /** What the map shows, for screen readers. */
  label: string;
  ref?: Ref<MapHandle>;
  style?: StyleProp<ViewStyle>;
  /** The map can take calls. It comes again when the page had to be loaded anew. */
  onReady?: () => void;
  /** Any other message of the page, with its `type`. */
  onMessage?: (message: UnknownRecord) => void;
}

const refuseEveryAddress = () => false;

/** An interactive map, drawn by a web page. */
export function MapView({ page, label, ref, style, onReady, onMessage }: Props) {
  const pageRef = useRef<WebViewHandle>(null);
  // The same object throughout, since a changed source loads the page anew.
  const [source] = useState(() => ({ html: pkCss(page), baseUrl: `https://${env.webHost}` }));

  useImperativeHandle(
    ref,
    () => ({
      call: (name, ...args) =>
        pageRef.current?.injectJavaScript(
          `window.CQ && window.CQ.${name}(${args.map((value) => JSON.stringify(value)).join(', ')}); true;`,
        ),
    }),
    [],
  );

  const { attempt, noteFailed } = useAttempts(undefined);
  useEffect(() => {
    if (attempt > 0) pageRef.current?.injectJavaScript('window.loadLost(); true;');
  }, [attempt]);

  function receive(data: string) {
    const message = readRecord(parseJson(data));
    if (message.type === 'ready') onReady?.();
    else if (message.type === 'lost') noteFailed();
    else if (message.type) onMessage?.(message);
  }

  return (
    <WebView
      ref={pageRef}
      source={source}
      label={label}
      domStorage={false}
      shouldLoad={refuseEveryAddress}
      onMessage={receive}
      style={style}
    />
  );
}
