/*
 * Builds and keeps the profile of each member, from seeded facts where there are any and from
 * empty defaults otherwise. Handlers in the other files change the object from `profileOf` in
 * place, so they depend on getting the same one for a member each time. Skills, experiences and
 * education draw their ids from one counter.
 */
import type { CorvInEducation, CorvInExperience, EntryKind } from '@/jobs/client/CorvInProfile';

import { found } from '../../kit/refuse.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import type { Wire } from '../../kit/Wire.ts';
import { getMember, idOf } from '../../world/members.ts';
import type { Username } from '../../world/people.ts';
import { SEEDED_PROFILES, SEEDED_VIEWS } from './seededProfiles.ts';

export interface StoredProfile {
  /** Follows the member's badge, which everybody sees. */
  readonly active: boolean;
  headline: string;
  about: string;
  industry: string;
  locationText: string;
  openToWork: boolean;
  openToWorkRoles: string;
  skills: { id: number; name: string }[];
  experiences: Wire<CorvInExperience>[];
  education: Wire<CorvInEducation>[];
  /**
   * `null` means no file. Without `bytes` there is just a name and a size, and the PDF is drawn.
   */
  cvFile: { name: string; size: number; bytes?: Uint8Array<ArrayBuffer> } | null;
  /** Newest first, one for each member. */
  views: { memberId: number; at: string }[];
}

/** For skills and entries. */
export const nextEntryId = createIds(1);

/**
 * A missing list becomes an empty one. The new id comes last, so it replaces one that the item
 * already has.
 */
const withIds = <Item extends object>(items: Item[] = []) =>
  items.map((item) => ({ ...item, id: nextEntryId() }));

export const profileOf = createMemberState((memberId): StoredProfile => {
  const member = getMember(memberId);
  // A member without a seed falls back to `{}`, which leaves the defaults below in force.
  const { skills, experiences, education, ...seed } = SEEDED_PROFILES()[member.username as Username] ?? {};
  return {
    // Read from the badge at each access, so a change shows at once. A copy made by spreading
    // keeps the value of that moment.
    get active() {
      return member.corvinBadge === 'pro';
    },
    headline: '',
    about: '',
    industry: '',
    locationText: '',
    openToWork: false,
    openToWorkRoles: '',
    cvFile: null,
    ...seed,
    skills: withIds(skills?.map((name) => ({ name }))),
    experiences: withIds(experiences),
    education: withIds(education),
    views: memberId === idOf('ava') ? SEEDED_VIEWS().map(([name, at]) => ({ memberId: idOf(name), at })) : [],
  };
});

export const entriesOf = (memberId: number, kind: EntryKind) =>
  kind === 'experience' ? profileOf(memberId).experiences : profileOf(memberId).education;

/**
 * Searches one kind of entry of one member, so an id that belongs to someone else is not found.
 */
export const getEntry = (memberId: number, kind: EntryKind, id: string) =>
  found(
    entriesOf(memberId, kind).find((entry) => entry.id === Number(id)),
    'CIN_ENTRY_NOT_FOUND',
  );

export function recordView(memberId: number, viewerId: number, at: string): void {
  const { views } = profileOf(memberId);
  const others = views.filter((view) => view.memberId !== viewerId);
  // Moves the viewer to the front instead of adding a second view: when B returns, A, B, C becomes
  // B, A, C. The array is refilled in place because `views` is the profile's own list.
  views.splice(0, views.length, { memberId: viewerId, at }, ...others);
}
