/*
 * Asks for a hashtag and hands it over without the "#" sign. The field keeps the text just as
 * typed, while the tag is worked out from it on each render.
 */
import { usePack } from '@/i18n/usePack';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';

import type { ComposerProps } from './ComposerProps';
import { Field } from './Field';
import { FormSheet } from './FormSheet';
import { toTag } from './toTag';
import { useFormAtOpening } from './useFormAtOpening';

export function HashtagComposer({ initial, onDone, ...sheet }: ComposerProps<string>) {
  const strings = usePack(stickerStrings);
  const [{ typed }, change] = useFormAtOpening(sheet.visible, initial, () => ({ typed: initial ?? '' }));
  // "Good vibes!" gives "Goodvibes". Text without a letter, digit or underscore gives an empty
  // tag, which keeps Done disabled.
  const tag = toTag(typed);
  return (
    <FormSheet
      {...sheet}
      title={strings.seHashtag}
      note={strings.seHashtagNote}
      doneDisabled={!tag}
      onDone={() => onDone(tag)}
    >
      <Field
        prefix="#"
        placeholder={strings.seHashtagPh}
        autoCapitalize="none"
        autoFocus
        maxLength={60}
        value={typed}
        onChangeText={(text) => change({ typed: text })}
      />
    </FormSheet>
  );
}
