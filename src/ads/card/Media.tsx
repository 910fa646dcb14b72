/*
 * Shows the media of an ad, either as a single page or as a pager for a carousel. Media picks
 * between the two, and Page then draws one medium as a picture or a video. A video has its still
 * picture beneath the player, and the player exists only while the ad is active.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { AdItem, AdMedium } from '@/ads/delivery/AdItem';
import { useIsWatched } from '@/navigation/useIsWatched';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { MediaPager } from '@/social/post/media/MediaPager';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { isVideo } from './adRules';

interface Props {
  ad: AdItem;
  /** Only the first medium, also of a carousel. */
  single?: boolean;
  contentFit?: 'cover' | 'contain';
  /** Whether a video plays, or shows its still picture. */
  active?: boolean;
  /** Gets the size of the first picture in pixels. */
  onSize?: (size: { width: number; height: number }) => void;
  style?: StyleProp<ViewStyle>;
}

/** What an ad shows: a picture, a muted video, or several to swipe through. */
export function Media({ ad, single, style, onSize, ...page }: Props) {
  // Used only by the pager, but kept above the branches because hooks must run in the same order
  // on every render.
  const [index, setIndex] = useState(0);
  const { media, format } = ad;
  const [first] = media;

  // A carousel with one medium falls through to the single page, as there is nothing to swipe to.
  if (format === 'carousel' && !single && media.length > 1) {
    return (
      <MediaPager
        count={media.length}
        index={index}
        onIndexChange={setIndex}
        renderPage={(place) => {
          // A place beyond the end of the list has no medium and draws nothing.
          const medium = media[place];
          return medium && <Page {...page} ad={ad} medium={medium} style={style} />;
        }}
      />
    );
  }
  // Only this path hands on onSize, so the pages of a carousel do not report their sizes. An ad
  // without media draws nothing.
  return first ? <Page {...page} ad={ad} medium={first} onSize={onSize} style={style} /> : null;
}

interface PageProps extends Omit<Props, 'single'> {
  medium: AdMedium;
}

/**
 * A caller that leaves out active gets a playing video.
 */
function Page({ ad, medium, contentFit = 'cover', active = true, onSize, style }: PageProps) {
  // Leaving the screen only pauses the player, while an ad that is no longer active loses it
  // altogether and shows the still picture.
  const isWatched = useIsWatched();
  if (!isVideo(ad, medium))
    return (
      <UIImage
        standIn="picture"
        source={{ uri: medium.url }}
        contentFit={contentFit}
        onSize={onSize}
        style={style}
      />
    );

  return (
    <View style={[styles.film, style]}>
      <UIImage
        standIn="picture"
        source={{ uri: medium.thumbnail }}
        contentFit={contentFit}
        style={StyleSheet.absoluteFill}
      />
      {active && (
        <VideoPlayer
          muted
          loop
          mixWithOthers
          shortBuffer
          paused={!isWatched}
          uri={medium.url}
          contentFit={contentFit}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/**
 * The black shows at the edges when the film is fitted whole into its box.
 */
const styles = StyleSheet.create({ film: { overflow: 'hidden', backgroundColor: P.black } });
