import { Image, type ImageContentFit } from 'expo-image';
import { type ReactElement, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useAttempts } from '@/lib/useAttempts';
import { StyleSheet, View } from '@/ui/primitives';
import { Skeleton } from '@/ui/states/Skeleton';

import { recentPictures } from './recentPictures';
import { StandInPicture, type StandInKind } from './StandInPicture';

const FADE_IN_MS = 180;

interface Props {
  source?: { uri?: string | null } | null;
  style?: StyleProp<ViewStyle>;
  /** Says what it shows. Without one it counts as decoration. */
  label?: string;
  contentFit?: ImageContentFit;
  /** For what must not stay on the phone: every other picture is kept in a file, also one from the app's own files. */
  uncached?: boolean;
  /** What is drawn without an address. */
  standIn?: StandInKind;
  /** Without an address, draw only an empty box in `styleEmptyImage`. */
  hideImageDefault?: boolean;
  styleEmptyImage?: StyleProp<ViewStyle>;
  /** Gets the picture's own size in pixels once it has loaded. */
  onSize?: (size: { width: number; height: number }) => void;
  /** What is drawn while it cannot be loaded. */
  failed?: ReactElement;
}

const UNLOADED = <StandInPicture kind="picture" />;

/** A cached picture, SVG included, with a loading and a failed look. One that failed is asked for again. */
export function UIImage({
  source,
  style,
  label,
  contentFit = 'cover',
  uncached = false,
  standIn = 'user',
  hideImageDefault,
  styleEmptyImage,
  onSize,
  failed = UNLOADED,
}: Props) {
  const uri = source?.uri || undefined;
  const { attempt, isMissing, hasFailed, noteLoaded, noteFailed } = useAttempts(uri);
  // A recycled list row gets another address without being mounted again.
  const [loadedUri, setLoadedUri] = useState<string>();

  if (!uri && hideImageDefault) return <View style={styleEmptyImage} />;

  // As it was when this address came: what loads elsewhere meanwhile does not change it.
  const isRecent = uri ? recentPictures.has(uri) : false;
  return (
    <View style={[styles.frame, style]}>
      {!uri && <StandInPicture kind={standIn} />}
      {uri && !isMissing && !isRecent && loadedUri !== uri ? (
        <Skeleton height="100%" radius={0} style={StyleSheet.absoluteFill} />
      ) : null}
      {isMissing && failed}
      {uri && !hasFailed ? (
        <Image
          key={attempt}
          source={{ uri }}
          recyclingKey={uri}
          draggable={false}
          accessible={Boolean(label)}
          accessibilityLabel={label ?? ''}
          cachePolicy={uncached ? 'none' : 'memory-disk'}
          contentFit={contentFit}
          priority="high"
          // Left to the browser, what a sideways list has ready beyond its edge would shimmer until it is scrolled there.
          loading="eager"
          transition={isRecent ? 0 : FADE_IN_MS}
          onLoad={(event) => {
            recentPictures.add(uri);
            if (!isRecent) setLoadedUri(uri);
            noteLoaded();
            onSize?.(event.source);
          }}
          onError={({ error }) => noteFailed(error)}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
});
