/*
 * Tables of the profile rules, each row laying a few changes over one valid member.
 */
import type { User } from '@/core/user/User';

import { hasCustomUsername } from './hasCustomUsername';
import { isProfileComplete } from './isProfileComplete';
import { needsProfileMedia } from './needsProfileMedia';

/**
 * Passes each rule as it stands, so a row's outcome comes from its own changes.
 */
const member: User = {
  id: '1042',
  username: 'ava',
  fullName: 'Ava Moretti',
  avatarFileKey: 'a.jpg',
  avatarUrl: '/a.jpg',
  photoCoverUrl: '/c.jpg',
};

// Near misses mark the borders: 'FW_k3x' escapes the case-sensitive fw_ check, 'user1234' has one
// digit too few to count as made up, and ' A ' trims to one character where two are needed.
test.each<[Partial<User>, boolean, boolean]>([
  [{ username: 'fw_k3x' }, false, false],
  [{ username: 'FW_k3x' }, true, true],
  [{ username: 'Aether-Bot' }, true, false],
  [{ username: 'USER123456789' }, true, false],
  [{ username: 'user1234' }, true, true],
  [{ username: '1042' }, true, false],
  [{ fullName: ' ', firstName: 'Al' }, true, true],
  [{ fullName: ' A ' }, false, true],
  [{ avatarFileKey: ' ' }, false, true],
])('%j: complete %s, personal username %s', (changes, isComplete, isPersonal) => {
  const user = { ...member, ...changes };
  expect([isProfileComplete(user), hasCustomUsername(user)]).toEqual([isComplete, isPersonal]);
});

// The last two rows lack a cover yet need none, because admins and AI personas are excused before
// the pictures are looked at.
test.each<[Partial<User>, boolean]>([
  [{ avatarUrl: '/defaults/avatar-3.png' }, true],
  [{ avatarUrl: '/defaults/avatar-x.png' }, false],
  [{ photoCoverUrl: '/defaults/covers/1.jpg' }, true],
  [{ photoCoverUrl: undefined, role: 1 }, false],
  [{ photoCoverUrl: undefined, isAiPersona: true }, false],
])('%j needs pictures: %s', (changes, expected) => {
  expect(needsProfileMedia({ ...member, ...changes })).toBe(expected);
});
