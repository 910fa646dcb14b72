/*
 * Shows a floating pill while an upload runs, with a turning ring around the photo or a rising
 * arrow, a text for video or post, and a cancel button. Cancelling goes through a confirmation
 * before it reaches the shared `controller`.
 */
import { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { controller } from '@/core/upload/uploadRun';
import { usePack } from '@/i18n/usePack';
import { confirmAlert } from '@/platform/confirmAlert';
import { IconButton } from '@/ui/buttons/IconButton';
import { Avatar } from '@/ui/images/Avatar';
import { useLoop } from '@/ui/motion/useLoop';
import { ActivityIndicator, AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { RisingArrow } from './RisingArrow';
import { uploadStrings } from './uploadStrings';
import { useUploadPreview } from './useUploadPreview';

/**
 * 0 and 360 degrees look alike, so the reset between turns cannot be seen.
 */
const TURN = [
  { to: 0, ms: 0 },
  { to: 360, ms: 1000 },
];

/** Floats at the top of a screen while a post is being published. */
export function UploadFloatingBadge({ visible }: { visible: boolean }) {
  // The pill is a component of its own so that its hooks and its animation exist just while it is
  // visible.
  return visible ? <UploadPill /> : null;
}

function UploadPill() {
  const strings = usePack(uploadStrings);
  // The pill sits 8 below the safe area: an inset of 47 puts it at 55.
  const { top } = useSafeAreaInsets();
  // Without a `photoUri` the disc holds the arrow instead of a picture.
  const { isVideo, photoUri } = useUploadPreview();
  const degrees = useLoop(TURN);
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.get()}deg` }] }));

  // The upload goes on while the question is open, and a refusal changes nothing.
  async function askToCancel() {
    const isConfirmed = await confirmAlert({
      title: strings.cancelThePost,
      message: strings.contentCancelThePost,
      cancelText: strings.cancel,
      confirmText: strings.confirm,
      destructive: true,
    });
    if (isConfirmed) controller.abort();
  }

  return (
    <View style={[styles.pill, { top: top + 8 }]}>
      <View style={styles.mark}>
        <AnimatedView style={[styles.ring, turning]} />
        <View style={styles.disc}>
          {photoUri ? <Avatar uri={photoUri} size={30} /> : <RisingArrow size={16} reach={8} />}
        </View>
      </View>
      <View style={styles.texts}>
        <Typography variant="strong">{isVideo ? strings.uploadingVideo : strings.uploadingPost}</Typography>
        <Typography variant="caption" color="mute">
          {isVideo ? strings.uploadingVideoHint : strings.uploadingHint}
        </Typography>
      </View>
      <ActivityIndicator aria-hidden />
      <IconButton icon="x" size={18} label={strings.cancelUpload} onPress={() => void askToCancel()} />
    </View>
  );
}

/**
 * The radii are half the sizes, 20 for the ring of 40 and 15 for the disc of 30, which makes both
 * round. The ring's border of 3 leaves a gap of 2 around the disc. Two of its sides are yellow,
 * because a ring of one colour would not appear to turn.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    start: 12,
    end: 12,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 6,
    borderWidth: 1,
    borderRadius: 28,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  mark: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    inset: 0,
    borderWidth: 3,
    borderRadius: 20,
    borderColor: P.line,
    borderTopColor: P.yellow,
    borderEndColor: P.yellow,
  },
  disc: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 15,
    backgroundColor: P.red,
  },
  texts: { flex: 1, marginStart: 10 },
});
