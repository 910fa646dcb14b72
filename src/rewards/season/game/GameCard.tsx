/*
 * Frames a block of the game page as a rounded card in the palette's card colour, with its title
 * as a heading above whatever children it is given.
 */
import type { ReactNode } from 'react';

import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';

interface Props {
  title: string;
  pal: SeasonPalette;
  children: ReactNode;
}

export const GameCard = ({ title, pal, children }: Props) => (
  <View style={[styles.card, { backgroundColor: pal.card }]}>
    <AntonText role="heading" size={18} style={{ color: pal.cardText }}>
      {title}
    </AntonText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 6, marginHorizontal: 16, padding: 16, borderRadius: 18 },
});
