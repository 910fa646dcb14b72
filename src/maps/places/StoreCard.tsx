import type { MessageMeta } from '@/chat/core/MessageMeta';
import { usePack } from '@/i18n/usePack';
import { openStore } from '@/navigation/openStore';
import { Avatar } from '@/ui/images/Avatar';
import { CardRow } from '@/ui/rows/CardRow';

import { placeStrings } from './placeStrings';

/** @provisional */
export function StoreCard({ store, ...inks }: { store: MessageMeta['store']; fg: string; sub: string }) {
  const strings = usePack(placeStrings);
  if (!store) return null;
  return (
    <CardRow
      {...inks}
      icon="shopping-bag"
      leading={store.image ? <Avatar uri={store.image} /> : undefined}
      title={store.name ?? ''}
      subtitle={strings.plcOpenStore}
      onPress={() => openStore(store.id)}
    />
  );
}
