import type { Server, Socket } from 'socket.io';

import { type Member } from '../world/members.ts';
import { memberOfToken } from '../world/sessions.ts';
import { type Fields, fieldsOf } from './fields.ts';
import { Refusal } from './refuse.ts';
import { onReset } from './state.ts';

type Handler = (event: { me: Member; payload: Fields }) => void;

const handlers: { event: string; handle: Handler }[] = [];
let server: Server | undefined;

// Their tokens die with the world that issued them.
onReset(() => server?.disconnectSockets(true));

const roomOf = (memberId: number) => `member:${memberId}`;

/** Hears an event that a signed-in app sends. "connect" and "disconnect" can be heard too. */
export function onSocket(event: string, handle: Handler): void {
  handlers.push({ event, handle });
}

export function emitTo(memberIds: number | readonly number[], event: string, payload?: unknown): void {
  for (const id of [memberIds].flat()) server?.to(roomOf(id)).emit(event, payload);
}

export function emitToAll(event: string, payload?: unknown): void {
  server?.emit(event, payload);
}

export const isConnected = (memberId: number) => server?.sockets.adapter.rooms.has(roomOf(memberId)) ?? false;

/** Cuts the line as a bad network would, so the app reconnects by itself. */
export function dropConnections(memberId: number): void {
  for (const socket of server?.sockets.sockets.values() ?? []) {
    if (socket.rooms.has(roomOf(memberId))) socket.conn.close();
  }
}

function dispatch(me: Member, event: string, payload?: unknown): void {
  for (const handler of handlers.filter((candidate) => candidate.event === event)) {
    try {
      handler.handle({ me, payload: fieldsOf(payload) });
    } catch (error) {
      // An event has no answer to carry a refusal.
      if (!(error instanceof Refusal)) console.error(error);
    }
  }
}

const memberOfSocket = (socket: Socket) => memberOfToken(String(socket.handshake.query.authToken));

export function attachMemberSockets(io: Server): void {
  server = io;
  io.use((socket, next) => next(memberOfSocket(socket) ? undefined : new Error('stale_session')));
  io.on('connection', (socket) => {
    const me = memberOfSocket(socket);
    if (!me) return;
    void socket.join(roomOf(me.id));
    socket.onAny((event: string, payload: unknown) => dispatch(me, event, payload));
    socket.on('disconnect', () => dispatch(me, 'disconnect'));
    dispatch(me, 'connect');
  });
}
