import { writeNumber } from '@/core/format/intl';
import { isRecord, readBoolean, readId, readNumber, readOneOf, readText } from '@/lib/read';

import { readSeasonBadge, type SeasonBadgeInfo } from './readSeasonBadge';

/** The signed-in member. Times are ISO texts, amounts are decimal texts, and an empty member is `undefined`. */
export interface User {
  id: string;
  email?: string;
  emailVerifiedAt?: string;
  /** One that begins with "fw_" was made up by the server and counts as not yet chosen. */
  username?: string;
  firstName?: string;
  lastName?: string;
  fullName?: string;
  displayName?: string;
  name?: string;
  avatar?: string;
  avatarUrl?: string;
  avatarThumbnailUrl?: string;
  /** Storage key of the uploaded photo; absent while the member has the default picture. */
  avatarFileKey?: string;
  photoCoverUrl?: string;
  brief?: string;
  contactEmail?: string;
  website?: string;
  /** "removed" marks an account that its owner deactivated. */
  status?: string;
  /** 1 is a platform administrator. */
  role?: number;
  isPrivate?: boolean;
  isAiPersona?: boolean;
  feedAudience?: 'all' | 'friends';
  /** The id of an entry of the country list. */
  country?: string;
  countryCode?: string;
  createdAt?: string;
  isMinor?: boolean;
  age?: number;
  birthDate?: string;
  dateOfBirth?: string;
  birthday?: string;
  dob?: string;
  smartAccountAddress?: string;
  publicAddress?: string;
  walletAddress?: string;
  backupCompletedAt?: string;
  qvrToken?: string;
  cvqToken?: string;
  cvqClaimedAt?: string;
  vcvqClaimedAt?: string;
  seasonBadge?: SeasonBadgeInfo;
}

function readAmount(value: unknown) {
  return typeof value === 'number'
    ? writeNumber(value, 'en-US', { useGrouping: false, maximumFractionDigits: 18 })
    : readText(value);
}

/** The server builds this address even when there is no file behind it. */
export function readThumbnailUrl(value: unknown): string | undefined {
  const url = readText(value);
  return url?.includes('/null') ? undefined : url;
}

const MEMBER_READERS: { [Member in keyof Required<Omit<User, 'id'>>]: (value: unknown) => User[Member] } = {
  email: readText,
  emailVerifiedAt: readText,
  username: readText,
  firstName: readText,
  lastName: readText,
  fullName: readText,
  displayName: readText,
  name: readText,
  avatar: readText,
  avatarUrl: readText,
  avatarThumbnailUrl: readThumbnailUrl,
  avatarFileKey: readText,
  photoCoverUrl: readText,
  brief: readText,
  contactEmail: readText,
  website: readText,
  status: readText,
  role: readNumber,
  isPrivate: readBoolean,
  isAiPersona: readBoolean,
  feedAudience: (value) => readOneOf(value, ['all', 'friends']),
  country: readId,
  countryCode: readText,
  createdAt: readText,
  isMinor: readBoolean,
  age: readNumber,
  birthDate: readText,
  dateOfBirth: readText,
  birthday: readText,
  dob: readText,
  smartAccountAddress: readText,
  publicAddress: readText,
  walletAddress: readText,
  backupCompletedAt: readText,
  qvrToken: readAmount,
  cvqToken: readAmount,
  cvqClaimedAt: readText,
  vcvqClaimedAt: readText,
  seasonBadge: readSeasonBadge,
};

/**
 * A record without an id is no user. Members that the app does not know are kept, and those that
 * were not sent stay absent, so the result can be merged over an earlier record.
 */
export function readUser(value: unknown): User | undefined {
  if (!isRecord(value)) return undefined;
  const id = readId(value.id) ?? readId(value._id);
  if (!id) return undefined;

  const sent = 'created_at' in value ? { ...value, createdAt: value.createdAt ?? value.created_at } : value;
  const known = Object.entries(MEMBER_READERS)
    .filter(([member]) => member in sent)
    .map(([member, read]) => [member, read(sent[member])] as const);
  return { ...sent, ...Object.fromEntries(known), id };
}
