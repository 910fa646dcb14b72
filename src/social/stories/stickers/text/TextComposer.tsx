/*
 * Holds the form for a text with a font, a colour and an on-or-off background, and leaves the
 * window to `TextComposerFrame`. Changes come back as partial fields, and `onSubmit` gets the
 * whole form once "Done" is pressed with some text.
 */
import { usePack } from '@/i18n/usePack';
import { TEXT_COLORS, TEXT_FONTS } from '@/social/stories/layers/textTables';
import { useFormAtOpening } from '@/social/stories/stickers/composers/useFormAtOpening';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';

import type { TextComposerProps } from './StoryTextComposer';
import { TextComposerFrame } from './TextComposerFrame';
import { TextTool } from './textTools';

/** The plainer composer: a font, a colour, and a solid background or none. */
export function TextComposer({ visible, initial, onCancel, onSubmit }: TextComposerProps) {
  const strings = usePack(stickerStrings);
  // Each field falls back by itself, so an `initial` with just a text still gets the first font
  // and colour. A stored `background` of false stays false.
  const [form, change] = useFormAtOpening(visible, initial, () => ({
    text: initial?.text ?? '',
    font: initial?.font ?? TEXT_FONTS[0].family,
    color: initial?.color ?? TEXT_COLORS[0],
    background: initial?.background ?? false,
  }));

  // The trimmed text overrides the form's, which may still have spaces around it.
  return (
    <TextComposerFrame
      visible={visible}
      form={form}
      fonts={TEXT_FONTS}
      onChange={change}
      onCancel={onCancel}
      onDone={(text) => onSubmit({ ...form, text })}
      tools={
        <TextTool
          caption={strings.seBoxSolid}
          selected={form.background}
          onPress={() => change({ background: !form.background })}
        />
      }
    />
  );
}
