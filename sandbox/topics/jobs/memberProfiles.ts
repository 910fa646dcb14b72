/*
 * Shows a member's profile to a visitor and notes the visit. The order of the steps counts:
 * refusals come first, then the short answer for an inactive profile, and only a profile that is
 * shown in full records a view.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { now } from '../../kit/time.ts';
import { getMember, publicRecord } from '../../world/members.ts';
import { eitherBlocks } from '../../world/relations.ts';
import { connectionState } from './connections.ts';
import { profileOf, recordView, type StoredProfile } from './profiles.ts';
import { withPages } from './withPages.ts';

/** What a review has found is for the owner; the others only learn what is verified. */
const forOthers = <Entry extends StoredProfile['experiences' | 'education'][number]>({
  verifyNote: _note,
  proofReason: _reason,
  proofDeadline: _deadline,
  proofUploaded: _uploaded,
  verifyStatus,
  ...entry
}: Entry) => ({ ...entry, verifyStatus: verifyStatus === 'verified' ? verifyStatus : 'declared' });

api.get('corvin/profile/:userId', ({ me, params }) => {
  const member = getMember(params.userId);
  // Both cases get the same answer, so a visitor cannot tell a block from an account that is not
  // active.
  if (member.status !== 'active' || eitherBlocks(me.id, member.id)) refuse(404, 'CIN_PROFILE_NOT_FOUND');
  // Takes out the viewers and the uploaded file, so that `...profile` below cannot carry them
  // along.
  const { views: _views, cvFile: _cvFile, ...profile } = profileOf(member.id);
  const shown = { user: publicRecord(member), connection: { state: connectionState(me.id, member.id) } };
  if (!profile.active) return { data: { ...shown, active: false } };

  // Looking at one's own profile is not a view.
  if (me !== member) recordView(member.id, me.id, now());
  const { experiences, education } = withPages(profile);
  return {
    data: {
      ...profile,
      ...shown,
      experiences: experiences.map(forOthers),
      education: education.map(forOthers),
    },
  };
});
