/*
 * Draws a card that names one store and asks whether to close it. It keeps no state and changes
 * nothing itself: both ways out are callbacks, and the owner has to take the card away after
 * either. The `alert` role lets screen readers announce it, which matters as it turns up within
 * the page.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { StorefrontIcon } from '@/seller/home/homeIcons';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { pair } from '@/ui/buttons/pair';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { storesStrings } from './storesStrings';

interface Props {
  storeName: string;
  /**
   * Called by the cross and by the cancel button alike, so it has to leave the store as it is.
   */
  onClose: () => void;
  onConfirm: () => void;
}

/** Asks, in the page, before a store closes. Meanwhile another one can be touched. */
export function CloseStoreCard({ storeName, onClose, onConfirm }: Props) {
  // This `close` labels the cross and comes from the common strings; `strings.close`, on the
  // button that confirms, comes from the stores' own pack.
  const { cancel, close } = useStrings();
  const strings = usePack(storesStrings);
  return (
    <View role="alert" style={[sb.card, styles.card]}>
      <Text style={sb.eyebrow}>{storeName}</Text>
      <View style={sb.between}>
        <Text role="heading" style={sb.cardTitle}>
          {strings.closeStore}
        </Text>
        <IconButton icon="x" label={close} onPress={onClose} />
      </View>
      <View style={styles.body}>
        <Text style={[sb.body, styles.text]}>{strings.sureClose}</Text>
        <StorefrontIcon size={100} />
      </View>
      <View style={[pair.row, styles.buttons]}>
        <BrandButton variant="ghost" title={cancel} onPress={onClose} style={pair.half} />
        <BrandButton title={strings.close} onPress={onConfirm} style={pair.half} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: '3%' },
  body: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  buttons: { marginTop: 14 },
});
