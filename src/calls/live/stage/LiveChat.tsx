/*
 * Shows the chat as a scrolling list without the lines of blocked members. Entries come from the
 * talk's store and the names from a load that runs again after a block. The filter works at render
 * and leaves the store as it is, so a block also hides what was said before it.
 */
import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { useReloadOnBlock } from '@/core/user/useReloadOnBlock';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { fetchBlocked } from '@/social/safety/safetyApi';
import { ScrollView, StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { LiveTalk } from './createLiveTalk';

/** Everybody in the room hears everybody, and it knows them by name only. */
function useBlockedNames() {
  // Until the names are there, and when the answer is null, the list is empty and the filter lets
  // every entry through.
  const { data = [], reload } = useLoad(['blocked-names'], async () => (await fetchBlocked()) ?? []);
  useReloadOnBlock(reload);
  return data.map(({ username }) => username);
}

/** What people say, the newest at the foot. */
export function LiveChat({ talk }: { talk: LiveTalk }) {
  const entries = useStore(talk.chat);
  const blockedNames = useBlockedNames();
  // Used to scroll to the end whenever the content changes its height, which brings a new line
  // into view.
  const list = useRef<ScrollViewInstance>(null);
  return (
    <ScrollView
      ref={list}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.entries}
      onContentSizeChange={() => list.current?.scrollToEnd({ animated: true })}
    >
      {entries
        .filter(({ user }) => !blockedNames.includes(user))
        .map(({ id, user, text }) => (
          <Text key={id} style={styles.entry}>
            <Text style={styles.user}>{user} </Text>
            {text}
          </Text>
        ))}
    </ScrollView>
  );
}

/**
 * With flexGrow at 0 the list is as tall as its entries, up to 220, and scrolls from there on.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: 220 },
  // Leaves room for the reactions that rise beside it.
  entries: { gap: 6, paddingStart: 12, paddingEnd: 90 },
  entry: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 14,
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  user: { fontFamily: fonts.PoppinsSemiBold, color: P.yellow },
});
