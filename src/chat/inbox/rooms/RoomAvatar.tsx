import { useEffect, useState } from 'react';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { PresenceDot } from '@/chat/inbox/PresenceDot';
import { checkUserOnline } from '@/core/format/checkUserOnline';
import { useStoryUsers } from '@/social/stories/rings/storyUsers';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SIZE = 52;
const PRESENCE_CHECK_MS = 15_000;

interface Props {
  uri?: string;
  /** The member whom the picture shows, when it is not a group's or a store's. */
  person?: ChatRoomSummary['otherUser'];
  isOnline: boolean;
}

/** Nothing announces that a member has left, so their last sign of life has to run out here. */
export function useIsOnline(onlineAt: string | undefined): boolean {
  const [expired, setExpired] = useState<string>();
  const isOnline = onlineAt !== expired && checkUserOnline(onlineAt);

  useEffect(() => {
    if (!isOnline) return undefined;
    const timer = setInterval(() => {
      if (!checkUserOnline(onlineAt)) setExpired(onlineAt);
    }, PRESENCE_CHECK_MS);
    return () => clearInterval(timer);
  }, [isOnline, onlineAt]);

  return isOnline;
}

export function RoomAvatar({ uri, person, isOnline }: Props) {
  const storyUsers = useStoryUsers();
  return (
    <View>
      <Avatar
        uri={uri}
        size={SIZE}
        standIn={person ? 'user' : 'group'}
        style={person && storyUsers.has(person.id) ? styles.storyRing : styles.edge}
      />
      {isOnline && <PresenceDot />}
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { borderWidth: 1, borderColor: P.line },
  // Without a radius of its own, the theme would give so thick a border a card's corners.
  storyRing: { borderWidth: 2.5, borderRadius: SIZE / 2, borderColor: P.red },
});
