/*
 * Offers undo, brush width and brush colour for drawing. It keeps no state: each change sends the
 * caller a copy of the brush with one field replaced.
 */
import { usePack } from '@/i18n/usePack';
import { editorStrings } from '@/media/editor/editorStrings';
import { LabelledSlider } from '@/media/editor/LabelledSlider';
import { ColorDots } from '@/media/editor/overlays/ColorDots';
import type { Brush } from '@/media/editor/overlays/DrawLayer';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ChipRow } from '@/ui/list/ChipRow';

interface Props {
  brush: Brush;
  onChange: (brush: Brush) => void;
  onUndo: () => void;
}

export function DrawPanel({ brush, onChange, onUndo }: Props) {
  const strings = usePack(editorStrings);
  // The widths are small fractions, so the text shows them times 1000: 0.005 reads "5" and 0.06
  // reads "60". The finer step replaces the 0.01 of `LabelledSlider`.
  return (
    <>
      <ChipRow>
        <MediaChip icon="corner-up-left" label={strings.undo} onPress={onUndo} />
      </ChipRow>
      <LabelledSlider
        label={strings.brushSize}
        caption={strings.brushSize}
        min={0.005}
        max={0.06}
        step={0.001}
        value={brush.width}
        valueText={String(Math.round(brush.width * 1000))}
        onChange={(width) => onChange({ ...brush, width })}
      />
      <ColorDots value={brush.color} onChange={(color) => onChange({ ...brush, color })} />
    </>
  );
}
