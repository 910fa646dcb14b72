import { readId, readRecord, readText } from '@/lib/read';

/** Somebody who can be added to a call or invited into a meeting. */
export interface Candidate {
  id: string;
  username: string;
  fullName: string;
  avatarUrl?: string;
  /** "recent", "following" or "follower". */
  source?: string;
  /** Already asked. */
  invited: boolean;
}

export function readCandidate(value: unknown): Candidate | undefined {
  const person = readRecord(value);
  const id = readId(person.id);
  return id
    ? {
        id,
        username: readText(person.username) ?? '',
        fullName: readText(person.fullName) ?? '',
        avatarUrl: readText(person.avatarUrl),
        source: readText(person.source),
        invited: person.invited === true,
      }
    : undefined;
}
