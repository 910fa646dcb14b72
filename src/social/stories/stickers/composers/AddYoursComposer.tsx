/*
 * Lets the member write or change the prompt of an add-yours sticker. The field shows the text
 * exactly as typed, while its trimmed form decides whether the form can be finished and is what
 * `onDone` receives.
 */
import { usePack } from '@/i18n/usePack';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';

import type { ComposerProps } from './ComposerProps';
import { Field } from './Field';
import { FormSheet } from './FormSheet';
import { useFormAtOpening } from './useFormAtOpening';

export function AddYoursComposer({ initial, onDone, ...sheet }: ComposerProps<string>) {
  const strings = usePack(stickerStrings);
  // A new sticker has no `initial` and starts with an empty field.
  const [{ typed }, change] = useFormAtOpening(sheet.visible, initial, () => ({ typed: initial ?? '' }));
  const prompt = typed.trim();
  return (
    <FormSheet
      {...sheet}
      title={strings.seAddYours}
      note={strings.seAddYoursNote}
      doneDisabled={!prompt}
      onDone={() => onDone(prompt)}
    >
      <Field
        placeholder={strings.seAddYoursPh}
        autoFocus
        maxLength={100}
        value={typed}
        onChangeText={(text) => change({ typed: text })}
      />
    </FormSheet>
  );
}
