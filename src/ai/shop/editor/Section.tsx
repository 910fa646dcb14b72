import type { ReactNode } from 'react';

import { ui } from '@/ai/kit/ui';
import { Text, View } from '@/ui/primitives';

/** The frame of each of the editor's blocks. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={ui.card}>
      <Text role="heading" style={ui.h2}>
        {title}
      </Text>
      {children}
    </View>
  );
}
