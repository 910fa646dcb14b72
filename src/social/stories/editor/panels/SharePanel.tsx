/*
 * Holds the last step before publishing: a caption field with a counter, and the share button
 * below it. The text belongs to the parent, which receives each edit and passes the new caption
 * back. The panel sits in a `KeyboardStickyView` so that field and button stay with the keyboard.
 */
import type { ReactNode } from 'react';

import { usePack } from '@/i18n/usePack';
import { KeyboardStickyView } from '@/platform/keyboard';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { MAX_CAPTION_LENGTH } from '@/social/stories/editor/StoryWork';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

const FAINT = withAlpha(P.white, 0.7);

interface Props {
  /**
   * The field shows this value, so an edit that the parent does not store is lost.
   */
  caption: string;
  isBuilding: boolean;
  /**
   * Separate from `isBuilding`, which only feeds the button's loading state.
   */
  disabled: boolean;
  onChangeCaption: (caption: string) => void;
  onShare: () => void;
  /** Drawn above the caption. */
  children?: ReactNode;
}

export function SharePanel({ caption, isBuilding, disabled, onChangeCaption, onShare, children }: Props) {
  // The counter uses `length`, which counts UTF-16 units, so many an emoji counts as two or more.
  const strings = usePack(storyEditorStrings);
  return (
    <KeyboardStickyView>
      <View style={styles.panel}>
        {children}
        <View style={styles.field}>
          <TextInput
            aria-label={strings.seCaptionPh}
            placeholder={strings.seCaptionPh}
            placeholderTextColor={FAINT}
            maxLength={MAX_CAPTION_LENGTH}
            value={caption}
            onChangeText={onChangeCaption}
            style={styles.input}
          />
          <Text style={styles.counter}>{`${caption.length}/${MAX_CAPTION_LENGTH}`}</Text>
        </View>
        <BrandButton title={strings.storyShare} loading={isBuilding} disabled={disabled} onPress={onShare} />
      </View>
    </KeyboardStickyView>
  );
}

/**
 * The input takes the width that the counter leaves, and `minWidth: 0` lets it shrink instead of
 * pushing the counter out.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, paddingHorizontal: 12, paddingTop: 6, backgroundColor: P.black },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: 'rgba(48,48,48,0.8)',
  },
  input: { flex: 1, minWidth: 0, height: 44, fontSize: 14, color: P.white },
  counter: { fontFamily: fonts.Mono, fontSize: 11, color: FAINT },
});
