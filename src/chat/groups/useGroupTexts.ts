import { isEmptyObject, mapValues, pickBy } from 'es-toolkit';

import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { useUnheard } from '@/core/sending/useUnheard';
import { changedFields } from '@/lib/ownChanges';
import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';

import { updateGroup } from './groupChanges';

interface Texts {
  name?: string;
  description?: string;
}

/** The name and the description of a group in a form. They follow the group until something is typed. */
export function useGroupTexts(room: RoomDetail) {
  const what: What = ['group texts', room.id];
  const held = { name: room.name ?? '', description: room.description ?? '' };
  const [typed, setTyped] = useTyped<Texts>(what, {}, '', held);
  const { opened, hear } = useUnheard(what, held);
  return {
    what,
    name: typed.name ?? held.name,
    description: typed.description ?? held.description,
    type: (texts: Texts) => setTyped((now) => ({ ...now, ...texts })),
    /** Sends only what the member changed: another admin may have changed the other. */
    async save() {
      const changes = changedFields<Texts>(
        opened,
        mapValues(typed, (text) => text?.trim()),
      );
      if (!isEmptyObject(changes)) await hear({ ...held, ...changes }, updateGroup(room.id, changes));
      // What was typed meanwhile stays.
      setTyped((now) => pickBy(now, (text, field) => text !== typed[field]));
    },
  };
}
