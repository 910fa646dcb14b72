import { getMember } from '../../world/members.ts';
import { profileOf } from './profiles.ts';

/** A member as the section's lists show them. */
export function personRow(memberId: number) {
  const { id, username, firstName, lastName, avatarUrl, verified } = getMember(memberId);
  const headline = profileOf(id).headline || null;
  return { id, username, firstName, lastName, avatarUrl, verified, headline };
}
