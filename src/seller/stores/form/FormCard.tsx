/*
 * Lays out one part of a form as a card, with a title row on top and the given children below. The
 * card hands its number and title on to the title row, which can also be used alone.
 */
import type { ReactNode } from 'react';

import { brand } from '@/seller/kit/brand';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';

interface TitleProps {
  number: number;
  title: string;
}

/**
 * The number is padded to two digits: 3 shows as 03, and 12 stays 12.
 */
export function FormTitle({ number, title }: TitleProps) {
  return (
    <View style={styles.head}>
      <View style={brand.eyebrowPill}>
        <Text style={brand.eyebrowText}>{String(number).padStart(2, '0')}</Text>
      </View>
      <Text role="heading" style={[sb.cardTitle, styles.title]}>
        {title}
      </Text>
    </View>
  );
}

/** A numbered part of a seller's form. */
export function FormCard({ children, ...title }: TitleProps & { children: ReactNode }) {
  return (
    <View style={[sb.card, styles.card]}>
      <FormTitle {...title} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
});
