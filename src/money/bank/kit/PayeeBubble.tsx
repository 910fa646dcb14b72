/*
 * Draws a payee's initials in a circle, hidden from screen readers, so the name itself has to
 * stand nearby as text.
 */
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';

/** "Kenji Tanaka" gives "KT". */
function initialsOf(name: string) {
  // A single word gives one letter and an empty name none. Array.from splits by code point, so a
  // character outside the basic plane is not cut in half.
  const words = name.trim().split(/\s+/);
  return [words[0], words.length > 1 ? words.at(-1) : '']
    .map((word = '') => Array.from(word)[0])
    .join('')
    .toUpperCase();
}

export const PayeeBubble = ({ name, size = 40 }: { name: string; size?: number }) => (
  <View aria-hidden style={[styles.bubble, { width: size, height: size, borderRadius: size / 2 }]}>
    <Text style={[styles.initials, { fontSize: Math.round(size * 0.36) }]}>{initialsOf(name)}</Text>
  </View>
);

const styles = StyleSheet.create({
  bubble: { alignItems: 'center', justifyContent: 'center', backgroundColor: B.soft },
  initials: { fontFamily: fonts.PoppinsSemiBold, color: B.ink },
});
