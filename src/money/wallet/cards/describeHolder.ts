/*
 * Derives the texts on the member card from a user who may be null or incomplete, with a fallback
 * for the name, the initials and the year.
 */
import { joinNames } from '@/core/format/names';
import type { User } from '@/core/user/User';

const FOUNDING_YEAR = 2023;

/**
 * A missing or unreadable date gives NaN, which is falsy and so becomes 2023.
 */
const getMemberSinceYear = (createdAt = '') => new Date(createdAt).getFullYear() || FOUNDING_YEAR;

/**
 * Takes the first and the last word: 'Maria de la Cruz' gives MC, and a single word gives one
 * letter.
 */
function getInitials(name: string): string {
  const [first, ...others] = name.split(/\s+/).filter(Boolean);
  // By code point: half an emoji cannot be drawn.
  const initial = (word = '') => Array.from(word)[0] ?? '';
  return (initial(first) + initial(others.at(-1))).toUpperCase() || '?';
}

/** What the member card says of its holder. */
export function describeHolder(user: Partial<User> | null) {
  // The fallbacks use || so that an empty string also passes on to the next candidate.
  const ownName = joinNames(user);
  const name = ownName || user?.fullName || user?.name || user?.username || 'Corvanta Member';
  return {
    name: name.toUpperCase(),
    initials: getInitials(name),
    handle: user?.username,
    picture: user?.avatarUrl || user?.avatar,
    year: getMemberSinceYear(user?.createdAt),
  };
}
