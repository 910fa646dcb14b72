import { useState } from 'react';

import { marketApi } from '@/core/http/apiClient';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { usePagedList } from '@/lib/usePagedList';
import { Avatar } from '@/ui/images/Avatar';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

import { placeStrings } from './placeStrings';

const PAGE_SIZE = 20;

export interface PickedStore {
  id: string;
  name: string;
  image?: string;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  onDone: (stores: PickedStore[]) => void;
}

function readPickedStore(value: unknown): PickedStore | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  return id
    ? { id, name: readText(sent.name) ?? '', image: readText(sent.avatar) ?? readText(sent.image) }
    : undefined;
}

async function fetchStores(search: string, page: number) {
  const { items, total } = readRecord(
    await marketApi.get('stores/directory', { params: { search, page, limit: PAGE_SIZE } }),
  );
  return { items: readList(items, readPickedStore), hasMore: page * PAGE_SIZE < (readNumber(total) ?? 0) };
}

/** @provisional Single choice only. */
export function StorePicker({ visible, onClose, onDone }: Props) {
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={useStrings().plcChatStore}
      scroll={false}
      contentStyle={styles.content}
    >
      <StoreList onDone={onDone} />
    </Sheet>
  );
}

function StoreList({ onDone }: Pick<Props, 'onDone'>) {
  const strings = usePack(placeStrings);
  const [text, setText] = useState('');
  const search = useDebouncedValue(text.trim(), 300);
  const stores = usePagedList([search], (page) => fetchStores(search, page));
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
            onPress={() => onDone([item])}
          />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 8, paddingHorizontal: 16 } });
