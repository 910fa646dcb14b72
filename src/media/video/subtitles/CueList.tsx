/*
 * Lists an editor's cues as rows of a start time and a text field, between a header from the
 * caller and the buttons for regenerating and removing. It keeps no state of its own: typing goes
 * to `editor.editCue`, and the new text comes back through `editor.cues`. Times are shown but
 * cannot be changed here.
 */
import type { ReactElement } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { fmtTime } from '@/media/video/fmtTime';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { subtitleStrings } from './subtitleStrings';
import type { SubtitleEditor } from './useSubtitleEditor';

/**
 * Caps each field on its own, not the text of the cues together.
 */
const MAX_CUE_LENGTH = 200;

/**
 * Rows are keyed by their start second, because the text changes with typing and would give the
 * row a new identity each time. This needs starts that differ, as they do when cues have a length
 * and do not overlap. Buttons in the list react to the first tap even while the keyboard is up.
 */
export function CueList({ editor, header }: { editor: SubtitleEditor; header: ReactElement }) {
  const strings = usePack(subtitleStrings);
  // Room that the system claims at the lower edge; the footer adds it below its buttons.
  const { bottom } = useSafeAreaInsets();

  return (
    <FlashList
      data={editor.cues}
      keyExtractor={({ s }) => String(s)}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={header}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <Typography variant="mono" color="accent" style={styles.time}>
            {fmtTime(item.s)}
          </Typography>
          <TextInput
            multiline
            value={item.t}
            maxLength={MAX_CUE_LENGTH}
            placeholder={strings.subEmptyLine}
            placeholderTextColor={P.placeholder}
            accessibilityLabel={fill(strings.subLine, { time: fmtTime(item.s) })}
            onChangeText={(text) => editor.editCue(item, text)}
            style={styles.text}
          />
        </View>
      )}
      ListFooterComponent={
        <View style={[styles.actions, { marginBottom: bottom }]}>
          <BrandButton
            variant="ghost"
            title={strings.subRegen}
            loading={editor.generate.busy}
            onPress={() => void editor.askToRegenerate()}
          />
          <BrandButton
            variant="danger"
            title={strings.subRemove}
            loading={editor.remove.busy}
            onPress={() => void editor.askToRemove()}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  time: { minWidth: 40, paddingTop: 13 },
  text: {
    flex: 1,
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 12,
    fontSize: 15,
    color: P.ink,
    backgroundColor: P.surface,
  },
  actions: { gap: 12, padding: 16 },
});
