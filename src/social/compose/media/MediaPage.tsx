/*
 * Gives photo and video pages a common frame, with the position count and the remove button on top
 * of whatever they show. The pill and the button are exported separately, so that a page can add
 * its own actions. They are placed absolutely and need a parent that sets the bounds, as the frame
 * does.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export interface MediaPageProps {
  /**
   * Ready to draw, such as "2/5"; the frame does no counting.
   */
  countText: string;
  size: { width: number; height: number };
  onDelete: () => void;
}

/** The frame of one photo or video in the composer. */
export function MediaPage({ countText, size, onDelete, children }: MediaPageProps & { children: ReactNode }) {
  const strings = useStrings();
  // The children come first so that the count and the remove button are painted over them and stay
  // within reach above a full-size player. `size` is the outer box, and anything beyond it is
  // clipped at the rounded corners.
  return (
    <View style={[styles.page, size]}>
      {children}
      <CountPill text={countText} side="start" />
      <IconButton
        variant="overMedia"
        icon="x"
        label={strings.remove}
        onPress={onDelete}
        style={styles.remove}
      />
    </View>
  );
}

/**
 * `side` is used directly as a style name, so its values must match the `start` and `end` entries
 * below. Both are logical sides and swap in a right-to-left layout.
 */
export function CountPill({ text, side }: { text: string; side: 'start' | 'end' }) {
  return <Text style={[styles.count, styles[side]]}>{text}</Text>;
}

interface PageButtonProps {
  label: string;
  side: 'start' | 'end';
  /** The item has been through what the button opens. */
  ticked?: boolean;
  onPress: () => void;
}

/**
 * Sits 12 above the parent's bottom edge, at the same height on either side, so two buttons on one
 * page need opposite sides or they would overlap.
 */
export function PageButton({ label, side, ticked, onPress }: PageButtonProps) {
  return (
    <Touchable onPress={onPress} hitSlop={6} style={[styles.button, styles[side]]}>
      <Text style={styles.label}>{ticked ? `✓ ${label}` : label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { borderRadius: 10, overflow: 'hidden', backgroundColor: P.black },
  start: { start: 12 },
  end: { end: 12 },
  count: {
    position: 'absolute',
    top: 12,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 12,
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  remove: { position: 'absolute', top: 6, end: 6 },
  button: {
    position: 'absolute',
    bottom: 12,
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderRadius: 16,
    backgroundColor: P.yellow,
  },
  label: { fontFamily: fonts.PoppinsBold, fontSize: 12, textTransform: 'uppercase', color: P.onYellow },
});
