import { Image, type ImageContentFit } from 'expo-image';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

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
  onError?: () => void;
}

/** A cached picture, SVG included, with a loading and a failed look. */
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
  onError,
}: Props) {
  const uri = source?.uri;
  // Kept with its address, because a recycled list row gets a new one without being mounted again.
  const [outcome, setOutcome] = useState<{ uri: string; failed: boolean }>();

  if (!uri && hideImageDefault) return <View style={styleEmptyImage} />;

  const settled = outcome?.uri === uri ? outcome : undefined;
  // As it was when this address came: what loads elsewhere meanwhile does not change it.
  const isRecent = uri ? recentPictures.has(uri) : false;
  return (
    <View style={[styles.frame, style]}>
      {!uri && <StandInPicture kind={standIn} />}
      {uri && !settled && !isRecent ? (
        <Skeleton height="100%" radius={0} style={StyleSheet.absoluteFill} />
      ) : null}
      {settled?.failed && <StandInPicture kind="picture" />}
      {uri && !settled?.failed ? (
        <Image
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
            if (!isRecent || outcome?.failed) setOutcome({ uri, failed: false });
            onSize?.(event.source);
          }}
          onError={() => {
            setOutcome({ uri, failed: true });
            onError?.();
          }}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
});
