/*
 * Edits one text together with its font, colour and box, and shows the result in the input itself.
 * All four values live in a single draft, which the controls change through one helper, while two
 * separate flags open the font and colour rows. Nothing reaches the caller until Done is pressed,
 * and the modal does not close itself: the caller unmounts it.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { editorStrings } from '@/media/editor/editorStrings';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ChipRow } from '@/ui/list/ChipRow';
import { Modal, StyleSheet, TextInput, View } from '@/ui/primitives';
import { decorativeFonts } from '@/ui/theme/decorativeFonts';

import { ColorDots } from './ColorDots';

/**
 * Counts the text as typed, before Done trims it.
 */
const MAX_LENGTH = 140;

export interface StyledText {
  text: string;
  font: string;
  color: string;
  /** The text sits on a box. */
  bg: boolean;
}

interface Props {
  initial: StyledText;
  /** The colours of a text on its box, as the caller will draw it. */
  boxed: (color: string) => { backgroundColor: string; color: string };
  /**
   * Gets the draft with the spaces at both ends of its text removed. The text may be empty, and
   * the caller has to decide what that means.
   */
  onDone: (text: StyledText) => void;
  /**
   * Runs when the system asks to close the modal, as Android's back button does. The draft is not
   * handed over.
   */
  onClose: () => void;
}

/** Writes a text for a picture. It is open while it is mounted. */
export function AddTextModal({ initial, boxed, onDone, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(editorStrings);
  const insets = useSafeAreaInsets();
  // `initial` is read on mount only, so editing another text needs a fresh mount.
  const [draft, setDraft] = useState(initial);
  const [showsFonts, setShowsFonts] = useState(true);
  const [showsPalette, setShowsPalette] = useState(false);
  // Merges into the draft of the current render. Two calls in one handler would both start from
  // that same draft and the second would undo the first, so fields that change together belong in
  // one call.
  const change = (part: Partial<StyledText>) => setDraft({ ...draft, ...part });
  const colors = draft.bg ? boxed(draft.color) : { color: draft.color };

  // Picking a colour folds the palette away, whereas picking a font leaves its row open for trying
  // others.
  function chooseColor(color: string) {
    change({ color });
    setShowsPalette(false);
  }

  // With `blurAndSubmit` the return key ends the typing although the input has many lines, so
  // longer texts wrap. A font's chip drops everything from the first hyphen: `Name-Bold` would
  // read `Name`.
  return (
    <Modal transparent animationType="slide" accessibilityLabel={strings.text} onRequestClose={onClose}>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        <View style={[styles.tools, { paddingTop: insets.top + 8 }]}>
          <MediaChip
            label="T"
            accessibilityLabel={strings.font}
            selected={showsFonts}
            onPress={() => setShowsFonts(!showsFonts)}
          />
          <IconButton
            variant="overMedia"
            icon={{ type: 'Ionicons', name: 'color-palette-outline' }}
            label={strings.color}
            selected={showsPalette}
            onPress={() => setShowsPalette(!showsPalette)}
          />
          <MediaChip
            label="A"
            accessibilityLabel={strings.background}
            selected={draft.bg}
            onPress={() => change({ bg: !draft.bg })}
          />
          <BrandButton
            small
            title={common.Done}
            onPress={() => onDone({ ...draft, text: draft.text.trim() })}
            style={styles.done}
          />
        </View>
        <View style={styles.page}>
          <TextInput
            autoFocus
            multiline
            submitBehavior="blurAndSubmit"
            accessibilityLabel={strings.typeSomething}
            placeholder={strings.typeSomething}
            placeholderTextColor="rgba(160,160,160,0.9)"
            maxLength={MAX_LENGTH}
            value={draft.text}
            onChangeText={(text) => change({ text })}
            style={[styles.input, { fontFamily: draft.font }, colors]}
          />
        </View>
        <View style={{ paddingBottom: insets.bottom + 8 }}>
          {showsPalette && <ColorDots value={draft.color} onChange={chooseColor} />}
          {showsFonts && (
            <ChipRow>
              {Object.values(decorativeFonts).map((font) => (
                <MediaChip
                  key={font}
                  label={font.replace(/-.*/, '')}
                  font={font}
                  selected={font === draft.font}
                  onPress={() => change({ font })}
                />
              ))}
            </ChipRow>
          )}
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

/**
 * The automatic start margin of `done` takes up the free room in the tool row and so pushes the
 * button to its far end.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.94)' },
  tools: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  done: { marginStart: 'auto' },
  page: { flex: 1, justifyContent: 'center', padding: 24 },
  input: { padding: 12, borderRadius: 12, fontSize: 30, textAlign: 'center' },
});
