/*
 * Works out the present state of a group from its whole list of messages. One pass notes what each
 * author last said about each target, and a second step turns those notes into counts. Later
 * messages override earlier ones, so the list must come oldest first. Targets are looked up in an
 * index built beforehand, and the caller's messages are not changed.
 */
import type { EventAnswer, HiddenGroupMessage, MessageKind } from './HiddenGroup';

export interface EventAnswers extends Record<EventAnswer, number> {
  mine: EventAnswer | null;
}

export interface PollVotes {
  /** One for each option. */
  counts: number[];
  /**
   * The index of the chosen option, so 0 is a real vote and null means none.
   */
  mine: number | null;
}

/** What the reactions, answers, votes and pins of a group amount to. */
export interface HiddenGroupFold {
  /**
   * Also holds messages that did not open, whose kind is unknown, so that the reader can see that
   * something was sent.
   */
  visible: HiddenGroupMessage[];
  byId: Map<string, HiddenGroupMessage>;
  /** How many stand behind each emoji, by message. */
  reactions: Map<string, Map<string, number>>;
  myReactions: Map<string, Set<string>>;
  rsvp: Map<string, EventAnswers>;
  votes: Map<string, PollVotes>;
  pinned: HiddenGroupMessage[];
}

const SHOWN: readonly MessageKind[] = ['text', 'media', 'event', 'poll'];

/**
 * Stores what it creates before returning it, so callers can fill the result in place, also when
 * calls are nested.
 */
function entryOf<Key, Value>(map: Map<Key, Value>, key: Key, create: () => Value): Value {
  const value = map.get(key) ?? create();
  map.set(key, value);
  return value;
}

const newMap = <Value>() => new Map<string, Value>();

function countAnswers(answers: Map<string, EventAnswer>, me: string | undefined): EventAnswers {
  const result: EventAnswers = { yes: 0, maybe: 0, no: 0, mine: (me && answers.get(me)) || null };
  for (const answer of answers.values()) result[answer] += 1;
  return result;
}

function countVotes(choices: Map<string, number>, options: number, me: string | undefined): PollVotes {
  const counts = Array.from({ length: options }, () => 0);
  // The index comes from the sender. With two options, 7, -1 or 0.5 finds no count and is passed
  // over instead of adding an entry.
  for (const index of choices.values()) if (counts[index] !== undefined) counts[index] += 1;
  // `??` keeps a vote for option 0, which `||` would turn into null.
  return { counts, mine: (me === undefined ? undefined : choices.get(me)) ?? null };
}

/** `me` is the member's own author id, if they have written yet. */
export function foldMessages(messages: readonly HiddenGroupMessage[], me?: string): HiddenGroupFold {
  const byId = new Map(messages.map((message) => [message.id, message]));
  // Who reacted, by message and emoji; who answered or voted what, by event or poll.
  const reactors = newMap<Map<string, Set<string>>>();
  const answers = newMap<Map<string, EventAnswer>>();
  const choices = newMap<Map<string, number>>();
  // A pin taken back stays here as false. Setting a key again keeps its place in the map, so
  // `pinned` follows the order in which targets were first named.
  const pins = newMap<boolean>();

  for (const { id, decrypted, kind, target, author, emoji, answer, vote, pinOn } of messages) {
    if (!decrypted || target === null) continue;
    // A message without an author counts as a person of its own, so two such reactions add up
    // instead of cancelling each other.
    const who = author ?? `anon:${id}`;
    // Undefined when the target is not in the list. Answers, votes and pins are then dropped,
    // while reactions are still counted.
    const about = byId.get(target)?.kind;

    if (kind === 'react' && emoji) {
      const standing = entryOf(
        entryOf(reactors, target, newMap<Set<string>>),
        emoji,
        () => new Set<string>(),
      );
      // The same reaction again takes the first one back.
      if (!standing.delete(who)) standing.add(who);
    } else if (kind === 'rsvp' && answer && about === 'event')
      entryOf(answers, target, newMap<EventAnswer>).set(who, answer);
    else if (kind === 'vote' && vote !== null && about === 'poll')
      entryOf(choices, target, newMap<number>).set(who, vote);
    else if (kind === 'pin' && pinOn !== null && about) pins.set(target, pinOn);
  }

  const reactions: HiddenGroupFold['reactions'] = new Map();
  const myReactions: HiddenGroupFold['myReactions'] = new Map();
  for (const [target, emojis] of reactors)
    for (const [emoji, standing] of emojis) {
      // A reaction that everybody took back leaves an empty set behind, which must not appear as a
      // count of 0.
      if (standing.size > 0) entryOf(reactions, target, newMap<number>).set(emoji, standing.size);
      if (me && standing.has(me)) entryOf(myReactions, target, () => new Set<string>()).add(emoji);
    }

  return {
    visible: messages.filter(({ decrypted, kind }) => !decrypted || SHOWN.includes(kind)),
    byId,
    reactions,
    myReactions,
    rsvp: new Map([...answers].map(([id, given]) => [id, countAnswers(given, me)])),
    votes: new Map(
      [...choices].map(([id, chosen]) => [id, countVotes(chosen, byId.get(id)?.poll?.o.length ?? 0, me)]),
    ),
    pinned: [...pins].flatMap(([id, isOn]) => (isOn ? (byId.get(id) ?? []) : [])),
  };
}
