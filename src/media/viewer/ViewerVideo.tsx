/*
 * Plays one video across its page, with a spinner over it while it loads and buttons for the
 * neighbours that exist. The first frame or an error ends the spinner. A press on a button only
 * reports -1 or 1 to the parent, which decides what comes next.
 */
import { useState } from 'react';

import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { IconButton } from '@/ui/buttons/IconButton';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  uri: string;
  hasPrev: boolean;
  hasNext: boolean;
  onStep: (step: 1 | -1) => void;
}

/** A video keeps its touches for its own controls, so its neighbours are reached by buttons. */
export function ViewerVideo({ uri, hasPrev, hasNext, onStep }: Props) {
  // Starts true and is never set back, so the spinner belongs to a mount and not to a `uri`.
  const [isLoading, setLoading] = useState(true);
  const stopLoading = () => setLoading(false);

  return (
    <View style={styles.page}>
      <VideoPlayer
        uri={uri}
        contentFit="contain"
        controls
        loop
        onFirstFrame={stopLoading}
        onError={stopLoading}
        style={StyleSheet.absoluteFill}
      />
      {isLoading && <ActivityIndicator aria-label="Loading" size="large" color={P.white} />}
      {hasPrev && (
        <IconButton
          icon="chevron-left"
          tapsGoOn
          label="Previous"
          variant="overMedia"
          onPress={() => onStep(-1)}
          style={styles.previous}
        />
      )}
      {hasNext && (
        <IconButton
          icon="chevron-right"
          tapsGoOn
          label="Next"
          variant="overMedia"
          onPress={() => onStep(1)}
          style={styles.next}
        />
      )}
    </View>
  );
}

/**
 * Neither button sets a top, so the page's `justifyContent` centres them vertically. `start` and
 * `end` change sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  previous: { position: 'absolute', start: 12 },
  next: { position: 'absolute', end: 12 },
});
