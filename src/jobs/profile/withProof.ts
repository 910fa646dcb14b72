import type { CorvInProfile } from '@/jobs/client/CorvInProfile';

import type { EntryTarget } from './review/verifyRules';

/** The profile with a proof at the entry, before the server answers it so. */
export function withProof(profile: CorvInProfile, { kind, id }: EntryTarget, verifyStatus: string) {
  const prove = <Entry extends { id: string }>(entries: Entry[]) =>
    entries.map((entry) => (entry.id === id ? { ...entry, verifyStatus, proofUploaded: true } : entry));
  return kind === 'experience'
    ? { ...profile, experiences: prove(profile.experiences) }
    : { ...profile, education: prove(profile.education) };
}
