/*
 * Draws the round bin shown while a layer is dragged, and takes no touches itself.
 */
import { TRASH_ZONE } from '@/social/stories/editor/trashZone';
import { PAINT } from '@/social/stories/layers/canvas';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';

/**
 * No hit test happens here: the caller says whether the layer is over the trash. The bin then
 * turns red and grows from 50 to 60 points, about its centre, so nothing around it moves.
 */
export function Bin({ canvasHeight, isTarget }: { canvasHeight: number; isTarget: boolean }) {
  return (
    <View style={[styles.bin, { top: canvasHeight * TRASH_ZONE + 4 }, isTarget && styles.target]}>
      <Icon name="trash-2" size={22} color={PAINT.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  bin: {
    position: 'absolute',
    alignSelf: 'center',
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 25,
    borderColor: PAINT.white,
    backgroundColor: PAINT.glass,
    pointerEvents: 'none',
  },
  target: { backgroundColor: PAINT.red, transform: [{ scale: 1.2 }] },
});
