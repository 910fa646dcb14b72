/*
 * Edits a slider sticker: an optional question and the emoji that marks the answer. Both live in
 * one form, and a change to either leaves the other as it was. Done is enabled from the start,
 * since an emoji is set at opening and the question may stay empty.
 */
import { usePack } from '@/i18n/usePack';
import { DEFAULT_SLIDER_EMOJI } from '@/social/stories/layers/readSticker';
import type { LayerFields } from '@/social/stories/layers/StoryLayer';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { ComposerProps } from './ComposerProps';
import { Field } from './Field';
import { FormSheet } from './FormSheet';
import { useFormAtOpening } from './useFormAtOpening';

/**
 * The emoji also serve as React keys, so none may appear twice, the default included.
 */
const SLIDER_EMOJIS = [DEFAULT_SLIDER_EMOJI, '🔥', '😂', '😮', '😢', '👏', '💯'];

export function SliderComposer({ initial, onDone, ...sheet }: ComposerProps<LayerFields['slider']>) {
  const strings = usePack(stickerStrings);
  // An `initial` emoji that is not among the choices is kept and handed back unless another is
  // pressed; until then no choice is marked.
  const [{ question, emoji }, change] = useFormAtOpening(sheet.visible, initial, () => ({
    question: initial?.question ?? '',
    emoji: initial?.emoji ?? DEFAULT_SLIDER_EMOJI,
  }));

  return (
    <FormSheet
      {...sheet}
      title={strings.seSlider}
      note={strings.seSliderNote}
      onDone={() => onDone({ question: question.trim(), emoji })}
    >
      <Field
        placeholder={strings.seSliderQuestion}
        maxLength={120}
        value={question}
        onChangeText={(text) => change({ question: text })}
      />
      <View style={styles.row}>
        {SLIDER_EMOJIS.map((choice) => (
          <Touchable
            key={choice}
            selected={choice === emoji}
            onPress={() => change({ emoji: choice })}
            style={[styles.choice, choice === emoji && styles.chosen]}
          >
            <Text style={styles.emoji}>{choice}</Text>
          </Touchable>
        ))}
      </View>
    </FormSheet>
  );
}

/**
 * `choice` has a transparent border of its own, so `chosen` only colours it and the circles keep
 * their size. Seven circles of 46 need a row 322 wide; on a narrower one they wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  choice: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 23,
    borderColor: 'transparent',
  },
  chosen: { borderColor: P.accent, backgroundColor: P.yellowSoft },
  emoji: { fontSize: 26 },
});
