/*
 * Draws a framed row with a face on the left and up to three lines of text beside it, purely from
 * its props and without state.
 */
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  title: string;
  name: string;
  vehicle?: string;
  avatar?: string;
}

/** Who brings an order. */
export function CourierCard({ title, name, vehicle, avatar }: Props) {
  // The face is drawn even without an avatar, with an undefined uri. The vehicle's line is left
  // out when it is undefined or empty, so no blank line remains.
  return (
    <FramedCard style={styles.card}>
      <Avatar uri={avatar} size={48} style={styles.face} />
      <View style={styles.texts}>
        <Typography variant="eyebrow" color="redText">
          {title}
        </Typography>
        <Typography variant="heading">{name}</Typography>
        {vehicle ? <Typography variant="caption">{vehicle}</Typography> : null}
      </View>
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  face: { borderWidth: 2, borderColor: P.edge },
  texts: { flex: 1 },
});
