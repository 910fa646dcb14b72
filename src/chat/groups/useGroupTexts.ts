import { pickBy } from 'es-toolkit';
import { useState } from 'react';

import type { RoomDetail } from '@/chat/room/history/RoomDetail';

interface Texts {
  name?: string;
  description?: string;
}

/** The name and the description of a group in a form. They follow the group until something is typed. */
export function useGroupTexts(room: RoomDetail) {
  const [typed, setTyped] = useState<Texts>({});
  return {
    name: typed.name ?? room.name ?? '',
    description: typed.description ?? room.description ?? '',
    type: (texts: Texts) => setTyped((now) => ({ ...now, ...texts })),
    /** Call it once they are saved. What was typed meanwhile stays. */
    letGo: () => setTyped((now) => pickBy(now, (text, field) => text !== typed[field])),
  };
}
