import { metaOf } from '@/calls/room/ParticipantMeta';
import { createStore } from '@/lib/createStore';
import { cutText } from '@/lib/cutText';
import { parseJson, readNumber, readRecord, readText, type UnknownRecord } from '@/lib/read';
import type { MediaRoom, RoomMessage, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

export interface LiveChatMessage {
  user: string;
  text: string;
}

export interface LiveChatEntry extends LiveChatMessage {
  id: string;
}

export interface LiveHeart {
  id: number;
  emoji: string;
}

/** A gift as everybody in the room sees it. */
export interface LiveGiftEvent {
  id: number;
  emoji: string;
  from: { username: string };
  name: string;
  quantity: number;
}

export type LiveTalk = ReturnType<typeof createLiveTalk>;

export const LIVE_REACTIONS = ['❤️', '😂', '😍', '🔥', '👏', '😮', '😢', '🎉', '💯', '🙌'] as const;
export const MAX_TEXT_LENGTH = 200;

const HEART = LIVE_REACTIONS[0];
const OLDER_KEPT = 40;
const MAX_HEARTS = 30;
const MAX_GIFTS = 10;

/** Chat messages have no topic, which every version of the app knows. */
const CHAT = '';
const SIGNS = 'live';

export const toReaction = (emoji: unknown) => LIVE_REACTIONS.find((known) => known === emoji) ?? HEART;

/** Anybody can write any name into a message, so the room's own word for the sender counts. */
const senderName = (sender: RoomParticipant | undefined, claimed: unknown) =>
  (sender && (metaOf(sender).username ?? readText(sender.name))) ?? readText(claimed) ?? '';

/** What the people of a live say and throw in. */
export function createLiveTalk(room: MediaRoom, username: string) {
  const chat = createStore<readonly LiveChatEntry[]>([]);
  const draft = createStore('');
  const hearts = createStore<readonly LiveHeart[]>([]);
  /** The first one shows, and the others wait for their turn. */
  const gifts = createStore<readonly LiveGiftEvent[]>([]);
  let nextId = 1;

  const append = (entry: LiveChatEntry) => chat.update((now) => [...now.slice(-OLDER_KEPT), entry]);

  const float = (emoji: unknown) =>
    hearts.update((now) => [...now.slice(1 - MAX_HEARTS), { id: nextId++, emoji: toReaction(emoji) }]);

  function showGift(gift: Omit<LiveGiftEvent, 'id'>) {
    gifts.update((now) => (now.length < MAX_GIFTS ? [...now, { ...gift, id: nextId++ }] : now));
  }

  function hearChat({ user, text }: UnknownRecord, sender?: RoomParticipant) {
    const said = readText(text);
    if (!said?.trim()) return;
    append({
      id: `${sender?.identity ?? ''}-${nextId++}`,
      user: senderName(sender, user),
      text: cutText(said, MAX_TEXT_LENGTH),
    });
  }

  function hearSign({ t, e, name, quantity, user }: UnknownRecord, sender?: RoomParticipant) {
    const emoji = readText(e);
    if (!emoji) return;
    if (t === 'react') float(emoji);
    if (t === 'gift') {
      showGift({
        emoji,
        name: readText(name) ?? '',
        quantity: readNumber(quantity) ?? 1,
        from: { username: senderName(sender, user) },
      });
    }
  }

  function hear({ topic, text, sender }: RoomMessage) {
    const message = readRecord(parseJson(text));
    if (topic === CHAT) hearChat(message, sender);
    if (topic === SIGNS) hearSign(message, sender);
  }

  // A lost sign is no loss worth a word.
  const sign = (message: object) => void room.send(SIGNS, JSON.stringify(message)).catch(() => undefined);

  return {
    chat,
    /** What stands in the chat's field. */
    draft,
    hearts,
    gifts,
    react(emoji: string = HEART) {
      float(emoji);
      sign({ t: 'react', e: emoji });
    },
    dropHeart: (id: number) => hearts.update((now) => now.filter((heart) => heart.id !== id)),
    /** Tells everybody of a gift that has been paid. */
    announceGift({ emoji, name }: { emoji: string; name: string }) {
      showGift({ emoji, name, quantity: 1, from: { username } });
      sign({ t: 'gift', e: emoji, name, quantity: 1, user: username });
    },
    dropGift: (id: number) => gifts.update((now) => now.filter((gift) => gift.id !== id)),
    /** Sends the draft. One that does not go out comes back into the field, and the call rejects. */
    async submit() {
      const text = cutText(draft.get().trim(), MAX_TEXT_LENGTH);
      if (!text) return;
      const entry = { id: String(Date.now()), user: username, text };
      append(entry);
      draft.set('');
      try {
        await room.send(CHAT, JSON.stringify({ user: username, text } satisfies LiveChatMessage));
      } catch (error) {
        chat.update((now) => now.filter((other) => other !== entry));
        draft.update((since) => cutText(since ? `${text} ${since}` : text, MAX_TEXT_LENGTH));
        throw error;
      }
    },
    /** Listens until the returned function is called. */
    start: () => room.onMessage(hear),
  };
}
