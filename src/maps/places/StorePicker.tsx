import { xorBy } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { usePagedList } from '@/lib/usePagedList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Avatar } from '@/ui/images/Avatar';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

import { type PickedStore, searchStores } from './placesApi';
import { placeStrings } from './placeStrings';

const MAX_TAGGED_STORES = 5;

interface Props {
  visible: boolean;
  /** Up to five stores, confirmed with a button. Otherwise the first tap chooses. */
  multi?: boolean;
  initial?: readonly (Pick<PickedStore, 'id'> & Partial<PickedStore>)[];
  onClose: () => void;
  onDone: (stores: PickedStore[]) => void;
}

/** @provisional */
export function StorePicker({ visible, onClose, ...choice }: Props) {
  const { plcChatStore } = useStrings();
  const { plcTagStore } = usePack(placeStrings);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={choice.multi ? plcTagStore : plcChatStore}
      scroll={false}
      contentStyle={styles.content}
    >
      <StoreList {...choice} />
    </Sheet>
  );
}

function StoreList({ multi, initial = [], onDone }: Omit<Props, 'visible' | 'onClose'>) {
  const strings = usePack(placeStrings);
  const [text, setText] = useState('');
  const search = useDebouncedValue(text.trim(), 300);
  const stores = usePagedList([search], async () => ({ items: await searchStores(search), hasMore: false }));
  const [chosen, setChosen] = useState(() => initial.map((store) => ({ name: '', ...store })));
  const toggle = (store: PickedStore) =>
    setChosen(xorBy(chosen, [store], ({ id }) => id).slice(0, MAX_TAGGED_STORES));

  return (
    <>
      <SearchInput value={text} onChangeText={setText} placeholder={strings.plcSearchStores} />
      <PagedList
        source={stores}
        refreshable={false}
        renderItem={({ item }) => (
          <ListRow
            title={item.name}
            leading={<Avatar uri={item.image} standIn="picture" />}
            selected={multi && chosen.some(({ id }) => id === item.id)}
            onPress={() => (multi ? toggle(item) : onDone([item]))}
          />
        )}
      />
      {multi && <BrandButton title={strings.plcDone} onPress={() => onDone(chosen)} style={styles.done} />}
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 8, paddingHorizontal: 16 }, done: { marginBottom: 16 } });
