import { createEmitter } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';

import type { RoomMessage, RoomParticipant } from './MediaRoom';

/** How long a place is kept for somebody whose line was lost, from when this phone has its own. */
const RETURN_MS = 20_000;
/** Words whose writer never comes are dropped at last. */
const MAX_HELD = 100;

interface Words {
  topic: string;
  text: string;
  /** Empty when the service itself sent them. */
  from?: string;
}

/**
 * Who is in a room and what they say, as its screens may take it. A lost line is not a goodbye: whoever goes without one
 * keeps their place for a while. And nobody's words are passed on before the room has told who they are.
 */
export function createAttendance() {
  const participants = createStore<readonly RoomParticipant[]>([]);
  const messages = createEmitter<RoomMessage>();
  const gone = new Set<string>();
  /** Whose place is kept, and until when. */
  const away = new Map<string, ReturnType<typeof setTimeout> | undefined>();
  let held: Words[] = [];
  /** A live may have thousands of viewers. */
  let places = new Map<string, RoomParticipant>();

  const find = (identity: string) => places.get(identity);

  function publish(people: readonly RoomParticipant[]) {
    places = new Map(people.map((person) => [person.identity, person]));
    participants.set(people);
  }

  function giveUp(identity: string) {
    away.delete(identity);
    publish(participants.get().filter((person) => person.identity !== identity));
  }

  function deliver() {
    const waiting = held;
    held = [];
    for (const { from, ...message } of waiting) {
      const sender = from ? find(from) : undefined;
      if (from && !sender) held.push({ from, ...message });
      else messages.emit({ ...message, sender });
    }
    held = held.slice(-MAX_HELD);
  }

  /** Whether a place is kept for somebody who is not there. */
  function isAwaited({ identity }: RoomParticipant, isRestoring: boolean): boolean {
    if (gone.has(identity)) return false;
    if (isRestoring) {
      clearTimeout(away.get(identity));
      away.set(identity, undefined);
    } else if (!away.get(identity)) {
      away.set(
        identity,
        setTimeout(() => giveUp(identity), RETURN_MS),
      );
    }
    return true;
  }

  function comeBack({ identity }: RoomParticipant) {
    clearTimeout(away.get(identity));
    away.delete(identity);
  }

  return {
    participants,
    onMessage: messages.subscribe,
    find,
    /** Takes who is there now. While this phone's own line is being restored, nobody's time runs. */
    show(present: readonly RoomParticipant[], isRestoring = false) {
      present.forEach(comeBack);
      const here = new Map(present.map((person) => [person.identity, person]));
      const stayed = participants.get().flatMap((person) => {
        const now = here.get(person.identity);
        if (now) return [now];
        return isAwaited(person, isRestoring) ? [withoutPicture(person)] : [];
      });
      gone.clear();
      publish([...stayed, ...present.filter(({ identity }) => !find(identity))]);
      deliver();
    },
    /** Somebody has left, and was not only cut off. Their place goes with the next list. */
    sayGoodbye: (identity: string) => void gone.add(identity),
    hear(words: Words) {
      held.push(words);
      deliver();
    },
    close() {
      for (const timer of away.values()) clearTimeout(timer);
      away.clear();
    },
  };
}

function withoutPicture(person: RoomParticipant): RoomParticipant {
  if (!person.camera && !person.screen && !person.isSpeaking && person.isAway) return person;
  return { ...person, isAway: true, isSpeaking: false, camera: undefined, screen: undefined };
}
