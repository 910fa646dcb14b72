/*
 * Shows a group's pictures, films and links under three tabs, with the group's avatar, name and
 * members on top. The room comes with the route, not from a request. Pressing a tab adds its kind
 * to the opened ones, which lets its load start, and makes it the selected one. The selected load
 * goes to a single list component, which draws a grid for pictures and films and plain rows for
 * links.
 */
import { union } from 'es-toolkit';
import { useState } from 'react';

import { fixedGroupStrings, olderGroupStrings } from '@/chat/groups/older/olderGroupStrings';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { openWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { type Load, useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { FlashList } from '@/platform/FlashList';
import { TextButton } from '@/ui/buttons/TextButton';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { TabStrip } from '@/ui/list/TabStrip';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { fetchMediaRoom, type MediaItem, type MediaKind } from './fetchMediaRoom';
import { ImageAndVideoItem } from './ImageAndVideoItem';

/** What was shared in a group, in three tabs. */
export function MediaFileAndLinkScreen() {
  const strings = usePack(fixedGroupStrings);
  // The route may be opened without parameters. The header then shows empty texts, and the loads
  // give empty lists without asking the server.
  const room = useRouteParams(screens.mediaFileAndLinkScreen)?.roomInfo;
  const [kind, setKind] = useState<MediaKind>('Image');
  // Kinds are added here and not taken out, so a tab that was left keeps its load key and its
  // items. The first tab is in it from the start, as nobody presses it to begin with.
  const [opened, setOpened] = useState<readonly MediaKind[]>(['Image']);
  // All three hooks run on every render, because hooks may not be called conditionally. A kind not
  // yet opened is held back by its null key instead.
  const tabs = {
    Image: useShared(room?.id, 'Image', opened),
    Video: useShared(room?.id, 'Video', opened),
    File: useShared(room?.id, 'File', opened),
  };

  // `union` keeps out duplicates: Video after Image gives ['Image', 'Video'], and going back to
  // Image leaves those two as they are.
  function open(next: MediaKind) {
    setOpened((kinds) => union(kinds, [next]));
    setKind(next);
  }

  // The `key` on the tab's content mounts a new list for each kind, so that a list of one column
  // is not turned into one of three and no scroll position is carried over.
  return (
    <BrandScreen scroll={false} middle={<Header room={room} />}>
      <TabStrip<MediaKind>
        tabs={[
          { key: 'Image', label: strings.images },
          { key: 'Video', label: strings.videos },
          { key: 'File', label: strings.link },
        ]}
        selected={kind}
        onSelect={open}
      />
      <MediaTab key={kind} shared={tabs[kind]} kind={kind} />
    </BrandScreen>
  );
}

/**
 * The usernames are joined with commas into one line, which is cut off where the space ends.
 */
function Header({ room }: { room?: RoomDetail }) {
  return (
    <View style={styles.header}>
      <UserAvatar image={room?.avatar} standIn="group" size={40} />
      <View style={styles.names}>
        <Typography role="heading" variant="strong" numberOfLines={1}>
          {room?.name ?? ''}
        </Typography>
        <Typography variant="caption" numberOfLines={1}>
          {room?.userList.map(({ username }) => username).join(', ') ?? ''}
        </Typography>
      </View>
    </View>
  );
}

/** Asked for once, when its tab is first opened. */
const useShared = (roomId = '', kind: MediaKind, opened: readonly MediaKind[]) =>
  useLoad(opened.includes(kind) ? [roomId, kind] : null, async () =>
    roomId ? fetchMediaRoom(roomId, kind) : [],
  );

/**
 * Ids serve as list keys, so they have to be unique within one kind. The empty state belongs to
 * the list and thus appears only after a load has succeeded with no items.
 */
function MediaTab({ shared, kind }: { shared: Load<MediaItem[]>; kind: MediaKind }) {
  const { title_noItem: noItem } = usePack(olderGroupStrings);
  const clearOfBar = useClearOfSystemBar(styles.list);

  return (
    <Loaded source={shared}>
      {(items) => (
        <FlashList
          data={items}
          numColumns={kind === 'File' ? 1 : 3}
          keyExtractor={({ id }) => id}
          contentContainerStyle={clearOfBar}
          ListEmptyComponent={<EmptyState title={noItem} />}
          renderItem={({ item }) =>
            kind === 'File' ? (
              <FileRow item={item} />
            ) : (
              <ImageAndVideoItem item={item} isVideo={kind === 'Video'} />
            )
          }
        />
      )}
    </Loaded>
  );
}

/**
 * The address itself is the title, since an item carries nothing else to show.
 */
const FileRow = ({ item: { url } }: { item: MediaItem }) => (
  <TextButton
    underlined
    role="link"
    title={url}
    color={P.info}
    onPress={() => void openWebUrl(url)}
    style={styles.file}
  />
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  names: { flex: 1 },
  list: { padding: 10 },
  file: {
    alignItems: 'flex-start',
    marginBottom: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: P.surfaceAlt,
  },
});
