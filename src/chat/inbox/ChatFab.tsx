/*
 * Draws the round floating button of a chat list, whose label, icon and action come from the
 * caller. Its colours follow the season and its height above the edge follows the tab bar.
 */
import { HALLOWEEN_ORANGE, useSeason } from '@/config/season/season';
import { IconButton } from '@/ui/buttons/IconButton';
import type { IconSource } from '@/ui/icons/Icon';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  label: string;
  icon?: IconSource;
  onPress: () => void;
}

/** Floats at the end of the screen, above the tab bar. */
export function ChatFab({ label, icon = 'edit-3', onPress }: Props) {
  const bottom = useBottomTabBarClearance() + 16;
  // Background and icon colour are chosen as a pair, so that the icon keeps its contrast on either
  // background.
  const [backgroundColor, color] =
    useSeason() === 'halloween' ? [HALLOWEEN_ORANGE, P.white] : [P.yellow, P.onYellow];
  return (
    <IconButton
      icon={icon}
      label={label}
      size={icon === 'plus' ? 32 : 24}
      color={color}
      onPress={onPress}
      style={[styles.fab, { bottom, backgroundColor }]}
    />
  );
}

const styles = StyleSheet.create({
  fab: { position: 'absolute', end: 18, width: 62, height: 62, boxShadow: '0 4px 12px rgba(0,0,0,0.3)' },
});
