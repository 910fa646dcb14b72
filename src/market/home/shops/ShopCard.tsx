/*
 * Turns a store into a card that opens the store's screen. `toShopCardItem` brings a store record
 * into the nested shape that `ShopCard` reads, and the rows of shops call it first.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';

import { ShopCardFrame } from './ShopCardFrame';

export interface ShopCardItem {
  /**
   * The same id as `store.id`; this one is what the screen gets.
   */
  storeId: string;
  store: { id: string; name: string; images: { url: string }[] };
}

export function toShopCardItem({
  id,
  name,
  avatar,
}: {
  id: string;
  name: string;
  avatar?: string;
}): ShopCardItem {
  // A missing or empty avatar gives an empty list, not an entry without an address. The card then
  // reads `images[0]?.url` as undefined.
  return { storeId: id, store: { id, name, images: avatar ? [{ url: avatar }] : [] } };
}

interface Props {
  item: ShopCardItem;
  style?: StyleProp<ViewStyle>;
  disable?: boolean;
}

export function ShopCard({ item: { storeId, store }, style, disable }: Props) {
  return (
    <ShopCardFrame
      title={store.name}
      disabled={disable}
      onPress={() => push(screens.classicHair, { storeId })}
      style={style}
    >
      <UIImage source={{ uri: store.images[0]?.url }} standIn="picture" style={StyleSheet.absoluteFill} />
    </ShopCardFrame>
  );
}
