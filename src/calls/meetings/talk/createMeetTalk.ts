import { randomInt } from 'es-toolkit';

import { metaOf, nameOf } from '@/calls/room/ParticipantMeta';
import { createEmitter } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';
import { cutText } from '@/lib/cutText';
import { parseJson, readId, readRecord, readText, type UnknownRecord } from '@/lib/read';
import type { MediaRoom, RoomMessage, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

export interface FloatingReaction {
  id: number;
  emoji: string;
  /** Absent for the member's own. */
  name?: string;
}

export interface MeetChatEntry {
  id: string;
  name: string;
  avatarUrl?: string;
  text: string;
  /** Sent from this phone. */
  me: boolean;
}

export type MeetTalk = ReturnType<typeof createMeetTalk>;

export const REACTIONS = ['👏', '❤️', '😂', '😮', '🎉', '👍'];
export const MAX_TEXT_LENGTH = 2000;

const MAX_REACTIONS = 9;
const MAX_ENTRIES = 200;
const MAX_UNREAD = 99;

/** Names that every version of the app knows. */
const SIGNS = 'meet';
const CHAT = 'cq-meet-chat';
const MODERATION = 'cq-meet-mod';

/** What people in a meeting say beside sound and picture. It lasts as long as the member is in the room. */
export function createMeetTalk(room: MediaRoom) {
  const hands = createStore<ReadonlySet<string>>(new Set());
  const reactions = createStore<readonly FloatingReaction[]>([]);
  const chat = createStore<readonly MeetChatEntry[]>([]);
  const unread = createStore(0);
  const draft = createStore('');
  const floorInvites = createEmitter();
  let nextReaction = 1;
  let isChatOpen = false;

  const own = () => room.participants.get().find(({ isLocal }) => isLocal);

  function raise(identity: string, isUp: boolean) {
    const next = new Set(hands.get());
    if (isUp) next.add(identity);
    else next.delete(identity);
    hands.set(next);
  }

  function float(emoji: string, name?: string) {
    reactions.update((now) => [...now.slice(1 - MAX_REACTIONS), { id: nextReaction++, emoji, name }]);
  }

  function append(entry: MeetChatEntry) {
    chat.update((now) => [...now, entry].slice(-MAX_ENTRIES));
  }

  function hearSign({ t, up, e }: UnknownRecord, sender: RoomParticipant) {
    const emoji = readText(e);
    if (t === 'hand') raise(sender.identity, up === true);
    if (t === 'react' && emoji) float(emoji, nameOf(sender));
  }

  function hearChat({ t, text: sent, id }: UnknownRecord, sender?: RoomParticipant) {
    const text = readText(sent);
    if (t !== 'chat' || !text?.trim()) return;
    append({
      id: `${sender?.identity ?? '?'}-${readId(id) ?? Date.now()}`,
      name: sender ? nameOf(sender) : '',
      avatarUrl: sender && metaOf(sender).avatarUrl,
      text: cutText(text, MAX_TEXT_LENGTH),
      me: false,
    });
    if (!isChatOpen) unread.update((count) => Math.min(MAX_UNREAD, count + 1));
  }

  function hear({ topic, text, sender }: RoomMessage) {
    const message = readRecord(parseJson(text));
    if (topic === SIGNS && sender) hearSign(message, sender);
    if (topic === CHAT) hearChat(message, sender);
    // Anybody can write on the topic, so only the service and the hosts are heeded.
    const isTrusted = !sender || metaOf(sender).admin;
    if (topic === MODERATION && isTrusted && message.t === 'unmute-invite') floorInvites.emit();
  }

  // A lost sign is no loss worth a word.
  const sign = (message: object) => void room.send(SIGNS, JSON.stringify(message)).catch(() => undefined);

  let known = new Set<string>();

  /** Whoever comes, or comes back, has heard of no hand so far. */
  function greet(people: readonly RoomParticipant[]) {
    const hasNewcomer = people.some(({ identity }) => !known.has(identity));
    known = new Set(people.map(({ identity }) => identity));
    const identity = own()?.identity;
    if (hasNewcomer && identity && hands.get().has(identity)) sign({ t: 'hand', up: true });
  }

  function forgetGone(people: readonly RoomParticipant[]) {
    const isGone = (identity: string) => !people.some((person) => person.identity === identity);
    if ([...hands.get()].some(isGone))
      hands.update((now) => new Set([...now].filter((identity) => !isGone(identity))));
  }

  return {
    hands,
    reactions,
    chat,
    unread,
    /** What stands in the chat's field. */
    draft,
    onFloorInvite: floorInvites.subscribe,
    toggleHand() {
      const identity = own()?.identity;
      if (!identity) return;
      const up = !hands.get().has(identity);
      raise(identity, up);
      // One that nobody has seen would wait for ever.
      room.send(SIGNS, JSON.stringify({ t: 'hand', up })).catch(() => raise(identity, !up));
    },
    react(emoji: string) {
      float(emoji);
      sign({ t: 'react', e: emoji });
    },
    dropReaction: (id: number) => reactions.update((now) => now.filter((reaction) => reaction.id !== id)),
    setChatOpen(isOpen: boolean) {
      isChatOpen = isOpen;
      if (isOpen) unread.set(0);
    },
    /** Sends the draft. One that does not go out comes back into the field, and the call rejects. */
    async submitChat() {
      const me = own();
      const text = cutText(draft.get().trim(), MAX_TEXT_LENGTH);
      if (!me || !text) return;
      const id = `${Date.now()}-${randomInt(1_000_000)}`;
      const entry = {
        id: `${me.identity}-${id}`,
        name: nameOf(me),
        avatarUrl: metaOf(me).avatarUrl,
        text,
        me: true,
      };
      append(entry);
      draft.set('');
      try {
        await room.send(CHAT, JSON.stringify({ v: 1, t: 'chat', id, text }));
      } catch (error) {
        chat.update((now) => now.filter((other) => other !== entry));
        draft.update((since) => cutText(since ? `${text}\n${since}` : text, MAX_TEXT_LENGTH));
        throw error;
      }
    },
    /** Listens until the returned function is called. */
    start() {
      greet(room.participants.get());
      const stopHearing = room.onMessage(hear);
      const stops = [room.participants.subscribe(forgetGone), room.participants.subscribe(greet)];
      return () => {
        stopHearing();
        for (const stop of stops) stop();
      };
    },
  };
}
