import { readText } from '@/lib/read';
import { ItemThumb } from '@/market/cart/ItemThumb';
import type { StoreRecord } from '@/market/store/StoreRecord';

/** The store's logo, or its first picture. */
export function StorePicture({ store: { avatar, images } }: { store: StoreRecord }) {
  return <ItemThumb uri={avatar ?? readText(images[0]?.url)} size={48} icon="shopping-bag" />;
}
