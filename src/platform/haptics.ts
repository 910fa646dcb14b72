import { AndroidHaptics, performAndroidHapticsAsync } from 'expo-haptics';

/** The system's own kinds, which follow the phone's haptic setting. Its `impactAsync` and the like vibrate regardless. */
const KINDS = {
  light: AndroidHaptics.Context_Click,
  medium: AndroidHaptics.Virtual_Key,
  heavy: AndroidHaptics.Long_Press,
  selection: AndroidHaptics.Clock_Tick,
  success: AndroidHaptics.Confirm,
  warning: AndroidHaptics.Reject,
  error: AndroidHaptics.Reject,
};

export type HapticStyle = keyof typeof KINDS;

export function haptic(style: HapticStyle = 'light'): void {
  performAndroidHapticsAsync(KINDS[style])
    // Android 10 and older know no "confirm" or "reject".
    .catch(() => performAndroidHapticsAsync(KINDS.medium))
    .catch(() => {
      // A phone without a motor loses nothing but the buzz.
    });
}
