/*
 * Draws one member of a group's administration list, with a badge for their role and a red line
 * for any restriction. The row keeps no state: whoever renders it passes the seat, the role and
 * the busy flag, and gets the same seat back through `onActions`. Tapping the row opens the
 * profile, while a long press or the button at its end asks for the actions.
 */
import { groupStrings } from '@/chat/groups/groupStrings';
import { joinNames } from '@/core/format/names';
import { cleanProfileUrl } from '@/core/format/urls';
import type { User } from '@/core/user/User';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { openProfile } from '@/social/post/postNavigation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Avatar } from '@/ui/images/Avatar';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { type GroupSeat, restrictionNote } from './groupSeats';

/**
 * `||` also passes over empty strings, so a user with `fullName: ''` and no other name parts is
 * still shown by username. The last resort is '', never undefined.
 */
export const nameOf = (user: User) => user.fullName || joinNames(user) || user.username || '';

interface Props {
  seat: GroupSeat;
  role: 'owner' | 'admin' | 'member';
  /** Absent when the member may not act on this one. */
  onActions?: (seat: GroupSeat) => void;
  /**
   * Reaches only the button, as its loading state. A long press still calls `onActions` meanwhile.
   */
  isBusy: boolean;
}

export function SeatRow({ seat, role, onActions, isBusy }: Props) {
  const strings = usePack(groupStrings);
  const { user, restriction } = seat;
  const note = restrictionNote(restriction, strings);
  // A plain member's label is '', which is falsy and so draws no tag.
  const roleLabel = { owner: strings.chatGroupOwner, admin: strings.chatAdmin, member: '' }[role];

  return (
    <View style={styles.row}>
      <ListRow
        title={nameOf(user)}
        subtitle={user.username && `@${user.username}`}
        leading={<Avatar uri={cleanProfileUrl(user.avatarUrl || user.avatar)} size={44} />}
        trailing={roleLabel ? <Tag label={roleLabel} tone="accent" /> : null}
        onPress={() => openProfile(user.id)}
        onLongPress={onActions && (() => onActions(seat))}
        action={
          onActions && (
            <IconButton
              icon="more-vertical"
              loading={isBusy}
              label={fill(strings.memberActions, { name: nameOf(user) })}
              onPress={() => onActions(seat)}
            />
          )
        }
      />
      {note ? (
        <Typography variant="caption" color="redText" style={styles.note}>
          {note}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: P.line },
  note: { marginStart: 56, paddingBottom: 8 },
});
