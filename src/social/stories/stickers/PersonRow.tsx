/*
 * Shows a person as a list row with the avatar in front; `trailing` and `onPress` pass through to
 * ListRow unchanged.
 */
import type { ReactNode } from 'react';

import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { ListRow } from '@/ui/rows/ListRow';

interface Props {
  username?: string;
  fullName?: string;
  avatar: string;
  trailing?: ReactNode;
  onPress?: () => void;
}

/**
 * Without a full name the username is the title. Without a username the subtitle is empty and not
 * a lone "@".
 */
export function PersonRow({ username = '', fullName, avatar, ...row }: Props) {
  return (
    <ListRow
      {...row}
      title={fullName ?? username}
      subtitle={username && `@${username}`}
      leading={<InitialAvatar uri={avatar} name={username} size={40} />}
    />
  );
}
