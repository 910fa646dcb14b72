import { randomUUID } from 'node:crypto';

import type { Namespace, Server, Socket } from 'socket.io';

import type { CloseReason } from '@/platform/mediaRoom/MediaRoom';
import type { REFUSED, RosterEntry } from '@/platform/mediaRoom/openSandboxRoom';

import { sandboxUrl } from './address.ts';
import { fieldsOf } from './fields.ts';
import { createState, later, onReset } from './state.ts';

type TrackStates = Pick<RosterEntry, 'microphone' | 'camera' | 'screen' | 'speaking'>;

/** Who may enter a room, and as whom. */
export interface Guest {
  identity: string;
  name: string;
  metadata?: object;
  /** Sends sound and pictures. A live's viewers don't. */
  publishes?: boolean;
}

interface Person extends RosterEntry {
  socket?: Socket;
}

interface Event {
  room: string;
  identity: string;
  kind: 'joined' | 'left';
}

/** People hear somebody's first words before they hear of them, and an offer after both. */
const NEWS_MS = 150;
/** How long somebody has to come back after their line was cut. */
const RETURN_MS = 20_000;

/** For any other reason the client tries again. */
const UNKNOWN: typeof REFUSED = 'unknown_ticket';
const EVERYBODY = '';
/** They have left by themselves, or were sent away. Whoever goes otherwise has lost the line. */
const GOODBYES = ['client namespace disconnect', 'server namespace disconnect'];

const SILENT: TrackStates = { microphone: false, camera: false, screen: false, speaking: false };

const state = createState(() => ({
  tickets: new Map<string, { room: string; guest: Guest }>(),
  /** In the order in which they came. */
  rooms: new Map<string, Person[]>(),
  /** Whose messages are refused, also after they have come back. */
  silenced: new Set<string>(),
  /** Whose line is cut, by identity. */
  cut: new Set<string>(),
}));
const listeners = new Set<(event: Event) => void>();
let namespace: Namespace | undefined;
let isTest = false;

onReset(() => namespace?.disconnectSockets(true));

const placeOf = (room: string, identity: string) => `${room} ${identity}`;

const peopleOf = (room: string) => {
  const people = state().rooms.get(room) ?? [];
  state().rooms.set(room, people);
  return people;
};

const rosterOf = (room: string) => peopleOf(room).map(({ socket: _, ...entry }) => entry);

function tellRoster(room: string): void {
  const roster = rosterOf(room);
  for (const { socket } of peopleOf(room)) later(NEWS_MS, () => socket?.emit('roster', roster));
}

function drop(room: string, person: Person): void {
  const people = peopleOf(room);
  if (!people.includes(person)) return;
  people.splice(people.indexOf(person), 1);
  tellRoster(room);
  for (const listener of listeners) listener({ room, identity: person.identity, kind: 'left' });
}

function sendAway(room: string, person: Person, reason: CloseReason): void {
  person.socket?.emit('closed', reason);
  drop(room, person);
}

function seat(room: string, guest: Guest, details: Partial<Person>): Person {
  const { identity, name, metadata = {}, publishes = true } = guest;
  const earlier = peopleOf(room).find((person) => person.identity === identity);
  // One place for each member, who may have come back on another phone.
  if (earlier && !earlier.isAway) sendAway(room, earlier, 'lost');
  const person: Person = {
    ...SILENT,
    session: randomUUID(),
    identity,
    name,
    metadata: JSON.stringify(metadata),
    publishes,
    ...details,
  };
  const people = peopleOf(room);
  if (earlier?.isAway) people.splice(people.indexOf(earlier), 1);
  people.push(person);
  person.socket?.emit('roster', rosterOf(room));
  tellRoster(room);
  if (!earlier?.isAway) for (const listener of listeners) listener({ room, identity, kind: 'joined' });
  return person;
}

/** Under test nothing may leave the machine, so the phones hear of no other way to each other. */
const mayPass = (signal: unknown) => {
  const candidate = fieldsOf(fieldsOf(signal).optional.record('candidate')?.raw).optional.text('candidate');
  return !isTest || !candidate || candidate.split(' ')[4] === '127.0.0.1';
};

function welcome(socket: Socket): void {
  const ticket = state().tickets.get(String(socket.handshake.auth.token));
  if (!ticket) return void socket.disconnect(true);
  const { room, guest } = ticket;
  const me = seat(room, guest, { session: socket.id, socket });

  socket.on('state', (next: unknown) => {
    const { optional: fields } = fieldsOf(next);
    for (const track of ['microphone', 'camera', 'screen', 'speaking'] as const) {
      me[track] = me.publishes && (fields.flag(track) ?? false);
    }
    tellRoster(room);
  });
  socket.on('signal', (session: unknown, signal: unknown) => {
    const other = peopleOf(room).find((person) => person.session === session);
    if (mayPass(signal)) later(NEWS_MS, () => other?.socket?.emit('signal', socket.id, signal));
  });
  socket.on('data', (message: unknown, answer: (isSent: boolean) => void) => {
    const { topic, text } = fieldsOf(message).raw;
    if (state().silenced.has(placeOf(room, me.identity))) return answer(false);
    for (const { socket: other } of peopleOf(room))
      if (other !== socket) other?.emit('data', { topic, text, from: me.identity });
    answer(true);
  });
  socket.on('disconnect', (reason) => {
    if (GOODBYES.includes(reason)) return drop(room, me);
    Object.assign(me, { isAway: true, socket: undefined });
    tellRoster(room);
    later(RETURN_MS, () => drop(room, me));
  });
}

/**
 * Cuts a member's line to the rooms, or everybody's. As with a real one nothing says goodbye. Until it is restored they
 * don't get in, and then they come back one by one.
 */
export function cutLines(identity = EVERYBODY): void {
  state().cut.add(identity);
  for (const people of state().rooms.values())
    for (const { socket, ...person } of Array.from(people))
      if (identity === EVERYBODY || person.identity === identity) socket?.conn.close();
}

export const restoreLines = () => state().cut.clear();

export function attachMediaRooms(io: Server, options: { isTest: boolean }): void {
  ({ isTest } = options);
  namespace = io.of('/media');
  namespace.use(({ handshake }, next) => {
    const ticket = state().tickets.get(String(handshake.auth.token));
    if (!ticket) return next(new Error(UNKNOWN));
    const isCut = [EVERYBODY, ticket.guest.identity].some((identity) => state().cut.has(identity));
    next(isCut ? new Error('no_line') : undefined);
  });
  namespace.on('connection', welcome);
}

/** The address of a room, and the leave to enter it. */
export function admitToRoom(room: string, guest: Guest): { url: string; token: string } {
  const token = randomUUID();
  state().tickets.set(token, { room, guest });
  return { url: sandboxUrl('/media'), token };
}

/** Somebody who is only pretended, and plays a film in place of a camera, if they send pictures at all. */
export function seatPretender(room: string, guest: Guest, clip: string): void {
  const { publishes = true } = guest;
  seat(room, guest, { clip, camera: publishes, microphone: publishes });
}

export const peopleIn = (room: string): readonly Readonly<RosterEntry>[] => peopleOf(room);

/** As on a real server, it opens anew for whoever had no line then, and comes back. */
export function closeRoom(room: string): void {
  for (const person of Array.from(peopleOf(room))) sendAway(room, person, 'ended');
}

function personIn(room: string, identity: string): Person | undefined {
  return peopleOf(room).find((person) => person.identity === identity);
}

export function removeFromRoom(room: string, identity: string): void {
  for (const [token, { guest, ...ticket }] of state().tickets)
    if (ticket.room === room && guest.identity === identity) state().tickets.delete(token);
  const person = personIn(room, identity);
  if (person) sendAway(room, person, 'removed');
}

/** Turns one microphone off, or everybody's but the given one's. */
export function muteInRoom(room: string, { only, except }: { only?: string; except?: string }): void {
  for (const person of peopleOf(room)) {
    if (person.identity === except || (only && person.identity !== only)) continue;
    Object.assign(person, { microphone: false, speaking: false });
    person.socket?.emit('mute');
  }
  tellRoster(room);
}

/** Refuses whatever a member sends to the others, or takes it again. */
export function silenceInRoom(room: string, identity: string, on: boolean): void {
  const { silenced } = state();
  if (on) silenced.add(placeOf(room, identity));
  else silenced.delete(placeOf(room, identity));
}

/** What the service itself says, to everybody or to one. `from` names somebody who is not in the list. */
export function tellRoom(room: string, topic: string, message: object, to?: string): void {
  for (const { identity, socket } of peopleOf(room)) {
    if (!to || identity === to) socket?.emit('data', { topic, text: JSON.stringify(message) });
  }
}

export function onRoomEvent(listener: (event: Event) => void): void {
  listeners.add(listener);
}
