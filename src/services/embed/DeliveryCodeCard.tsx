/*
 * Shows a short code as a row of boxes, one character in each, between a title and a hint. The
 * code is only split and drawn, never checked or changed, so its length alone decides how many
 * boxes there are.
 */
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  /** As text, so that a first 0 stays. */
  code: string;
  title: string;
  hint: string;
}

/** A code that is read out to somebody: a delivery's to the courier, a ride's to the driver. */
export function DeliveryCodeCard({ code, title, hint }: Props) {
  // The code "0472" gives four boxes and the label "0 4 7 2", whose spaces let a screen reader say
  // the characters one by one. The index is the key because a character may occur twice.
  return (
    <FramedCard style={styles.card}>
      <Typography variant="eyebrow" color="onYellow">
        {title}
      </Typography>
      <View role="img" aria-label={code.split('').join(' ')} style={styles.code}>
        {Array.from(code, (character, index) => (
          <View key={index} style={styles.box}>
            <Text style={styles.character}>{character}</Text>
          </View>
        ))}
      </View>
      <Typography color="onYellow" center>
        {hint}
      </Typography>
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 10, borderWidth: 3, backgroundColor: P.yellow },
  code: { flexDirection: 'row', gap: 8, direction: 'ltr' },
  box: {
    width: 46,
    height: 56,
    borderRadius: 12,
    borderWidth: 3,
    borderColor: P.edge,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surface,
  },
  character: { fontFamily: fonts.Anton, fontSize: 30, lineHeight: 42 },
});
