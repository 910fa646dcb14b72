/*
 * Puts a question above its children on the shared card; an empty question leaves no line and no
 * gap.
 */
import type { ReactNode } from 'react';

import { Text, View } from '@/ui/primitives';

import { look } from './look';

export function StickerCard({ question, children }: { question: string; children: ReactNode }) {
  return (
    <View style={look.card}>
      {question !== '' && <Text style={look.question}>{question}</Text>}
      {children}
    </View>
  );
}
