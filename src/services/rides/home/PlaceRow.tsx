/*
 * Draws a tappable row with a caption over a value, between an icon and a chevron. It holds no
 * state: the caller gives the text to show and decides what a tap opens.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import type { IconName } from '@/ui/icons/Icon';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconName;
  label: string;
  /**
   * Ready to show, also when nothing is chosen: the caller then passes a prompt. A long address is
   * cut after one line, so the row does not grow with it.
   */
  value: string;
  onPress: () => void;
}

/** One choice of the ride form: a place, or the time. */
export const PlaceRow = ({ icon, label, value, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.row}>
    <Icon name={icon} color={P.redText} />
    <View style={styles.texts}>
      <Typography variant="caption">{label}</Typography>
      <Typography variant="strong" numberOfLines={1}>
        {value}
      </Typography>
    </View>
    <Icon name="chevron-right" size={18} color={P.mute} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  texts: { flex: 1 },
});
