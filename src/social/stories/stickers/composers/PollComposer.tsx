/*
 * Edits a poll's question and its two to four options. Each change builds a new options array, and
 * blank rows stay on screen while the member types. Only the handover uses the trimmed list
 * without blanks, which also decides whether Done is enabled. The question may be left empty.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { LayerFields } from '@/social/stories/layers/StoryLayer';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { ComposerProps } from './ComposerProps';
import { Field } from './Field';
import { FormSheet } from './FormSheet';
import { useFormAtOpening } from './useFormAtOpening';

/**
 * Counts filled options for Done, but rows for the remove buttons, which show only while there are
 * more than two rows.
 */
const MIN_OPTIONS = 2;
const MAX_OPTIONS = 4;

export function PollComposer({ initial, onDone, ...sheet }: ComposerProps<LayerFields['poll']>) {
  const strings = usePack(stickerStrings);
  // An `initial` with an empty option list counts as having none, so the form still opens with two
  // rows.
  const [{ question, options }, change] = useFormAtOpening(sheet.visible, initial, () => ({
    question: initial?.question ?? '',
    options: initial?.options.length ? initial.options : [strings.seYes, strings.seNo],
  }));
  // ["Yes", " ", " Maybe "] gives ["Yes", "Maybe"]. The positions may differ from those of the
  // rows, so edits and removals must go by `options`.
  const filled = options.map((option) => option.trim()).filter(Boolean);

  // The add button goes away at four rows, but `initial` may bring more, so the handover cuts the
  // list as well. Rows can be keyed by index because each field takes its text from `options`:
  // when a row is removed, the texts below it move up with the array.
  return (
    <FormSheet
      {...sheet}
      title={strings.sePoll}
      note={strings.sePollNote}
      doneDisabled={filled.length < MIN_OPTIONS}
      onDone={() => onDone({ question: question.trim(), options: filled.slice(0, MAX_OPTIONS) })}
    >
      <Field
        placeholder={strings.sePollQuestion}
        maxLength={120}
        value={question}
        onChangeText={(text) => change({ question: text })}
      />
      {options.map((option, index) => (
        <Field
          key={index}
          placeholder={`${strings.seOption} ${index + 1}`}
          maxLength={40}
          value={option}
          onChangeText={(text) =>
            change({ options: options.map((other, at) => (at === index ? text : other)) })
          }
          trailing={
            options.length > MIN_OPTIONS && (
              <IconButton
                // So that a double tap does not also remove the next one, which moves up.
                key={options.length}
                icon="x"
                size={20}
                label={fill(strings.seRemoveOption, { position: index + 1 })}
                onPress={() => change({ options: options.filter((_other, at) => at !== index) })}
              />
            )
          }
        />
      ))}
      {options.length < MAX_OPTIONS && (
        <Touchable onPress={() => change({ options: [...options, ''] })} style={styles.add}>
          <Icon name="plus" size={16} color={P.accent} />
          <Typography variant="strong" color="accent">
            {strings.seAddOption}
          </Typography>
        </Touchable>
      )}
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  add: { minHeight: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
});
