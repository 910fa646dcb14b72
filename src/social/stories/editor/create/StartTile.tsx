/*
 * Draws one of the tiles above the gallery, an icon over a label, and passes the press handlers on
 * to Touchable. Tiles in a row share its width evenly and wrap once they can't all have their
 * least width.
 */
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** With less, nobody could read the label. The last tile then goes below. */
const LEAST_WIDTH = 58;

/**
 * The style comes after the spread, so one given by the caller has no effect.
 */
export function StartTile({ icon, label, ...button }: TouchableProps & { icon: IconName; label: string }) {
  return (
    <Touchable {...button} style={styles.tile}>
      <Icon name={icon} size={26} color={P.white} />
      <Text {...labelFit(label)} style={styles.label}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: LEAST_WIDTH,
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 2,
    borderRadius: 16,
    backgroundColor: 'rgba(48,48,48,0.8)',
  },
  label: {
    maxWidth: '100%',
    textAlign: 'center',
    fontFamily: fonts.PoppinsMedium,
    fontSize: 11,
    color: P.white,
  },
});
