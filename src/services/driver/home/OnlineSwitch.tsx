/*
 * Draws the card that shows whether the member is online and switches it when pressed. It holds no
 * state: `online` and `busy` come from the caller, and a press only calls `onPress`, so the look
 * changes once the caller passes a new `online`.
 */
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { driverHomeStrings } from './driverHomeStrings';

interface Props {
  online: boolean;
  /**
   * Blocks the button while a switch is under way, so a second tap cannot start another.
   */
  busy: boolean;
  onPress: () => void;
}

/** One large button to begin and to end work. */
export function OnlineSwitch({ online, busy, onPress }: Props) {
  const strings = usePack(driverHomeStrings);
  // The title names the present state and the hint what a press will do: when `online` is true,
  // they are `strings.online` and `strings.tapOffline`.
  const state = online ? strings.online : strings.offline;
  const hint = online ? strings.tapOffline : strings.tapOnline;
  // The spinner replaces the icon inside the knob, whose size is fixed, so the card does not jump.
  // `styles.online` comes after `styles.card` because later styles win, here for direction and
  // background.
  return (
    <Touchable
      accessibilityLabel={`${state}, ${hint}`}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={[styles.card, online && styles.online]}
    >
      <View style={[styles.knob, online && styles.lit]}>
        {busy ? (
          <ActivityIndicator color={online ? P.onYellow : P.ink} />
        ) : (
          <Icon name="power" size={24} color={online ? P.onYellow : P.ink} />
        )}
      </View>
      <View style={styles.texts}>
        <Typography variant="title" color={online ? 'yellow' : 'ink'}>
          {state}
        </Typography>
        <Typography color={online ? 'onInkBg' : 'mute'}>{hint}</Typography>
      </View>
    </Touchable>
  );
}

/**
 * A radius of 28 is half of 56, which makes the knob a circle. `flex: 1` on the texts fills the
 * rest of the row and so holds the knob at the edge in both directions.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 20,
    backgroundColor: P.surface,
  },
  // The knob moves to the far end.
  online: { flexDirection: 'row-reverse', backgroundColor: P.inkBg },
  knob: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  lit: { backgroundColor: P.yellow },
  texts: { flex: 1 },
});
