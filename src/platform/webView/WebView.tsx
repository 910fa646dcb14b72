import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import { useAttempts } from '@/lib/useAttempts';
import { files } from '@/platform/files';
import { mayLoad } from '@/platform/webView/mayLoad';
import type { WebViewProps } from '@/platform/webView/WebViewProps';

// The library hands whatever is not on its list to other apps; `mayLoad` decides instead.
const EVERY_ORIGIN = ['*'];

// Android takes any other file, a PDF too, for a download, which the library drops without an event.
const DRAWABLE_FILE = /\.(html?|txt|gif|jpe?g|png|svg|webp)$/i;

/** A page that ends its own process would be loaded without end. */
const QUICK_LOSS_MS = 10_000;
const MOST_QUICK_LOSSES = 2;

/** How Android says that a page has not been reached. A form is not sent twice by loading again. */
const HAS_NO_LINE =
  /ERR_(INTERNET_DISCONNECTED|NAME_NOT_RESOLVED|ADDRESS_UNREACHABLE|CONNECTION|NETWORK|TIMED_OUT)/;

export function WebView({
  source,
  label,
  ref,
  style,
  domStorage = true,
  isPrivate = false,
  injectedJavaScript,
  shouldLoad,
  opensApps,
  onMessage,
  onNavigate,
  onLoadStart,
  onLoadEnd,
  onError,
}: WebViewProps) {
  const pageRef = useRef<NativeWebView<object>>(null);
  const [losses, setLosses] = useState(0);
  const quickLosses = useRef({ count: 0, at: 0 });
  const page = 'file' in source ? { uri: files.toUri(source.file) } : source;
  const isFile = 'file' in source;
  const cannotDraw = isFile && !DRAWABLE_FILE.test(source.file);

  const { attempt, noteFailed } = useAttempts('uri' in page ? page.uri : undefined);
  useEffect(() => {
    if (attempt > 0) pageRef.current?.reload();
  }, [attempt]);

  const reportUndrawable = useEffectEvent(() => onError?.(new Error('The web view cannot draw this file')));
  useEffect(() => {
    if (cannotDraw) reportUndrawable();
  }, [cannotDraw]);

  useImperativeHandle(ref, () => ({
    reload: () => pageRef.current?.reload(),
    goBack: () => pageRef.current?.goBack(),
    injectJavaScript: (script) => pageRef.current?.injectJavaScript(script),
  }));

  function startAnew() {
    const { count, at } = quickLosses.current;
    const now = Date.now();
    quickLosses.current = { count: now - at < QUICK_LOSS_MS ? count + 1 : 0, at: now };
    if (quickLosses.current.count > MOST_QUICK_LOSSES) onError?.(new Error('The page ends its own process'));
    else setLosses((before) => before + 1);
  }

  return (
    <View style={[{ flex: 1 }, style]}>
      <NativeWebView<object>
        // Android ends a page's process behind other apps, and that view stays blank for good.
        key={losses}
        onRenderProcessGone={startAnew}
        ref={pageRef}
        source={page}
        javaScriptEnabled={!isFile}
        allowFileAccess={isFile}
        accessibilityLabel={label}
        originWhitelist={EVERY_ORIGIN}
        setSupportMultipleWindows={false}
        nestedScrollEnabled
        geolocationEnabled={false}
        domStorageEnabled={domStorage}
        incognito={isPrivate}
        cacheEnabled={!isPrivate}
        injectedJavaScript={injectedJavaScript}
        onShouldStartLoadWithRequest={({ url }) => mayLoad(url, { shouldLoad, opensApps })}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        onNavigationStateChange={({ url, canGoBack }) => onNavigate?.({ url, canGoBack })}
        onLoadStart={() => onLoadStart?.()}
        onLoadEnd={() => onLoadEnd?.()}
        onError={(event) => {
          // The library would cover the page's own words, which are in the phone's language.
          event.preventDefault();
          if (HAS_NO_LINE.test(event.nativeEvent.description)) noteFailed();
          onError?.(new Error(event.nativeEvent.description));
        }}
        onHttpError={({ nativeEvent }) => onError?.(new Error(`HTTP ${nativeEvent.statusCode}`))}
      />
    </View>
  );
}
