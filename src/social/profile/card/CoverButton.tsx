/*
 * Wraps the shared icon button in a filled, rounded and shadowed surface, so the icon's contrast
 * does not depend on what lies behind it.
 */
import { IconButton } from '@/ui/buttons/IconButton';
import type { IconSource } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

interface Props {
  icon: IconSource;
  label: string;
  onPress: () => void;
}

/** A button that stays legible over any cover picture. */
export function CoverButton({ onPress, ...props }: Props) {
  // The press event is dropped here, so `onPress` is called without arguments.
  return <IconButton {...props} onPress={() => onPress()} style={styles.button} />;
}

const styles = StyleSheet.create({
  button: { borderRadius: 12, backgroundColor: P.surface, ...generateShadow(P.black, 0, 2, 0.2, 6, 3) },
});
