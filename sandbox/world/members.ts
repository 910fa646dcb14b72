import type { User } from '@/core/user/User';

import { fileUrl } from '../kit/files.ts';
import { found } from '../kit/refuse.ts';
import { cycle } from '../kit/seeding.ts';
import { createState } from '../kit/state.ts';
import { ago, now } from '../kit/time.ts';
import { livingIn, PEOPLE, type Username } from './people.ts';

/** What the back end keeps of a member. A topic adds its own optional fields by `declare module`. */
export interface Member extends Omit<User, 'id' | 'qvrToken'> {
  id: number;
  email: string;
  username: string;
  firstName: string;
  lastName: string;
  fullName: string;
  brief: string;
  avatarUrl: string;
  /** "removed" is the member's own choice and can be undone; "disabled" is a suspension. */
  status: 'active' | 'removed' | 'deactivated' | 'disabled';
  avatarFileKey: string;
  avatarThumbnailUrl: string;
  photoCoverUrl: string;
  role: number;
  isPrivate: boolean;
  gender?: 'male' | 'female';
  country: string;
  countryCode: string;
  createdAt: string;
  verified: boolean;
  corvantaTeam?: boolean;
  /** There while the member's professional profile is active. */
  corvinBadge?: 'pro';
  password: string;
  /** Shown beside the member on the sandbox's page. */
  note: string;
}

export const SEED_PASSWORD = 'Corvanta#2024';

const COVERS = [
  'alpine-lake',
  'coast-sunset',
  'vineyard-hills',
  'balloon-valley',
  'aurora',
  'lighthouse',
  'city-night',
  'canal-houses',
];

function buildMember(id: number, details: Partial<Member>): Member {
  const { username = `fw_${id}`, firstName = '', lastName = '', avatarFileKey = '' } = details;
  const avatarUrl = fileUrl(avatarFileKey || 'defaults/avatar-1.jpg');
  return {
    id,
    username,
    firstName,
    lastName,
    fullName: `${firstName} ${lastName}`.trim(),
    email: `${username}@example.com`,
    emailVerifiedAt: now(),
    password: SEED_PASSWORD,
    avatarFileKey,
    avatarUrl,
    avatarThumbnailUrl: avatarUrl,
    photoCoverUrl: fileUrl(
      avatarFileKey ? `seed/photos/${cycle(COVERS, id - 1)}.jpg` : 'seed/defaults/cover.jpg',
    ),
    brief: '',
    status: 'active',
    role: 2,
    isPrivate: false,
    verified: false,
    ...livingIn('IT'),
    createdAt: now(),
    note: '',
    ...details,
  };
}

export const members = createState((): Member[] =>
  PEOPLE.map((person, index) => {
    const createdAt = ago({ days: 700 - index * 30 });
    return buildMember(index + 1, {
      avatarFileKey: `seed/avatars/${person.username}.jpg`,
      createdAt,
      emailVerifiedAt: createdAt,
      ...person,
    });
  }),
);

/** Registers a member; what is left out starts as a newcomer's. */
export function addMember(details: Partial<Member>): Member {
  const member = buildMember(Math.max(...members().map(({ id }) => id)) + 1, details);
  members().push(member);
  return member;
}

/** By id (also as text), username or e-mail address. */
export function findMember(key: number | string | undefined): Member | undefined {
  const wanted = String(key).toLowerCase();
  return members().find(({ id, username, email }) =>
    [String(id), username.toLowerCase(), email.toLowerCase()].includes(wanted),
  );
}

/** Whoever proves an address is signed in, and registered first when it is new. */
export const memberAt = (email: string) => findMember(email) ?? addMember({ email });

/** As `findMember`, with a 404 when there is none. */
export const getMember = (key: number | string) => found(findMember(key), 'USER_NOT_FOUND');

/** The id of a seeded member, whatever they have been renamed to since. */
export const idOf = (username: Username) => PEOPLE.findIndex((person) => person.username === username) + 1;

/** The members that others can come across. */
export const activeMembers = () =>
  members().filter(({ status, avatarFileKey }) => status === 'active' && avatarFileKey);

/** What anybody may see of a member: an author, a sender, a row in a list. */
export function publicRecord(member: Member) {
  const {
    id,
    username,
    firstName,
    lastName,
    fullName,
    avatarUrl,
    avatarThumbnailUrl,
    verified,
    isPrivate,
    corvantaTeam,
    corvinBadge,
    seasonBadge,
  } = member;
  return {
    id,
    username,
    firstName,
    lastName,
    fullName,
    avatarUrl,
    avatarThumbnailUrl,
    verified,
    isPrivate,
    corvantaTeam,
    corvinBadge,
    seasonBadge,
  };
}
