/*
 * Draws a tappable bar with an icon in a yellow disc, a label, an optional second line and a
 * chevron. It keeps no state and passes each tap on without the press event.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  label: string;
  sub?: string;
  onPress: () => void;
}

export function SponsorPostBar({ label, sub, onPress }: Props) {
  // The ternary turns a missing or empty sub into null, so no bare string ends up directly inside
  // the View.
  return (
    <Touchable accessibilityLabel={label} onPress={() => onPress()} style={styles.bar}>
      <View style={styles.disc}>
        <Icon name="trending-up" size={17} color={P.onYellow} />
      </View>
      <View style={styles.words}>
        <Typography variant="strong" numberOfLines={2}>
          {label}
        </Typography>
        {sub ? (
          <Typography variant="caption" numberOfLines={2}>
            {sub}
          </Typography>
        ) : null}
      </View>
      <Icon name="chevron-right" size={18} color={P.mute} />
    </Touchable>
  );
}

/**
 * The words take up the free width, which pushes the chevron to the far edge and lets long texts
 * wrap.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 9,
    backgroundColor: P.yellowSoft,
  },
  disc: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: P.yellow,
  },
  words: { flex: 1 },
});
