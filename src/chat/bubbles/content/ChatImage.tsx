/*
 * Shows a picture at a height that follows its real proportions, which are known only once it has
 * loaded. They are then kept by address for later mounts.
 */
import { useState } from 'react';

import { imageHeightOf, MEDIA_WIDTH } from '@/chat/bubbles/bubbleRules';
import { CachedImage } from '@/ui/images/CachedImage';
import { StyleSheet } from '@/ui/primitives';

const FADE_IN_MS = 180;
/** So that a picture scrolled back into view has its size at once. */
const ratios = new Map<string, number>();

/**
 * The key remounts the picture when its address changes, so no ratio is carried over from the one
 * before.
 */
export const ChatImage = ({ uri = '' }: { uri?: string }) => <SizedImage key={uri} uri={uri} />;

function SizedImage({ uri }: { uri: string }) {
  // Read once at mount, so storing the ratio on load does not change `transition` midway.
  const [knownRatio] = useState(() => ratios.get(uri));
  const [ratio, setRatio] = useState(knownRatio ?? 1);

  return (
    <CachedImage
      source={uri ? { uri } : null}
      accessibilityLabel=""
      cachePolicy="memory-disk"
      transition={knownRatio ? 0 : FADE_IN_MS}
      onLoad={({ source: { width, height } }) => {
        // A zero size would give a useless ratio and store it for later mounts.
        if (width <= 0 || height <= 0) return;
        ratios.set(uri, width / height);
        setRatio(width / height);
      }}
      style={[styles.image, { height: imageHeightOf(ratio) }]}
    />
  );
}

const styles = StyleSheet.create({
  image: { width: MEDIA_WIDTH, maxWidth: '100%', borderRadius: 11, backgroundColor: '#D9D9D9' },
});
