import { DEFAULT_AVATAR_IMAGE } from '@/core/format/urls';
import { firstText, readBoolean, readId, readRecord, readText } from '@/lib/read';

/** A member as the section's lists show them: a connection, a request, a viewer, an applicant. */
export interface CorvInPerson {
  id: string;
  username?: string;
  firstName?: string;
  lastName?: string;
  avatarUrl?: string;
  headline?: string;
  verified?: boolean;
}

export type CorvInConnection = CorvInPerson;

/** Somebody who asks to be connected. */
export interface CorvInRequest extends CorvInPerson {
  /** The note that they wrote with it. */
  message?: string;
}

export function readPerson(value: unknown): CorvInPerson | undefined {
  const person = readRecord(value);
  const id = readId(person.id);
  return id
    ? {
        id,
        username: readText(person.username),
        firstName: readText(person.firstName),
        lastName: readText(person.lastName),
        avatarUrl: firstText(person.avatarThumbnailUrl, person.avatarUrl, DEFAULT_AVATAR_IMAGE),
        headline: readText(person.headline),
        verified: readBoolean(person.verified),
      }
    : undefined;
}

export function readRequest(value: unknown): CorvInRequest | undefined {
  const person = readPerson(value);
  return person && { ...person, message: readText(readRecord(value).message) };
}
