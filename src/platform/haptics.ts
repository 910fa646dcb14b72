import * as Haptics from 'expo-haptics';

const EFFECTS = {
  light: () => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light),
  medium: () => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium),
  heavy: () => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Heavy),
  selection: () => Haptics.selectionAsync(),
  success: () => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success),
  warning: () => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Warning),
  error: () => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Error),
};

export type HapticStyle = keyof typeof EFFECTS;

export function haptic(style: HapticStyle = 'light'): void {
  EFFECTS[style]().catch(() => {
    // A phone without a motor loses nothing but the buzz.
  });
}
