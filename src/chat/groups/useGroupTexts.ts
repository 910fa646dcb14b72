import { mapValues, pickBy } from 'es-toolkit';

import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { changedFields } from '@/lib/ownChanges';
import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';

interface Texts {
  name?: string;
  description?: string;
}

/** The name and the description of a group in a form. They follow the group until something is typed. */
export function useGroupTexts(room: RoomDetail) {
  const what: What = ['group texts', room.id];
  const [typed, setTyped] = useTyped<Texts>(what, {});
  return {
    what,
    /** Only what the member changed: another admin may have changed the other. */
    changes: (): Texts =>
      changedFields<Texts>(
        { name: room.name ?? '', description: room.description ?? '' },
        mapValues(typed, (text) => text?.trim()),
      ),
    name: typed.name ?? room.name ?? '',
    description: typed.description ?? room.description ?? '',
    type: (texts: Texts) => setTyped((now) => ({ ...now, ...texts })),
    /** Call it once they are saved. What was typed meanwhile stays. */
    letGo: () => setTyped((now) => pickBy(now, (text, field) => text !== typed[field])),
  };
}
