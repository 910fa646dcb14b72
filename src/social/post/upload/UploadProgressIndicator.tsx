/*
 * Shows a card with a rising arrow, a phase title and a cancel button while a post is being
 * published, and nothing otherwise. The outer component decides whether the card is mounted and
 * reports through `isLoaded` when it is not; the timers and their state live in the card. A new
 * upload therefore mounts a fresh card that starts again at its first phase. The preview hook
 * tells photo from video, and that choice sets the texts and the timing.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAnimatedStyle } from 'react-native-reanimated';

import { usePack } from '@/i18n/usePack';
import { useInterval } from '@/lib/useInterval';
import { useTimeout } from '@/lib/useTimeout';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { bob, useLoop } from '@/ui/motion/useLoop';
import { useSheet } from '@/ui/overlays/useSheet';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CancelUploadSheet } from './CancelUploadSheet';
import { EndlessBar } from './EndlessBar';
import { RisingArrow } from './RisingArrow';
import { uploadStrings } from './uploadStrings';
import { useUploadPreview } from './useUploadPreview';

/**
 * Built once at module level, so every render hands `useLoop` the same value.
 */
const PULSE = bob(700);
const DOT_MS = 450;
const PREPARING_MS = 1200;
/**
 * `uploadingMs` is the delay until the title reads Publishing. It runs alongside `PREPARING_MS`
 * and not after it, so it must stay the larger of the two or the phases would come out of order. A
 * photo reads Preparing up to 1200 ms, Uploading up to 4000 ms and Publishing from then on.
 */
const KINDS = {
  photo: {
    eyebrow: 'Fennik · Post',
    hint: 'Your post will appear in the feed in a moment',
    uploadingMs: 4000,
  },
  video: { eyebrow: 'Fennik · Video', hint: 'Keep the app open while your video uploads', uploadingMs: 9000 },
};

interface Props {
  isImageUploading?: boolean;
  /** Runs each time the card stops showing, and at the start when nothing is being published. */
  isLoaded: () => void;
}

export function UploadProgressIndicator({ isImageUploading = true, isLoaded }: Props) {
  // An effect event calls the latest `isLoaded` without being a dependency, so a parent that
  // passes a new function on each render does not cause another report.
  const reportEnd = useEffectEvent(isLoaded);
  useEffect(() => {
    if (!isImageUploading) reportEnd();
  }, [isImageUploading]);

  return isImageUploading ? <UploadCard /> : null;
}

function UploadCard() {
  const strings = usePack(uploadStrings);
  const { isVideo, photoUri } = useUploadPreview();
  const { eyebrow, hint, uploadingMs } = KINDS[isVideo ? 'video' : 'photo'];
  const cancelling = useSheet();

  // The phases follow the clock: the upload reports no progress.
  const [phase, setPhase] = useState('Preparing');
  // Kept apart from `phase`, so the bar's label can use the plain phase and does not change with
  // every dot.
  const [dots, setDots] = useState(1);
  useTimeout(() => setPhase('Uploading'), PREPARING_MS);
  useTimeout(() => setPhase('Publishing'), uploadingMs);
  // Cycles through 1, 2 and 3: a count of 3 gives 3 % 3 + 1 = 1, so the title is never without a
  // dot.
  useInterval(() => setDots((count) => (count % 3) + 1), DOT_MS);

  const pulse = useLoop(PULSE);
  // A pulse value of 0 leaves the tile at its own size and 1 enlarges it by 6%. The value is read
  // inside the animated style, so the movement does not render the card again.
  const pulsing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.06 * pulse.get() }] }));

  return (
    <View style={styles.card}>
      <AnimatedView style={[styles.tile, pulsing]}>
        {photoUri && <UIImage source={{ uri: photoUri }} style={[StyleSheet.absoluteFill, styles.veiled]} />}
        <RisingArrow size={22} reach={10} />
      </AnimatedView>
      <View style={styles.texts}>
        <Typography variant="eyebrow" color="mute">
          {eyebrow}
        </Typography>
        <Typography variant="strong">{phase + '.'.repeat(dots)}</Typography>
        <EndlessBar label={phase} />
        <Typography variant="caption" color="mute">
          {hint}
        </Typography>
      </View>
      <IconButton icon="x" size={18} label={strings.cancelUpload} onPress={cancelling.open} />
      <CancelUploadSheet {...cancelling.props} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 12,
    paddingVertical: 12,
    paddingStart: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  tile: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: P.red,
  },
  veiled: { opacity: 0.45 },
  texts: { flex: 1, marginStart: 12 },
});
