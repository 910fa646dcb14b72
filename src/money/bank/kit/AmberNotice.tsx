/*
 * Draws an amber box with an optional icon and title, one text per line, and any further children
 * beneath. It holds no state, and parts that are not given leave no gap.
 */
import type { ReactNode } from 'react';

import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';

interface Props {
  title?: string;
  /**
   * Each line is also its React key, so the lines must differ from one another.
   */
  lines: readonly string[];
  icon?: IconName;
  children?: ReactNode;
}

export const AmberNotice = ({ title, lines, icon, children }: Props) => (
  <View style={styles.notice}>
    {icon && <Icon name={icon} size={18} color={B.amberInk} />}
    <View style={styles.texts}>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
      {children}
    </View>
  </View>
);

/**
 * The texts take the width that the icon leaves, so long lines wrap beside it.
 */
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    gap: 10,
    marginTop: 16,
    padding: 14,
    borderRadius: 14,
    backgroundColor: B.amberBg,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, lineHeight: 20, color: B.amberInk },
  line: { fontFamily: fonts.PoppinsRegular, fontSize: 13, lineHeight: 19, color: B.amberInk },
});
