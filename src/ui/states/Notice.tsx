import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, toGlyph, type IconName, type IconSource } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { TONES, type Tone } from '@/ui/theme/tones';

const ICONS: Record<Tone, IconName> = {
  neutral: 'info',
  accent: 'zap',
  info: 'info',
  success: 'check-circle',
  warning: 'alert-triangle',
  danger: 'alert-circle',
};

const ROLES: Partial<Record<Tone, 'alert' | 'status'>> = { danger: 'alert', success: 'status' };

interface Props {
  message?: string;
  title?: string;
  tone?: Tone;
  icon?: IconSource;
  /** Tells how things stand, not what has just happened: a screen reader does not say it as it comes. */
  isStanding?: boolean;
  /** Drawn under the message, usually a `TextButton`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A hint, a warning or a form's error, inside the page. */
export function Notice({
  message,
  title,
  tone = 'info',
  icon = ICONS[tone],
  isStanding,
  children,
  style,
}: Props) {
  const { fill, ink } = TONES[tone];
  return (
    <View
      role={isStanding ? undefined : ROLES[tone]}
      style={[styles.notice, { backgroundColor: fill }, style]}
    >
      <Icon {...toGlyph(icon)} size={18} color={ink} />
      <View style={styles.texts}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {message ? <Text style={styles.message}>{message}</Text> : null}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 10, padding: 14, borderRadius: 14 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, lineHeight: 19 },
  message: { maxWidth: '100%', fontSize: 13, lineHeight: 19 },
});
