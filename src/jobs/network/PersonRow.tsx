/*
 * Draws a person as a list row with picture, name and an optional second line, and opens that
 * person's profile when pressed.
 */
import type { CorvInPerson } from '@/jobs/client/CorvInPerson';
import { fullName } from '@/jobs/kit/fullName';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Avatar } from '@/ui/images/Avatar';
import { ListRow } from '@/ui/rows/ListRow';

interface Props {
  person: CorvInPerson;
  subtitle?: string;
  size?: number;
  /** Marks a verified member. */
  isTicked?: boolean;
  chevron?: boolean;
}

/** Opens the member's professional profile. */
export function PersonRow({ person, subtitle, size = 48, isTicked, chevron }: Props) {
  const { id, avatarUrl, verified } = person;
  const name = fullName(person);
  // The tick needs both: a caller that asks for it and a member who is verified.
  return (
    <ListRow
      title={isTicked && verified ? `${name} ✓` : name}
      subtitle={subtitle}
      subtitleLines={1}
      leading={<Avatar uri={avatarUrl} size={size} standIn="user" />}
      chevron={chevron}
      onPress={() => navigate(screens.corvinProfile, { userId: id })}
    />
  );
}
