/*
 * Offers the widths and colours of a pen in two rows and marks the current choice in each. It
 * holds no state: a press hands the parent a copy of the pen with one property changed, and the
 * mark moves when that pen comes back.
 */
import { roomStrings } from '@/chat/room/roomStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { colorName } from '@/ui/theme/colorName';
import { P } from '@/ui/theme/P';

import { COLORS, type Pen, WIDTHS } from './Stroke';

/**
 * The marks compare by value, so a pen whose colour or width is not in `COLORS` or `WIDTHS` shows
 * no choice in that row.
 */
export function PenPicker({ pen, onChange }: { pen: Pen; onChange: (pen: Pen) => void }) {
  const strings = usePack(roomStrings);
  // Each dot is 4 points larger than its width, so 4, 8 and 16 show as 8, 12 and 20. The radius is
  // the width itself, which is just enough for a circle at 4; a thinner pen would get a squarish
  // dot. The hit slops bring both kinds of button to 44 points: 40 + 2 × 2 and 30 + 2 × 7.
  return (
    <View style={styles.band}>
      <View style={styles.row}>
        {WIDTHS.map((width) => (
          <Touchable
            key={width}
            aria-label={fill(strings.drawSize, { width })}
            selected={width === pen.width}
            hitSlop={2}
            onPress={() => onChange({ ...pen, width })}
            style={[styles.size, width === pen.width && styles.chosenSize]}
          >
            <View
              style={{ width: width + 4, height: width + 4, borderRadius: width, backgroundColor: pen.color }}
            />
          </Touchable>
        ))}
      </View>
      <View style={styles.row}>
        {COLORS.map((color) => (
          <Touchable
            key={color}
            aria-label={colorName(color)}
            selected={color === pen.color}
            hitSlop={7}
            onPress={() => onChange({ ...pen, color })}
            style={[styles.swatch, { backgroundColor: color }, color === pen.color && styles.chosenSwatch]}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The chosen swatch grows by a transform, which leaves the layout alone, so its neighbours stay
 * where they are.
 */
const styles = StyleSheet.create({
  band: { height: 120, justifyContent: 'space-evenly', backgroundColor: 'rgba(0,0,0,0.55)' },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 13 },
  size: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.3)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosenSize: { borderColor: P.white },
  swatch: { width: 30, height: 30, borderRadius: 15, borderWidth: 1.5, borderColor: P.white },
  chosenSwatch: { borderWidth: 3, transform: [{ scale: 1.15 }] },
});
