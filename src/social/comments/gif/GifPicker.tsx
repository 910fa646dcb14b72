import { useState } from 'react';

import { mainApi } from '@/core/http/apiClient';
import { useStrings } from '@/i18n/useStrings';
import { readList, readRecord, readText, unwrapData } from '@/lib/read';
import { usePagedList } from '@/lib/usePagedList';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { PagedList } from '@/ui/list/PagedList';
import { TabStrip } from '@/ui/list/TabStrip';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';

type GifKind = 'stickers' | 'gifs';

interface GifItem {
  url: string;
  preview?: string;
  title?: string;
}

interface Props {
  visible: boolean;
  stickers?: boolean;
  onClose: () => void;
  onPick: (item: GifItem, tab: GifKind) => void;
}

function readGifItem(value: unknown): GifItem | undefined {
  const sent = readRecord(value);
  const url = readText(sent.url);
  return url ? { url, preview: readText(sent.preview), title: readText(sent.title) } : undefined;
}

async function fetchTrending(kind: GifKind) {
  const answer = await mainApi.get(kind === 'stickers' ? 'gif/stickers/trending' : 'gif/trending');
  return { items: readList(readRecord(unwrapData(answer)).items, readGifItem), hasMore: false };
}

/** @provisional The first trending page, without search. */
export function GifPicker({ visible, stickers, onClose, onPick }: Props) {
  const strings = useStrings();
  const [kind, setKind] = useState<GifKind>(stickers ? 'stickers' : 'gifs');
  const gifs = usePagedList(
    visible ? [kind] : null,
    () => fetchTrending(kind),
    ({ url }) => url,
  );

  return (
    <Sheet visible={visible} onClose={onClose} scroll={false} eyebrow="GIF">
      {stickers && (
        <TabStrip<GifKind>
          tabs={[
            { key: 'stickers', label: strings.chatSticker },
            { key: 'gifs', label: 'GIF' },
          ]}
          selected={kind}
          onSelect={setKind}
        />
      )}
      <PagedList
        source={gifs}
        columns={3}
        refreshable={false}
        renderItem={({ item }) => (
          <Touchable aria-label={item.title ?? 'GIF'} onPress={() => onPick(item, kind)}>
            <UIImage source={{ uri: item.preview ?? item.url }} style={styles.gif} />
          </Touchable>
        )}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ gif: { aspectRatio: 1, margin: 4, borderRadius: 10 } });
