/*
 * Lays a story's caption over its media in a glass box of at most three lines, without catching
 * touches.
 */
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { PAINT } from './canvas';

/**
 * Room for a full caption: three lines of 18 plus twice 5 of padding make 64. At a height of 640
 * the row starts at 576.
 */
const ABOVE_BOTTOM = 64;

/** The caption of a story, near the bottom of a media rectangle of this height. */
export function StoryCaption({ text, height }: { text: string; height: number }) {
  return (
    <View style={[styles.row, { top: height - ABOVE_BOTTOM }]}>
      <View style={styles.box}>
        <Text numberOfLines={3} style={styles.text}>
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', start: 12, end: 12, alignItems: 'center', pointerEvents: 'none' },
  box: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 12, backgroundColor: PAINT.glass },
  text: {
    fontFamily: fonts.PoppinsMedium,
    fontSize: 14,
    lineHeight: 18,
    color: PAINT.white,
    textAlign: 'center',
  },
});
