import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

import { ScrollView } from '@/ui/primitives';

const WINDOW_SHARE = 0.62;

/** Holds a payment's details where its option row stood, inside a sheet of the host's. */
export function InlinePayment({ children }: { children: ReactNode }) {
  const { height } = useWindowDimensions();
  return (
    <ScrollView nestedScrollEnabled style={{ maxHeight: height * WINDOW_SHARE }}>
      {children}
    </ScrollView>
  );
}
