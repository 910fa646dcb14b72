/*
 * Draws a centred column for a dark background: a large icon, up to two texts, one button, and
 * below it whatever the caller nests inside. It keeps no state, so the caller brings finished
 * texts and decides what the button does.
 */
import type { ReactNode } from 'react';

import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconName;
  /**
   * An empty string counts as missing here: its Text is left out, and with it one gap of the
   * column.
   */
  title?: string;
  message?: string;
  action: string;
  onAction: () => void;
  children?: ReactNode;
}

/** Says why a dark screen has nothing to show, and what to do about it. */
export function DarkNotice({ icon, title, message, action, onAction, children }: Props) {
  return (
    <View style={styles.notice}>
      <Icon name={icon} size={48} color={P.white} />
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {message ? <Text style={styles.message}>{message}</Text> : null}
      <BrandButton title={action} onPress={onAction} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 20, textAlign: 'center', color: P.white },
  message: { fontSize: 14, textAlign: 'center', color: P.white },
});
