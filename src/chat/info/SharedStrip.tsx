/*
 * Shows a chat's media in a strip that scrolls sideways and opens the tapped one in a viewer. Both
 * work on the same short list, but the viewer gets it reversed; `toReversed` makes a copy, so the
 * strip keeps its order.
 */
import { useState } from 'react';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { isBrowsable } from '@/chat/room/actions/actionsOf';
import { SharedMedia } from '@/chat/room/side/SharedRows';
import { useLoad } from '@/lib/useLoad';
import { MediaViewer } from '@/media/viewer/MediaViewer';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';

import { fetchShared } from './chatSettingsApi';

const SHOWN = 12;

/** The latest photos and videos. Without any, or without an answer, it takes no room. */
export function SharedStrip({ roomId }: { roomId: string }) {
  const shared = useLoad([roomId], () => fetchShared(roomId, 'media'));
  const [viewed, setViewed] = useState<ChatMessage>();
  // Filters before it cuts, so that dropped messages use up no places: if 5 of 30 are dropped, 25
  // remain and 12 are shown.
  const items = (shared.data?.list ?? []).filter(isBrowsable).slice(0, SHOWN);
  if (items.length === 0) return null;
  return (
    <>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        {items.map((message) => (
          <View key={message.id} style={styles.cell}>
            <SharedMedia message={message} onView={setViewed} />
          </View>
        ))}
      </ScrollView>
      <MediaViewer message={viewed} items={items.toReversed()} onClose={() => setViewed(undefined)} />
    </>
  );
}

const styles = StyleSheet.create({ strip: { marginBottom: 12 }, cell: { width: 84 } });
