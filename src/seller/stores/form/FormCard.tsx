import type { ReactNode } from 'react';

import { brand } from '@/seller/kit/brand';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';

/** A numbered part of a seller's form. */
export function FormCard({
  number,
  title,
  children,
}: {
  number: number;
  title: string;
  children: ReactNode;
}) {
  return (
    <View style={[sb.card, styles.card]}>
      <View style={styles.head}>
        <View style={brand.eyebrowPill}>
          <Text style={brand.eyebrowText}>{String(number).padStart(2, '0')}</Text>
        </View>
        <Text role="heading" style={[sb.cardTitle, styles.title]}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
});
