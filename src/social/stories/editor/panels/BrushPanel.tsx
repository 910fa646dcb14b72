/*
 * Shows the controls for drawing: a row of tools, and below it either the colours and the size or,
 * for the eraser, a hint. The panel holds no state. A choice goes to the parent as a complete new
 * brush, which comes back through `brush`.
 */
import { usePack } from '@/i18n/usePack';
import { LabelledSlider } from '@/media/editor/LabelledSlider';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { DRAW_COLORS, type DrawTool } from '@/social/stories/editor/strokes';
import { ColorRow } from '@/social/stories/stickers/text/textTools';
import { ToolButton } from '@/ui/buttons/ToolButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

export interface Brush {
  tool: DrawTool;
  color: string;
  /** As a fraction of the canvas width. */
  size: number;
}

/**
 * On a canvas 360 wide, this size gives a line of about 5 pixels.
 */
export const FIRST_BRUSH: Brush = { tool: 'pen', color: DRAW_COLORS[0], size: 0.014 };

/**
 * The labels are keys of the string pack, and `as const` keeps them literal so that the lookup in
 * the panel is typed.
 */
const TOOLS = [
  { tool: 'pen', icon: 'edit-2', label: 'drawPen' },
  { tool: 'marker', icon: 'edit-3', label: 'drawMarker' },
  { tool: 'neon', icon: 'zap', label: 'drawNeon' },
  { tool: 'eraser', icon: 'delete', label: 'drawEraser' },
] as const;

/**
 * A change replaces one field and copies the others, so colour and size survive a turn with the
 * eraser. The slider's fractions are shown in thousandths, from 4 to 40: 0.014 reads as 14. The
 * size is handed over through `onComplete`, not while the slider moves.
 */
export function BrushPanel({ brush, onChange }: { brush: Brush; onChange: (brush: Brush) => void }) {
  const strings = usePack(storyEditorStrings);
  return (
    <View style={styles.panel}>
      <View style={styles.tools}>
        {TOOLS.map(({ tool, icon, label }) => (
          <ToolButton
            key={tool}
            icon={icon}
            label={strings[label]}
            selected={tool === brush.tool}
            onPress={() => onChange({ ...brush, tool })}
          />
        ))}
      </View>
      {brush.tool === 'eraser' ? (
        <Text style={styles.hint}>{strings.drawEraserHint}</Text>
      ) : (
        <View>
          <ColorRow
            colors={DRAW_COLORS}
            value={brush.color}
            onChange={(color) => onChange({ ...brush, color })}
          />
          <LabelledSlider
            label={strings.drawSize}
            caption={strings.drawSize}
            min={0.004}
            max={0.04}
            step={0.001}
            value={brush.size}
            valueText={String(Math.round(brush.size * 1000))}
            onComplete={(size) => onChange({ ...brush, size })}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // One height for every tool, so that the canvas stays put.
  panel: { height: 184, paddingTop: 10 },
  tools: { flexDirection: 'row', justifyContent: 'space-evenly' },
  hint: { marginTop: 40, fontSize: 13, textAlign: 'center', color: P.white },
});
