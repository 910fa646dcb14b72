/*
 * Edits the text of a story along with its font, colour, box style and alignment. The form lives
 * here: `TextComposerFrame` draws it and sends back partial changes, and the two tools each step
 * one field to its next value. On "Done" the trimmed text is joined with the rest of the form and
 * given to `onSubmit`.
 */
import { usePack } from '@/i18n/usePack';
import { boxStyleOf } from '@/social/stories/layers/layerRules';
import { BOX_STYLES, TEXT_ALIGNS, type LayerFields } from '@/social/stories/layers/StoryLayer';
import { nextInCycle } from '@/social/stories/layers/styleCycle';
import { STORY_FONTS, TEXT_COLORS } from '@/social/stories/layers/textTables';
import { useFormAtOpening } from '@/social/stories/stickers/composers/useFormAtOpening';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';

import { TextComposerFrame } from './TextComposerFrame';
import { TextTool } from './textTools';

/**
 * Keys into `stickerStrings`, so the tool can name the style now in use. A new box style needs an
 * entry here, or its button has no caption.
 */
const BOX_CAPTIONS = {
  plain: 'seBoxPlain',
  solid: 'seBoxSolid',
  soft: 'seBoxSoft',
  outline: 'seBoxOutline',
} as const;

export interface TextComposerProps {
  visible: boolean;
  initial?: LayerFields['text'];
  onCancel: () => void;
  onSubmit: (result: LayerFields['text']) => void;
}

export function StoryTextComposer({ visible, initial, onCancel, onSubmit }: TextComposerProps) {
  const strings = usePack(stickerStrings);
  const [form, change] = useFormAtOpening(visible, initial, () => ({
    text: initial?.text ?? '',
    font: initial?.font ?? STORY_FONTS[0].family,
    color: initial?.color ?? TEXT_COLORS[0],
    boxStyle: boxStyleOf(initial),
    align: initial?.align ?? 'center',
  }));

  // `text` follows the spread so that the trimmed one replaces the form's. `background` is derived
  // from the box style: 'solid' gives true, while 'soft' and 'outline' give false.
  return (
    <TextComposerFrame
      visible={visible}
      form={form}
      fonts={STORY_FONTS}
      onChange={change}
      onCancel={onCancel}
      onDone={(text) => onSubmit({ ...form, text, background: form.boxStyle === 'solid' })}
      tools={
        <>
          <TextTool
            aria-label={strings.seTextStyle}
            caption={strings[BOX_CAPTIONS[form.boxStyle]]}
            onPress={() => change({ boxStyle: nextInCycle(BOX_STYLES, form.boxStyle) })}
          />
          <TextTool
            aria-label={strings.seAlign}
            icon={`align-${form.align}`}
            onPress={() => change({ align: nextInCycle(TEXT_ALIGNS, form.align) })}
          />
        </>
      }
    />
  );
}
