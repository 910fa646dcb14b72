/*
 * Draws one pressable row of a history: an icon tile, the texts, and whatever the caller puts at
 * the end. `isOpen` alone decides the look, changing the border, the tile, the icon's colour and
 * the status's colour together.
 */
import type { ReactNode } from 'react';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconName;
  /** Still under way, so it stands out. */
  isOpen: boolean;
  title: string;
  status: string;
  /**
   * When empty, its line is left out.
   */
  time: string;
  /** The price, and whatever belongs to it. */
  end: ReactNode;
  onPress: () => void;
}

/** A past or present order, ride or booking in a list. */
export function HistoryCard({ icon, isOpen, title, status, time, end, onPress }: Props) {
  // `styles.open` comes after `styles.card` because later styles win: the border goes from 1 to 2
  // and changes colour, and the rest of the card stays.
  return (
    <Touchable onPress={onPress} style={[styles.card, isOpen && styles.open]}>
      <View style={[styles.tile, isOpen && styles.openTile]}>
        <Icon name={icon} size={18} color={isOpen ? P.onYellow : P.ink} />
      </View>
      <View style={styles.texts}>
        <Typography variant="strong" numberOfLines={2}>
          {title}
        </Typography>
        <Typography color={isOpen ? 'redText' : 'ink'}>{status}</Typography>
        {time ? <Typography variant="caption">{time}</Typography> : null}
      </View>
      <View style={styles.end}>{end}</View>
    </Touchable>
  );
}

/**
 * `texts` takes the width that the tile and `end` leave over, so a long title wraps and does not
 * push the price out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  open: { borderWidth: 2, borderColor: P.edge },
  tile: {
    width: 40,
    height: 40,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  openTile: { backgroundColor: P.yellow },
  texts: { flex: 1 },
  end: { alignItems: 'flex-end', gap: 4 },
});
