import type { ComponentProps } from 'react';

import { KeyboardAwareScrollView } from '@/platform/keyboard';

const GAP_ABOVE_KEYBOARD = 24;

/** A scroll view that keeps the focused field above the keyboard; drawn edge to edge, Android no longer does. */
export function FormScrollView(props: ComponentProps<typeof KeyboardAwareScrollView>) {
  return (
    <KeyboardAwareScrollView
      bottomOffset={GAP_ABOVE_KEYBOARD}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...props}
    />
  );
}
