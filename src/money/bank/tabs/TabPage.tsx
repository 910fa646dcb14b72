import type { ReactNode } from 'react';

import { useBarClearance } from '@/money/bank/bar/useBarClearance';
import { FormScrollView } from '@/ui/screen/FormScrollView';

/** A tab without a long list. Its end is clear of the floating bar. */
export const TabPage = ({ children }: { children: ReactNode }) => (
  <FormScrollView contentContainerStyle={{ padding: 16, paddingBottom: useBarClearance() }}>
    {children}
  </FormScrollView>
);
