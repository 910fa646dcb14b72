import type { ComponentProps } from 'react';

import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { ListRow } from '@/ui/rows/ListRow';

import type { TeamCandidate } from './teamRecords';

interface Props extends Omit<ComponentProps<typeof ListRow>, 'title' | 'subtitle' | 'leading'> {
  person: Partial<TeamCandidate>;
  /** Drawn in place of a missing username. */
  noUsername?: string;
}

const AVATAR_SIZE = 42;

export function PersonRow({ person, noUsername, ...row }: Props) {
  const { username, name, avatar } = person;
  return (
    <ListRow
      {...row}
      title={name ?? username ?? '—'}
      subtitle={username ? `@${username}` : noUsername}
      subtitleLines={1}
      leading={<InitialAvatar uri={avatar} name={username ?? name ?? '?'} size={AVATAR_SIZE} />}
    />
  );
}
