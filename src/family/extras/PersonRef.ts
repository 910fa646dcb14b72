import { compact } from 'es-toolkit';

import { readId, readIfRecord, readRecord, readText } from '@/lib/read';

/** A member as the relations and the offered services name them. */
export interface PersonRef {
  id: string;
  username?: string;
  name?: string;
  avatarUrl?: string;
  /** Only "male" and "female" change how a relative is called. */
  gender?: string;
}

export const readPerson = (value: unknown): PersonRef | undefined =>
  readIfRecord(value, ({ username, name, avatarUrl, gender, ...sent }) => {
    const id = readId(sent.id);
    return id
      ? {
          id,
          username: readText(username),
          name: readText(name),
          avatarUrl: readText(avatarUrl),
          gender: readText(gender),
        }
      : undefined;
  });

/** A member as the people search lists them. */
export function readFoundPerson(value: unknown): PersonRef | undefined {
  const { firstName, lastName, fullName, avatarThumbnailUrl, ...sent } = readRecord(value);
  return readPerson({
    ...sent,
    name: compact([readText(firstName), readText(lastName)]).join(' ') || fullName,
    avatarUrl: avatarThumbnailUrl ?? sent.avatarUrl,
  });
}

/** What to call somebody; empty without a name and a username. */
export const nameOf = (person: PersonRef | undefined) =>
  person?.name ?? (person?.username ? `@${person.username}` : '');
