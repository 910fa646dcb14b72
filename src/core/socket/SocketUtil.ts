import { io, type Socket } from 'socket.io-client';

import { SocketBaseUrl } from '@/core/http/baseUrls';
import { hostOf } from '@/core/http/isCorvantaOwnedUrl';
import { showAccountSuspended } from '@/core/session/accountClosure';
import { isUsableToken, nameDifferentUsers } from '@/core/session/jwt';
import { getAuthTokenAsync, onSessionTokenChange } from '@/core/session/sessionTokens';
import type { Unsubscribe } from '@/lib/createEmitter';
import { line } from '@/lib/line';

import type { ClientEvents, ServerEvents } from './socketEvents';

const RECONNECTION_DELAY_MS = 500;
const SOCKET_HOST = hostOf(SocketBaseUrl);

type ServerEvent = keyof ServerEvents;
type Handler = (payload: unknown) => void;

let socket: Socket | null = null;
/** Grows with every `connect` and `disconnect`, so that a `connect` that waited knows it was overtaken. */
let turn = 0;
/** The session got a new token while the connection stood or was being made, so a refusal may be of the old one. */
let isRenewedOnTheWay = false;
const persistent = new Map<ServerEvent, Set<Handler>>();

function open(token: string): Socket {
  const opened = io(SocketBaseUrl, {
    transports: ['websocket'],
    reconnectionDelay: RECONNECTION_DELAY_MS,
    query: { authToken: token },
    // A cached manager would bring back the query, and with it the token, of an earlier account.
    forceNew: true,
  });

  opened.on('connect', () => line.noteHeard(SOCKET_HOST));
  opened.on('disconnect', () => line.noteLost(SOCKET_HOST));
  opened.on('connect_error', () => {
    // After a start in a tunnel there is nothing to disconnect.
    if (opened.active) return line.noteLost(SOCKET_HOST);
    if (!isRenewedOnTheWay) return;
    isRenewedOnTheWay = false;
    opened.connect();
  });
  for (const [event, handlers] of persistent) {
    for (const handler of handlers) opened.on(event, handler);
  }
  opened.on('ACCOUNT_SUSPENDED', () => void showAccountSuspended());
  opened.on('error', (error: unknown) => {
    if (JSON.stringify(error ?? '').includes('USER_DISABLED')) void showAccountSuspended();
  });
  return opened;
}

function disconnect() {
  turn += 1;
  socket?.disconnect();
  socket = null;
}

/** Replaces the connection. Without a usable `token` it takes the session's; with neither it opens nothing. */
async function connect(token?: string | null) {
  disconnect();
  const ownTurn = turn;
  const authToken = isUsableToken(token) ? token : await getAuthTokenAsync();
  if (authToken && turn === ownTurn) socket = open(authToken);
}

/** Hears an event until the next `connect`; without a connection it does nothing. */
function on(event: ServerEvent, handler: Handler) {
  if (!socket?.listeners(event).includes(handler)) socket?.on(event, handler);
}

function off(event: ServerEvent, handler: Handler) {
  socket?.off(event, handler);
}

/** Hears an event on this and every later connection, until the returned function is called. */
function listen(event: ServerEvent, handler: Handler): Unsubscribe {
  const handlers = persistent.get(event) ?? new Set();
  persistent.set(event, handlers.add(handler));
  on(event, handler);

  return () => {
    handlers.delete(handler);
    off(event, handler);
  };
}

/** Without a connection the event is dropped. The service expects two values, with null for an absent one. */
function emit<Event extends keyof ClientEvents>(event: Event, ...values: ClientEvents[Event]) {
  const [payload = null, extra = null]: unknown[] = values;
  socket?.emit<string>(event, payload, extra);
}

function removeAllListeners() {
  socket?.removeAllListeners();
}

/** After a "connect_error": the service answered and said no, so the library will not try again. */
const isRefused = () => socket?.active === false;

const isConnected = () => socket?.connected === true;

/** A connection never outlives its member's session, and reconnects with the session's latest token. */
function followSession(token: string | null) {
  if (!token || nameDifferentUsers(token, socket?.io.opts.query?.authToken)) return disconnect();
  if (!socket) return;

  socket.io.opts.query = { authToken: token };
  isRenewedOnTheWay = socket.active;
  // The library stops trying once the service has refused a token.
  if (!socket.active) socket.connect();
}

onSessionTokenChange(({ token }) => followSession(token));

/** The app's one connection to the real-time service. */
export const SocketUtil = {
  connect,
  disconnect,
  listen,
  on,
  off,
  emit,
  subscribe: emit,
  isRefused,
  isConnected,
  removeAllListeners,
};
