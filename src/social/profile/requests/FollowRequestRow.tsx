/*
 * Shows one follow request and sends the answer to it. Accept and decline share one submit, so a
 * request gets one answer at a time. A failure is sorted into three kinds: the request is gone,
 * the server refused, or it is unclear whether the answer arrived, in which case the waiting
 * requests are read to find out. Once the request no longer waits, onSettled reports it; otherwise
 * the row stays for another try.
 */
import { useState } from 'react';

import { joinNames } from '@/core/format/names';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { openProfile } from '@/social/post/postNavigation';
import { profileStrings } from '@/social/profile/profileStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Avatar } from '@/ui/images/Avatar';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { toast } from '@/ui/toast';

import {
  type FollowRequest,
  acceptFollowRequest,
  followsMe,
  isWaiting,
  rejectFollowRequest,
} from './followRequestsApi';

interface Props {
  request: FollowRequest;
  /** The request waits no longer: it was answered, or withdrawn. */
  onSettled: (id: string) => void;
}

/**
 * The || passes over an empty joined name, which ?? would keep. Without a full name or its parts,
 * the username stands in.
 */
const nameOf = ({ fullName, firstName, lastName, username = '' }: FollowRequest['user']) =>
  fullName ?? (joinNames({ firstName, lastName }) || username);

export function FollowRequestRow({ request: { id, notificationId, user }, onSettled }: Props) {
  const strings = usePack(profileStrings);
  const handle = user.username && `@${user.username}`;

  /** An acceptance got no answer. */
  const [mayFollow, setMayFollow] = useState(false);
  // Busy is shared by both buttons; this tells which of them shows the spinner.
  const [isAccepting, setAccepting] = useState(false);

  async function tellGone() {
    // An acceptance that got no answer settles the question without a request. If followsMe fails,
    // that counts as no, so the member still gets a message and the row can still be settled.
    const follows = mayFollow || (await followsMe(user).catch(() => false));
    toast.show(follows ? fill(strings.pvAlreadyAccepted, { name: nameOf(user) }) : strings.pvGone);
  }

  const act = useSubmit(
    async (answer: typeof acceptFollowRequest) => {
      try {
        await answer(id, notificationId);
      } catch (error) {
        // Doesn't throw, so a request that is gone goes on to onSettled like one that was
        // answered.
        if (readFailure(error).status === 404) await tellGone();
        else if (isRefusal(error)) throw error;
        else {
          // Set before isWaiting, which can fail as well. The row then stays, and a later decline
          // that meets a 404 still knows of the acceptance.
          if (answer === acceptFollowRequest) setMayFollow(true);
          // Still waiting means the answer had no effect, so the error goes on to the toast. No
          // longer waiting counts as success.
          if (await isWaiting(id)) throw error;
        }
      }
      onSettled(id);
    },
    () => toast.show(strings.pvError),
  );

  function answerWith(answer: typeof acceptFollowRequest) {
    // The two API functions double as the name of the answer and are compared by identity, so they
    // have to be passed in unwrapped.
    setAccepting(answer === acceptFollowRequest);
    act.submit(answer);
  }

  return (
    <View style={styles.row}>
      <ListRow
        title={nameOf(user)}
        subtitle={handle}
        leading={<Avatar uri={user.avatarThumbnailUrl ?? user.avatarUrl ?? user.avatar} size={48} />}
        badges={<MemberBadges member={user} />}
        onPress={() => openProfile(user.id)}
        style={styles.person}
      />
      <View style={styles.buttons}>
        <BrandButton
          small
          variant="secondary"
          title={strings.pvAccept}
          loading={act.busy && isAccepting}
          disabled={act.busy}
          onPress={() => answerWith(acceptFollowRequest)}
        />
        <BrandButton
          small
          variant="ghost"
          title={strings.pvReject}
          loading={act.busy && !isAccepting}
          disabled={act.busy}
          onPress={() => answerWith(rejectFollowRequest)}
        />
      </View>
    </View>
  );
}

/**
 * The person starts from a width of 170 and grows. Where the buttons don't fit beside that, they
 * wrap to a line of their own and stand at its end.
 */
const styles = StyleSheet.create({
  // Long labels move under the name rather than cut it.
  row: {
    paddingHorizontal: 16,
    columnGap: 10,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  person: { flexGrow: 1, flexBasis: 170 },
  buttons: { flexDirection: 'row', gap: 6, paddingVertical: 4 },
});
