import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

import { ScrollView } from '@/ui/primitives';

const WINDOW_SHARE = 0.62;
// The cards' hard shadows stand out of their boxes, and a scroll view cuts them off.
const SHADOW_ROOM = 4;

/** Holds a payment's details where its option row stood, inside a sheet of the host's. */
export function InlinePayment({ children }: { children: ReactNode }) {
  const { height } = useWindowDimensions();
  return (
    <ScrollView
      contentContainerStyle={{ paddingEnd: SHADOW_ROOM }}
      nestedScrollEnabled
      style={{ maxHeight: height * WINDOW_SHARE }}
    >
      {children}
    </ScrollView>
  );
}
