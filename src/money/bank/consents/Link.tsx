/*
 * An underlined label with a small icon, for opening something elsewhere or, with the role of a
 * button, for acting in place.
 */
import { B } from '@/money/bank/kit/B';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

interface Props {
  label: string;
  icon?: IconName;
  busy?: boolean;
  color?: string;
  /** "button" for what acts on the spot. */
  role?: 'link' | 'button';
  onPress: () => void;
}

/**
 * While `busy`, a spinner takes the icon's place and presses are disabled, which keeps a slow
 * download from being started twice. `color` applies to label and icon, not to the spinner. The
 * handler is wrapped so that `onPress` is called without the press event.
 */
export function Link({ label, icon = 'external-link', busy, color = B.ink, role = 'link', onPress }: Props) {
  return (
    <Touchable
      role={role}
      accessibilityLabel={label}
      aria-busy={busy}
      disabled={busy}
      hitSlop={6}
      onPress={() => onPress()}
      style={styles.link}
    >
      <Text style={[styles.label, { color }]}>{label}</Text>
      {busy ? (
        <ActivityIndicator aria-hidden size="small" color={B.mute} />
      ) : (
        <Icon name={icon} size={13} color={color} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 32 },
  label: {
    flexShrink: 1,
    fontFamily: fonts.PoppinsMedium,
    fontSize: 12,
    textDecorationLine: 'underline',
  },
});
