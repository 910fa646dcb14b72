/*
 * Draws the window in which a story text is typed: tools and "Done" on top, the text in the
 * middle, fonts and colours below. It keeps no form of its own. Each edit goes out through
 * `onChange`, and the owner must pass the changed `form` back for it to show. Closing is up to the
 * owner too, through `onCancel` or `onDone`.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import type { TextInputInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cutText } from '@/lib/cutText';
import { focusField, KeyboardAvoidingView } from '@/platform/keyboard';
import type { LayerFields } from '@/social/stories/layers/StoryLayer';
import { textLook } from '@/social/stories/layers/views/textLook';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Modal, Pressable, StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { ColorRow, FontRow, TextTool, type FontChoice } from './textTools';

/**
 * Applied twice: by the field itself as `maxLength`, and by `cutText` on what it reports, so the
 * form does not rely on the field alone.
 */
const MAX_TEXT_LENGTH = 300;
/** The field takes no focus while the window is still fading in. */
const FOCUS_DELAY_MS = 350;

type Form = LayerFields['text'];

interface Props {
  visible: boolean;
  form: Form;
  fonts: readonly FontChoice[];
  /** The buttons before "Done". */
  tools: ReactNode;
  onChange: (fields: Partial<Form>) => void;
  onCancel: () => void;
  /** Gets the trimmed text. An empty one cancels instead. */
  onDone: (text: string) => void;
}

/**
 * Controlled by its owner: the field shows `form.text`, so an `onChange` that drops the text would
 * undo the typing.
 */
export function TextComposerFrame({ visible, form, fonts, tools, onChange, onCancel, onDone }: Props) {
  const { Done } = useStrings();
  const { overlayTypeHere } = usePack(stickerStrings);
  const insets = useSafeAreaInsets();
  const input = useRef<TextInputInstance>(null);
  // Both the unseen copy and the field take `words`, so a change of font or alignment reaches the
  // two together and their lines keep matching.
  const { box, words } = textLook(form);
  // Just for "Done": the field keeps the untrimmed text, or a space typed at the end would vanish
  // before the next word. Three spaces give '' here, so "Done" cancels.
  const text = form.text.trim();

  // Runs anew at each opening. A window that closes within the 350 ms clears its timer, so the
  // keyboard does not come up for a field that is gone.
  useEffect(() => {
    if (!visible) return undefined;
    const timer = setTimeout(() => focusField(input), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [visible]);

  // The zero-width space after the copied words gives a trailing line break something to stand on,
  // so the box grows as soon as a new line is begun. While the text is empty, the placeholder sets
  // the size. A tap beside the words also goes to the field, which may be very small.
  return (
    <Modal
      transparent
      visible={visible}
      animationType="fade"
      aria-label={overlayTypeHere}
      onRequestClose={onCancel}
    >
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        <View style={[styles.top, { paddingTop: insets.top + 8 }]}>
          {tools}
          <View style={styles.space} />
          <TextTool filled onPress={() => (text ? onDone(text) : onCancel())} caption={Done} />
        </View>
        <Pressable
          role="none"
          accessible={false}
          tabIndex={-1}
          onPress={() => focusField(input)}
          style={styles.area}
        >
          <View style={[box, styles.box]}>
            <View style={styles.words}>
              {/* A field does not shrink to its words, so an unseen copy of them gives the box its size. */}
              <Text aria-hidden allowFontScaling={false} style={[words, styles.sizer]}>
                {form.text || overlayTypeHere}
                {'\u200B'}
              </Text>
              <TextInput
                ref={input}
                multiline
                allowFontScaling={false}
                maxLength={MAX_TEXT_LENGTH}
                placeholder={overlayTypeHere}
                placeholderTextColor="rgba(255,255,255,0.5)"
                value={form.text}
                onChangeText={(typed) => onChange({ text: cutText(typed, MAX_TEXT_LENGTH) })}
                style={[words, styles.input]}
              />
            </View>
          </View>
        </Pressable>
        <View style={[styles.choices, { paddingBottom: insets.bottom + 8 }]}>
          <FontRow choices={fonts} value={form.font} onChange={(font) => onChange({ font })} />
          <ColorRow value={form.color} onChange={(color) => onChange({ color })} />
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

/**
 * `sizer` stays in the layout and gives `words` its size, and `input` is stretched over it without
 * adding any. `box` stops growing at the height of the area and cuts off the rest.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.82)' },
  top: { flexDirection: 'row', gap: 8, paddingHorizontal: 12 },
  space: { flex: 1 },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 12 },
  // Hides the editor's own controls, which lie at the same place.
  choices: { paddingTop: 6, backgroundColor: P.black },
  box: { maxHeight: '100%', overflow: 'hidden' },
  words: { flexShrink: 1 },
  sizer: { opacity: 0, paddingHorizontal: 2 },
  input: { ...StyleSheet.absoluteFill, padding: 0, textAlignVertical: 'top' },
});
