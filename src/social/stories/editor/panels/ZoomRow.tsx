/*
 * Sets the zoom of the story's picture with a slider between two step buttons, and locks it. The
 * zoom itself lives with the parent: `onSlide` reports the movement, `onChange` the value to keep.
 */
import { clamp } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { MAX_ZOOM, MIN_ZOOM, stepZoom } from '@/social/stories/editor/StoryWork';
import { IconButton } from '@/ui/buttons/IconButton';
import { Slider } from '@/ui/inputs/Slider';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  zoom: number;
  /**
   * Disables the slider and both steps. The lock button stays active, or there would be no way
   * back.
   */
  isLocked: boolean;
  onToggleLock: () => void;
  /** While the finger is on the slider. */
  onSlide: (zoom: number) => void;
  /**
   * Called when the slider is let go and after a tap on either button. A tap does not go through
   * `onSlide` first.
   */
  onChange: (zoom: number) => void;
}

export function ZoomRow({ zoom, isLocked, onToggleLock, onSlide, onChange }: Props) {
  const strings = usePack(storyEditorStrings);
  // A zoom beyond the limits leaves the slider at its end, but the percentage is taken from the
  // true value: 1.254 reads as 125%.
  return (
    <View style={styles.row}>
      <IconButton
        icon={isLocked ? 'lock' : 'unlock'}
        label={isLocked ? strings.seUnlockPhoto : strings.seLockPhoto}
        color={P.white}
        selected={isLocked}
        onPress={onToggleLock}
      />
      <View style={[styles.row, styles.wide, isLocked && styles.locked]}>
        <IconButton
          icon="zoom-out"
          label={strings.seZoomOut}
          color={P.white}
          disabled={isLocked}
          onPress={() => onChange(stepZoom(zoom, -1))}
        />
        <Slider
          label={strings.seZoom}
          min={MIN_ZOOM}
          max={MAX_ZOOM}
          value={clamp(zoom, MIN_ZOOM, MAX_ZOOM)}
          valueText={`${Math.round(zoom * 100)}%`}
          disabled={isLocked}
          onChange={onSlide}
          onComplete={onChange}
          style={styles.wide}
        />
        <IconButton
          icon="zoom-in"
          label={strings.seZoomIn}
          color={P.white}
          disabled={isLocked}
          onPress={() => onChange(stepZoom(zoom, 1))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 1 },
  locked: { opacity: 0.35 },
});
