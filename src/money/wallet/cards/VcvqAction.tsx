/*
 * Draws one action of the vCVQ card as a pill with a label and a short note. The caller decides
 * what a tap does; live affects only the colours and never disables the press.
 */
import { Pressable, StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  label: string;
  note: string;
  /** One that is not live is greyed, and still answers a tap. */
  live: boolean;
  onPress: () => void;
}

export function VcvqAction({ label, note, live, onPress }: Props) {
  // Being pressed outranks being live: both texts turn yellow, and the pressed style comes last in
  // the array. The children are a function because the texts need the pressed state too.
  return (
    <Pressable
      onPress={() => onPress()}
      style={({ pressed }) => [styles.pill, live && styles.live, pressed && styles.pressed]}
    >
      {({ pressed }) => (
        <>
          <Typography
            variant="strong"
            color={pressed ? 'yellow' : live ? 'ink' : 'mute'}
            style={styles.label}
          >
            {label}
          </Typography>
          <Typography variant="mono" color={pressed ? 'yellow' : 'mute'}>
            {note}
          </Typography>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1.5,
    borderRadius: 999,
    borderColor: P.line,
  },
  live: { borderColor: P.red },
  pressed: { backgroundColor: P.inkBg },
  label: { flex: 1 },
});
