/*
 * Fills its parent with a pill that carries a left-to-right gradient at half opacity over a nearly
 * opaque base.
 */
import { LinearGradient } from '@/platform/LinearGradient';
import { StyleSheet, View } from '@/ui/primitives';
import { ZWIP_GRADIENT } from '@/ui/text/GradientText';
import { isDarkTheme } from '@/ui/theme/P';

export function ZwipTabBarBackground() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.pill]}>
      <LinearGradient
        colors={ZWIP_GRADIENT}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={styles.gradient}
      />
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the gradient to the round ends, which it would otherwise cover with
 * square corners.
 */
const styles = StyleSheet.create({
  pill: {
    borderRadius: 999,
    overflow: 'hidden',
    backgroundColor: isDarkTheme() ? 'rgba(26,25,24,0.92)' : 'rgba(255,255,255,0.86)',
  },
  gradient: { flex: 1, opacity: 0.5 },
});
