import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import { files } from '@/platform/files';
import { mayLoad } from '@/platform/webView/mayLoad';
import type { WebViewProps } from '@/platform/webView/WebViewProps';

// The library hands whatever is not on its list to other apps; `mayLoad` decides instead.
const EVERY_ORIGIN = ['*'];

// Android takes any other file, a PDF too, for a download, which the library drops without an event.
const DRAWABLE_FILE = /\.(html?|txt|gif|jpe?g|png|svg|webp)$/i;

export function WebView({
  source,
  label,
  ref,
  style,
  domStorage = true,
  isPrivate = false,
  injectedJavaScript,
  shouldLoad,
  onMessage,
  onNavigate,
  onLoadStart,
  onLoadEnd,
  onError,
}: WebViewProps) {
  const pageRef = useRef<NativeWebView<object>>(null);
  const page = 'file' in source ? { uri: files.toUri(source.file) } : source;
  const isFile = 'file' in source;
  const cannotDraw = isFile && !DRAWABLE_FILE.test(source.file);

  const reportUndrawable = useEffectEvent(() => onError?.(new Error('The web view cannot draw this file')));
  useEffect(() => {
    if (cannotDraw) reportUndrawable();
  }, [cannotDraw]);

  useImperativeHandle(ref, () => ({
    reload: () => pageRef.current?.reload(),
    goBack: () => pageRef.current?.goBack(),
    injectJavaScript: (script) => pageRef.current?.injectJavaScript(script),
  }));

  return (
    <View style={[{ flex: 1 }, style]}>
      <NativeWebView<object>
        ref={pageRef}
        source={page}
        javaScriptEnabled={!isFile}
        allowFileAccess={isFile}
        accessibilityLabel={label}
        originWhitelist={EVERY_ORIGIN}
        setSupportMultipleWindows={false}
        nestedScrollEnabled
        domStorageEnabled={domStorage}
        incognito={isPrivate}
        cacheEnabled={!isPrivate}
        injectedJavaScript={injectedJavaScript}
        onShouldStartLoadWithRequest={({ url }) => mayLoad(url, shouldLoad)}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        onNavigationStateChange={({ url, canGoBack }) => onNavigate?.({ url, canGoBack })}
        onLoadStart={() => onLoadStart?.()}
        onLoadEnd={() => onLoadEnd?.()}
        onError={({ nativeEvent }) => onError?.(new Error(nativeEvent.description))}
        onHttpError={({ nativeEvent }) => onError?.(new Error(`HTTP ${nativeEvent.statusCode}`))}
      />
    </View>
  );
}
