/*
 * Shows other members' live broadcasts as a row of avatars, each opening the viewer. The hook
 * polls for the list while the screen has focus and hands it to the row, which drops blocked hosts
 * and the member's own broadcast before drawing. A new block also triggers a poll at once. With
 * nothing left to show, the row takes no space.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { fetchActiveLives, type LiveBroadcast } from '@/calls/embed/fetchActiveLives';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { blockedMembers, onMemberBlocked } from '@/core/user/blockedMembers';
import { useKept } from '@/lib/useChanged';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const POLL_MS = 30_000;

function useActiveLives(isFocused: boolean) {
  const [lives, setLives] = useState<LiveBroadcast[]>([]);

  useEffect(() => {
    // Losing focus runs the cleanup below and starts nothing new. The last lives stay in state, so
    // on return the row shows them until a fresh poll answers.
    if (!isFocused) return undefined;
    // One controller serves every poll of a focus period, so a single abort in the cleanup covers
    // all requests still under way.
    const stopped = new AbortController();
    const poll = () =>
      void fetchActiveLives(stopped.signal).then(setLives, () => {
        // The row stays as it was until the next poll.
      });
    // setInterval first fires after POLL_MS, so without this call the row would stay empty for 30
    // seconds.
    poll();
    const timer = setInterval(poll, POLL_MS);
    // The answer need not tell the hosts' ids.
    const forgetBlocks = onMemberBlocked(poll);
    return () => {
      forgetBlocks();
      stopped.abort();
      clearInterval(timer);
    };
  }, [isFocused]);

  return lives;
}

export function LiveNowRow() {
  // While no user is known this is undefined, and the filter below then keeps every host that has
  // a username.
  const ownName = useCurrentUser()?.username;
  const allowed = useKept(blockedMembers, useActiveLives(useIsFocused()), ({ host }) => host.id);
  // Nobody watches their own.
  const lives = allowed.filter(({ host }) => host.username !== ownName);
  if (lives.length === 0) return null;

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {lives.map(({ id, title, host }) => (
        <Touchable
          key={id}
          onPress={() => navigate(screens.liveViewer, { liveId: id, hostName: host.username, title })}
          style={styles.live}
        >
          <View style={styles.ring}>
            <InitialAvatar uri={host.avatarUrl} name={host.username} size={58} />
          </View>
          <Text style={styles.badge}>LIVE</Text>
          <Typography variant="caption" numberOfLines={1}>
            @{host.username}
          </Typography>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: 6, paddingHorizontal: 10, paddingVertical: 8 },
  live: { width: 76, alignItems: 'center' },
  ring: { padding: 2, borderWidth: 2, borderRadius: 33, borderColor: P.red },
  badge: {
    marginTop: -11,
    paddingHorizontal: 6,
    borderRadius: 5,
    fontFamily: fonts.PoppinsBold,
    fontSize: 10,
    color: P.onRed,
    backgroundColor: P.red,
  },
});
