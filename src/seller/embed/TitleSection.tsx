/*
 * Draws a section's heading in a row, with an optional round icon before it and a link at the far
 * end. Without an icon the tile is left out too, so no empty circle remains.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  icon?: ReactNode;
  title: string;
  /**
   * Optional even while the link is shown; a press then does nothing.
   */
  onPressViewAll?: () => void;
  /**
   * The link is there unless this is set, so a section with nothing more to open has to ask for
   * its removal.
   */
  hideViewAll?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
}

/** A small title, with a link to all of its section. */
export function TitleSection({ icon, title, onPressViewAll, hideViewAll, containerStyles }: Props) {
  const { viewAll } = useStrings();
  return (
    <View style={[styles.row, containerStyles]}>
      {icon && <View style={styles.tile}>{icon}</View>}
      <Typography role="heading" variant="heading" numberOfLines={2} style={styles.title}>
        {title}
      </Typography>
      {!hideViewAll && <TextButton title={viewAll} onPress={() => onPressViewAll?.()} style={styles.link} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: P.surfaceAlt,
  },
  title: { maxWidth: '60%' },
  link: { marginStart: 'auto' },
});
