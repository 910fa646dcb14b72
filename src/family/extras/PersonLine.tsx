/*
 * Draws a person as a list row with an avatar in front. Without a title it uses nameOf, which
 * gives an empty text for an undefined person. The remaining props go on to ListRow.
 */
import type { ReactNode } from 'react';

import { Avatar } from '@/ui/images/Avatar';
import { ListRow } from '@/ui/rows/ListRow';

import { nameOf, type PersonRef } from './PersonRef';

interface Props {
  person: PersonRef | undefined;
  size?: number;
  /** Unless given, what the person is called. */
  title?: string;
  titleLines?: number;
  subtitle?: string;
  action?: ReactNode;
  onPress?: () => void;
}

export function PersonLine({ person, size = 36, title = nameOf(person), ...row }: Props) {
  return (
    <ListRow title={title} leading={<Avatar uri={person?.avatarUrl} size={size} standIn="user" />} {...row} />
  );
}
