/*
 * Shows what was shared in a chat under three tabs: media, links and documents. The selected kind
 * decides the page source, the row component, the layout and the empty state's icon. A row hands
 * its message to `viewed`, which the viewer gets along with the loaded items that can be browsed.
 */
import { useState } from 'react';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { fetchShared, type SharedKind } from '@/chat/info/chatSettingsApi';
import { isBrowsable } from '@/chat/room/actions/actionsOf';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { usePagedList } from '@/lib/usePagedList';
import { MediaViewer } from '@/media/viewer/MediaViewer';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { PagedList } from '@/ui/list/PagedList';
import { TabStrip } from '@/ui/list/TabStrip';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { SharedDocument, SharedLink, SharedMedia } from './SharedRows';

const EMPTY_ICONS = { media: 'image', links: 'link', docs: 'file-text' } as const;

async function fetchSharedPage(roomId: string, kind: SharedKind, page: number) {
  const { list, hasMore } = await fetchShared(roomId, kind, page);
  // View-once messages are dropped after the page was fetched, so a page can come out short or
  // even empty. `hasMore` is therefore the service's word and is not derived from the number of
  // items.
  return { items: list.filter(({ meta }) => !meta?.viewOnce), hasMore };
}

export function SharedContentScreen() {
  const strings = usePack(roomStrings);
  const { roomId } = useRouteParams(screens.chatSharedContent);
  const [kind, setKind] = useState<SharedKind>('media');
  const [viewed, setViewed] = useState<ChatMessage>();
  // The loader depends on both the room and the kind, so both belong in the key.
  const shared = usePagedList([roomId, kind], (page) => fetchSharedPage(roomId, kind, page));
  // The capital letter matters, as JSX takes a lower-case name for a built-in element.
  const Row = { media: SharedMedia, links: SharedLink, docs: SharedDocument }[kind];

  // With the kind as its key, each tab mounts a list of its own, so the columns never change from
  // 3 to 1 on a mounted one. `filter` returns a new array, so `reverse` leaves the order of
  // `shared.items` alone.
  return (
    <BrandScreen title={strings.chatSharedContent} scroll={false}>
      <TabStrip<SharedKind>
        tabs={[
          { key: 'media', label: strings.chatMedia },
          { key: 'links', label: strings.chatLinks },
          { key: 'docs', label: strings.chatDocs },
        ]}
        selected={kind}
        onSelect={setKind}
      />
      <PagedList
        key={kind}
        source={shared}
        columns={kind === 'media' ? 3 : 1}
        contentContainerStyle={kind === 'media' ? styles.grid : styles.list}
        empty={<EmptyState icon={EMPTY_ICONS[kind]} title={strings.chatNothingShared} />}
        renderItem={({ item }) => <Row message={item} onView={setViewed} />}
      />
      <MediaViewer
        message={viewed}
        items={shared.items.filter(isBrowsable).reverse()}
        onClose={() => setViewed(undefined)}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  grid: { padding: 12 },
  list: { paddingHorizontal: 16, paddingVertical: 8 },
});
