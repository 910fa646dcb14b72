/*
 * Shows the seller's stores as checkboxes and hands the ticked ones back to the caller. While the
 * sheet is open the ticks live here as ids, and xor flips one: it adds an id that is missing and
 * takes out one that is there. Nothing reaches the caller until save, so cancelling or closing
 * leaves its selection as it was. Save is disabled without a tick, so a profile cannot be emptied
 * of stores here.
 */
import { xor } from 'es-toolkit';
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { StoreRecord } from '@/market/store/StoreRecord';
import type { useSellerStores } from '@/market/store/useSellerStores';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';

import { shippingTexts } from './shippingTexts';
import { StorePicture } from './StorePicture';

interface Props {
  visible: boolean;
  storyData: ReturnType<typeof useSellerStores>;
  selected: readonly StoreRecord[];
  onClose: () => void;
  onChange: (stores: StoreRecord[]) => void;
}

/** Asks which stores a profile is for. Give it a new key at every opening. */
export function AddStoreBM({ visible, storyData, selected, onClose, onChange }: Props) {
  const texts = usePack(shippingTexts);
  // useState reads the selection at mount only. Without a new key, a later opening would show the
  // old ticks, including those that were cancelled.
  const [ids, setIds] = useState(selected.map(({ id }) => id));

  function save() {
    // The records come from the loaded list, so they keep its order, not that of the ticking: ids
    // 7 and 3 in a list of 3, 5, 7 give the stores 3 and 7. An id the list lacks drops out.
    onChange((storyData.data ?? []).filter(({ id }) => ids.includes(id)));
    onClose();
  }

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      eyebrow={texts.profileEyebrow}
      title={texts.addStore}
      footer={
        <View style={pair.row}>
          <BrandButton variant="secondary" title={texts.cancel} onPress={onClose} style={pair.half} />
          <BrandButton
            title={ids.length > 0 ? fill(texts.saveCount, { count: ids.length }) : texts.save}
            disabled={ids.length === 0}
            onPress={save}
            style={pair.half}
          />
        </View>
      }
    >
      <Loaded source={storyData}>
        {(stores) =>
          stores.length > 0 ? (
            stores.map((store) => (
              <Checkbox
                key={store.id}
                label={store.name}
                checked={ids.includes(store.id)}
                onChange={() => setIds(xor(ids, [store.id]))}
                style={styles.store}
              >
                <StorePicture store={store} />
                <View style={styles.texts}>
                  <Text numberOfLines={1} style={sb.title}>
                    {store.name}
                  </Text>
                  <Text style={sb.meta}>{fill(texts.products, { count: store.ProductLength })}</Text>
                </View>
              </Checkbox>
            ))
          ) : (
            <Text style={sb.meta}>{texts.noStores}</Text>
          )
        }
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1 },
  store: { paddingVertical: 8 },
});
