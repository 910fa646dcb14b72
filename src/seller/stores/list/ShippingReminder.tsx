/*
 * Draws a framed warning whose whole body is one button, with a cross in the corner to put it
 * away. It keeps no state, so the owner decides whether it shows. The cross lies beside the body
 * and not inside it, so pressing it does not set off `onPress` too.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sellerBrandHeading } from '@/seller/kit/brand';
import { sb } from '@/seller/kit/sb';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { storesStrings } from './storesStrings';

interface Props {
  /** Opens what is missing. */
  onPress: () => void;
  /**
   * StoresHeader answers this with a flag in its own state, so a dismissal lasts only as long as
   * that header stays mounted.
   */
  onClose: () => void;
}

/** Shown while a store cannot ship: its parcels have no place to leave from, or no country to go to. */
export function ShippingReminder({ onPress, onClose }: Props) {
  const { attention, close } = useStrings();
  const strings = usePack(storesStrings);
  return (
    <View style={styles.card}>
      <Touchable onPress={onPress} style={styles.body}>
        <Text style={sellerBrandHeading}>{attention}</Text>
        <Text style={sb.body}>{strings.aText}</Text>
        <View style={styles.strip}>
          <Text style={styles.stripText}>{strings.bText}</Text>
        </View>
      </Touchable>
      <IconButton icon="x" label={close} onPress={onClose} style={styles.close} />
    </View>
  );
}

/**
 * A blur of 0 gives the shadow a hard edge. `end` instead of `right` moves the cross to the other
 * corner in right-to-left layouts.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 20,
    marginBottom: 18,
    borderWidth: 3,
    borderColor: P.edge,
    borderRadius: 16,
    backgroundColor: P.bg,
    boxShadow: [{ offsetX: 4, offsetY: 4, blurRadius: 0, color: P.edge }],
  },
  body: { gap: 8, padding: 16 },
  strip: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 8, backgroundColor: P.red },
  stripText: { fontSize: 12, textTransform: 'uppercase', color: P.onRed },
  close: { position: 'absolute', top: 4, end: 4 },
});
