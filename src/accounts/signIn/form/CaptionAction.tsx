/*
 * Draws a muted caption and a coloured action as one line of text, and the whole row is a single
 * press target. The caption runs straight into the action, so callers end it with a space, as in
 * "WRONG EMAIL? ".
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

interface Props {
  caption?: string;
  action: string;
  disabled?: boolean;
  onPress: () => void;
}

/** The quiet way out under a form's main button. */
export function CaptionAction({ caption, action, disabled, onPress }: Props) {
  // The wrapper keeps the press event from reaching onPress.
  return (
    <Touchable staysOpen disabled={disabled} onPress={() => onPress()} style={styles.row}>
      <Typography variant="eyebrow" center style={styles.words}>
        {caption}
        <Text style={styles.action}>{action}</Text>
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: MIN_TARGET, justifyContent: 'center' },
  words: { fontSize: 12 },
  action: { color: P.redText },
});
