/*
 * Draws one wide button with a title and a hint, and keeps no state: the caller passes both texts,
 * whether a place is known and whether a request is running, and does the work in `onPress`. The
 * accessibility label joins title and hint, so a screen reader gets both as one name.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  title: string;
  hint: string;
  /**
   * Changes the outline from dashed to solid and the icon to a pin. It doesn't block a press, so a
   * known place can be renewed.
   */
  isSet: boolean;
  /**
   * A spinner replaces the icon and the button is disabled, so a second press can't start another
   * request.
   */
  busy: boolean;
  onPress: () => void;
}

/** Sets where a courier or a driver works to where they are. */
export function LocationButton({ title, hint, isSet, busy, onPress }: Props) {
  return (
    <Touchable
      accessibilityLabel={`${title}, ${hint}`}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={[styles.button, isSet && styles.set]}
    >
      {busy ? <ActivityIndicator /> : <Icon name={isSet ? 'map-pin' : 'navigation'} color={P.redText} />}
      <View style={styles.texts}>
        <Typography variant="strong">{title}</Typography>
        <Typography variant="caption">{hint}</Typography>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    padding: 12,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  set: { borderStyle: 'solid', borderColor: P.edge },
  texts: { flex: 1 },
});
