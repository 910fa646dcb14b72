/*
 * Draws a pressable row with a disc or a picture at the start and a title with an optional second
 * line. The caller passes the text colours, so that the row suits the bubble around it. Without
 * `onPress` it is disabled but looks the same.
 */
import type { ReactNode } from 'react';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

interface Props {
  /**
   * Needed even where `leading` replaces it.
   */
  icon: IconName;
  /** Drawn in place of the icon. */
  leading?: ReactNode;
  title: string;
  subtitle?: string | null;
  /**
   * Colours the title and the icon.
   */
  fg: string;
  /**
   * The colour of the second line, not its text, which is `subtitle`.
   */
  sub: string;
  onPress?: () => void;
}

/** A round icon and two lines, inside a bubble: a document, a call, a place. */
export function CardRow({ icon, leading, title, subtitle, fg, sub, onPress }: Props) {
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={styles.row}>
      {leading ?? (
        <View style={styles.disc}>
          <Icon name={icon} size={17} color={fg} />
        </View>
      )}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, { color: fg }]}>
          {title}
        </Text>
        {subtitle ? (
          <Text numberOfLines={2} style={[styles.subtitle, { color: sub }]}>
            {subtitle}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
}

/**
 * The row may shrink to 170 and grow to 240; longer texts wrap to two lines and are then cut.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minWidth: 170, maxWidth: 240, minHeight: 44 },
  disc: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(150,165,195,0.28)',
  },
  texts: { flexShrink: 1 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14 },
  subtitle: { fontSize: 12 },
});
