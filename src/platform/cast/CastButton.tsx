/*
 * Hands label, size and tint to the cast library's own button, which does the rest when it is
 * pressed.
 */
import { CastButton as NativeCastButton } from 'react-native-google-cast';

import type { CastButtonProps } from '@/platform/cast/Cast';

/** Opens the system's list of cast devices. */
export function CastButton({ label, size, tint, testID }: CastButtonProps) {
  return (
    <NativeCastButton
      accessibilityLabel={label}
      testID={testID}
      style={{ width: size, height: size, tintColor: tint }}
    />
  );
}
