/*
 * Copies the list with the matching member marked as followed; the input stays unchanged.
 */
import type { Member } from '@/core/user/Member';

export const withFollowed = (members: Member[], userId: string) =>
  members.map((member) => (member.id === userId ? { ...member, isFollowed: true } : member));
