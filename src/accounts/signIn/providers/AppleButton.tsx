/*
 * Draws the black button for signing in with Apple, a logo beside the label. The caller's label is
 * also the accessibility name, so screen readers announce the same words that the button shows.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export function AppleButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Touchable accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <Icon type="Ionicons" name="logo-apple" size={20} color={P.white} />
      <Typography variant="heading" color="white">
        {label}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 50,
    borderRadius: 14,
    backgroundColor: P.black,
  },
});
