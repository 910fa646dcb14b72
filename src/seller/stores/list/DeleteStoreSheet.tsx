/*
 * Asks for a confirmation before a store is deleted, and shows its picture, name and number of
 * products so that the seller can tell which one is meant. The sheet deletes nothing: its buttons
 * call back, and the owner hides it and sends the request.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { UIImage } from '@/ui/images/UIImage';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { storesStrings } from './storesStrings';

interface Props {
  /**
   * Undefined while no store has been chosen. The sheet still renders then, with a blank name and
   * a count of 0.
   */
  store: StoreRecord | undefined;
  visible: boolean;
  onClose: () => void;
  /**
   * Gets no id, so the owner has to remember which store the sheet is about.
   */
  onConfirm: () => void;
}

export function DeleteStoreSheet({ store, visible, onClose, onConfirm }: Props) {
  const { cancel } = useStrings();
  const common = useStrings();
  const strings = usePack(storesStrings);
  // The avatar comes first, then the first of the images; a store with neither gets a plain square
  // of the same size. `images` may be empty but not absent, since it is indexed directly.
  const picture = store?.avatar ?? store?.images[0]?.url;

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      eyebrow={strings.deleteEyebrow}
      title={strings.deleteTitle}
      footer={
        <View style={pair.row}>
          <BrandButton variant="ghost" title={cancel} onPress={onClose} style={pair.half} />
          <BrandButton title={common.delete} onPress={onConfirm} style={pair.half} />
        </View>
      }
    >
      <Text style={styles.text}>{strings.deleteText}</Text>
      <ListRow
        title={store?.name ?? ''}
        subtitle={`${store?.ProductLength ?? 0} products`}
        leading={
          picture ? (
            <UIImage source={{ uri: picture }} style={styles.picture} />
          ) : (
            <View style={[styles.picture, styles.noPicture]} />
          )
        }
        style={styles.store}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: 14, fontSize: 14, lineHeight: 21, color: P.mute },
  store: { paddingHorizontal: 12, borderRadius: 16, backgroundColor: P.surface },
  picture: { width: 48, height: 48, borderRadius: 12 },
  noPicture: { backgroundColor: P.yellow },
});
