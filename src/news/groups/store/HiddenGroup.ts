/** A group as this phone knows it. Nobody else can give back what is lost of it. */
export interface HiddenGroup {
  groupPublicId: string;
  name: string;
  /** Every key that this phone holds, by its epoch. */
  keys: Record<number, string>;
  /** Of the key that new messages are sealed with. */
  keyEpoch: number;
  /** Proves the membership to the server. */
  memberToken: string;
  /** In milliseconds. */
  addedAt: number;
  /** Who the member is inside this group, made at their first message. */
  me?: string;
  city?: string;
  showCity?: boolean;
  /** The question for the city has been answered. */
  hasSeenCityHint?: boolean;
}

export interface HiddenGroupMedia {
  blob: string;
  /** Base64 of the file's own key. */
  key: string;
  kind: 'image' | 'video';
  mime: string;
  name: string;
  /** In bytes, as the sender says. */
  size?: number;
  w?: number;
  h?: number;
  /** In seconds. */
  dur?: number;
  /** A small preview as a "data:image/" address. */
  thumb?: string;
}

export interface HiddenGroupEvent {
  title: string;
  start: string;
  end: string | null;
  place: string | null;
  desc: string | null;
}

export interface HiddenGroupPoll {
  /** The question. */
  q: string;
  /** The options. */
  o: string[];
}

export type EventAnswer = 'yes' | 'maybe' | 'no';

/** What a member sends. `re` is the id of the message that it answers, and `t` of the one that it is about. */
export type HiddenGroupPayload = { re: string | null } & (
  | { k: 'text'; text: string; alias?: string | null }
  | { k: 'media'; media: HiddenGroupMedia; text: string }
  | { k: 'event'; ev: HiddenGroupEvent }
  | { k: 'rsvp'; t: string; a: EventAnswer }
  | { k: 'react'; t: string; e: string }
  | { k: 'pin'; t: string; on: boolean }
  | { k: 'poll'; poll: HiddenGroupPoll }
  | { k: 'vote'; t: string; i: number }
);

export type MessageKind = HiddenGroupPayload['k'];

/** A message as the server lists it. */
export interface HiddenGroupRow {
  /** Also the point to read on from. */
  id: string;
  ciphertext: string;
  keyEpoch: number;
  createdAt?: string;
}

export interface HiddenGroupMessage {
  id: string;
  createdAt?: string;
  /** Whether it opened with a key of this phone. */
  decrypted: boolean;
  kind: MessageKind;
  text: string;
  alias: string | null;
  sentAt: number | null;
  country: string | null;
  city: string | null;
  author: string | null;
  replyTo: string | null;
  target: string | null;
  media: HiddenGroupMedia | null;
  event: HiddenGroupEvent | null;
  answer: EventAnswer | null;
  emoji: string | null;
  pinOn: boolean | null;
  poll: HiddenGroupPoll | null;
  vote: number | null;
}
