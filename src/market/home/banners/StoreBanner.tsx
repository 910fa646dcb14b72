/*
 * Draws a pressable banner from the texts, badge and fill given by the caller, who also decides
 * what a press does. `layout` picks the outer style by its own name, so a new layout needs a style
 * of that name in the sheet. "row" and "tight" both set the parts side by side and differ only in
 * margins and padding.
 */
import type { ReactNode } from 'react';

import { forwardArrow } from '@/i18n/rtlFlip';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  badge: ReactNode;
  eyebrow: string;
  title: string;
  subtitle: string;
  fill: string;
  /**
   * Yellow when absent; a fill on which that reads badly needs its own colour.
   */
  eyebrowColor?: string;
  /** "stacked" fills its share of a row, without the eyebrow and the arrow. */
  layout?: 'row' | 'tight' | 'stacked';
  onPress: () => void;
}

/** The look of a banner that leads to one of the app's own offers. */
export function StoreBanner({
  badge,
  eyebrow,
  title,
  subtitle,
  fill,
  eyebrowColor = P.yellow,
  layout = 'row',
  onPress,
}: Props) {
  // When false it also takes `flex: 1` off the texts, which otherwise fill the width between badge
  // and arrow.
  const isRow = layout !== 'stacked';
  return (
    <Touchable
      pressedOpacity={0.85}
      onPress={() => onPress()}
      style={[styles.banner, styles[layout], { backgroundColor: fill }]}
    >
      <View style={[styles.badge, { backgroundColor: P.yellow }]}>{badge}</View>
      <View style={isRow && styles.texts}>
        {isRow && (
          <Typography variant="eyebrow" style={{ color: eyebrowColor }}>
            {eyebrow}
          </Typography>
        )}
        <Typography variant="title" color="white" numberOfLines={1}>
          {title}
        </Typography>
        <Typography variant="caption" color="white" numberOfLines={2}>
          {subtitle}
        </Typography>
      </View>
      {isRow && (
        <Typography aria-hidden variant="title" style={{ color: P.yellow }}>
          {forwardArrow()}
        </Typography>
      )}
    </Touchable>
  );
}

/**
 * `row` brings its own side margins, while `tight` and `stacked` leave the sides to their
 * container.
 */
const styles = StyleSheet.create({
  banner: { gap: 12, padding: 14, borderWidth: 1, borderColor: P.line, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 16 },
  tight: { flexDirection: 'row', alignItems: 'center', marginBottom: 10, paddingVertical: 12 },
  stacked: { flex: 1 },
  badge: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
