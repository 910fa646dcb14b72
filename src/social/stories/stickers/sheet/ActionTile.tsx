/*
 * Draws one choice of the sticker sheet as an icon and a name, with a small lock between them when
 * the choice is locked.
 */
import { usePack } from '@/i18n/usePack';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconName;
  name: string;
  /**
   * Changes only the look and the accessibility hint. The tile can still be pressed, and `onPress`
   * runs as usual, so whoever handles it has to deal with the lock.
   */
  isLocked: boolean;
  onPress: () => void;
}

export function ActionTile({ icon, name, isLocked, onPress }: Props) {
  const strings = usePack(stickerStrings);
  return (
    <Touchable
      accessibilityHint={isLocked ? strings.seLockedTile : undefined}
      onPress={onPress}
      style={styles.tile}
    >
      <Icon name={icon} size={18} color={P.accent} />
      {isLocked && <Icon name="lock" size={11} color={P.redText} />}
      <Typography variant="strong" numberOfLines={1}>
        {name}
      </Typography>
    </Touchable>
  );
}

/**
 * Growing lets the tiles of a wrapped row share its spare width. The height is fixed, which is why
 * the name is kept to one line.
 */
const styles = StyleSheet.create({
  tile: {
    height: 44,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
});
