/*
 * Draws one place as a row: an icon tile, a small title over the text, and sometimes a button that
 * opens directions. The `on` flag drives the lit tile and the full opacity together, and the
 * button needs it as well as both coordinates.
 */
import { openDirections } from '@/maps/places/openMaps';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconName;
  title: string;
  /**
   * Missing and empty text both show as a dash, since the fallback is `||` and not `??`.
   */
  text?: string;
  /** Where the driver is heading now. */
  on: boolean;
  /** With the label of its button, opens the way there. */
  navigation?: { label: string; lat?: number; lng?: number };
}

/** One end of a delivery or a ride. */
export function Stop({ icon, title, text, on, navigation }: Props) {
  // Without `navigation` the empty object leaves both coordinates undefined, so no button is
  // drawn. They are compared with undefined because 0 is a valid latitude or longitude.
  const { lat, lng, label = '' } = navigation ?? {};
  return (
    <View style={[styles.stop, !on && styles.dimmed]}>
      <View style={[styles.tile, on && styles.lit]}>
        <Icon name={icon} size={16} color={on ? P.onYellow : P.ink} />
      </View>
      <View style={styles.texts}>
        <Typography variant="eyebrow">{title}</Typography>
        <Typography>{text || '—'}</Typography>
      </View>
      {on && lat !== undefined && lng !== undefined && (
        <IconButton
          icon="navigation"
          label={label}
          variant="primary"
          size={18}
          onPress={() => void openDirections({ lat, lng })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stop: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
  dimmed: { opacity: 0.6 },
  tile: {
    width: 32,
    height: 32,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  lit: { backgroundColor: P.yellow },
  texts: { flex: 1 },
});
