/*
 * Reads a suggested person from an untyped value and tells whether the photo is worth showing. A
 * value that readUser refuses gives no person, while missing details get defaults, such as an
 * empty photoUrl, which hasUsablePhoto then turns down.
 */
import { getName } from '@/core/format/names';
import { readUser } from '@/core/user/User';
import { readList, readNumber, readRecord, readText } from '@/lib/read';

export interface SuggestedPerson {
  id: string;
  name: string;
  username: string;
  photoUrl: string;
  /** How many people both follow, and the picture of one of them. */
  mutualCount: number;
  mutualAvatarUrl?: string;
}

/**
 * Matches anywhere in the address and in any letter case, so default-avatar, default_avatar and
 * DefaultAvatar are all caught.
 */
const STOCK_PICTURE = /no-profile-picture|placeholder|defaults\/avatar|default[-_]?avatar/i;

export const hasUsablePhoto = ({ photoUrl }: Pick<SuggestedPerson, 'photoUrl'>) =>
  /^https?:\/\//i.test(photoUrl) && !STOCK_PICTURE.test(photoUrl);

export function readSuggestedPerson(value: unknown): SuggestedPerson | undefined {
  const user = readUser(value);
  const sent = readRecord(value);
  return (
    user && {
      id: user.id,
      name: readText(sent.fullName) ?? getName(user).trim(),
      username: user.username ?? '',
      photoUrl: (readText(sent.avatarThumbnailUrl) ?? readText(sent.avatarUrl) ?? '').trim(),
      mutualCount: readNumber(sent.mutualCount) ?? 0,
      mutualAvatarUrl: readText(readList(sent.mutualSample, readRecord)[0]?.avatarUrl),
    }
  );
}
