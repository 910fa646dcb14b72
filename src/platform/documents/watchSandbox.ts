/*
 * Multiplexes live queries over one shared socket. Each watch gets a number that travels with its
 * messages, and results and refusals find their callback by it. The first watch opens the line,
 * and stopping the last one closes it.
 */
import { io, type Socket } from 'socket.io-client';

import { sandboxOrigin } from '@/env';

interface Watch {
  target: object;
  onResult: (json: string) => void;
  onError?: (error: Error) => void;
}

const watches = new Map<number, Watch>();
let socket: Socket | undefined;
let lastId = 0;

function connect(): Socket {
  const line = io(`${sandboxOrigin}/documents`, {
    transports: ['websocket'],
    forceNew: true,
    reconnection: process.env.NODE_ENV !== 'test',
  });
  // Runs after a reconnection too, when the watches have to be sent again.
  line.on('connect', () => watches.forEach(({ target }, id) => line.emit('watch', id, target)));
  line.on('result', (id: number, json: string) => watches.get(id)?.onResult(json));
  line.on('refused', (id: number, reason: string) => watches.get(id)?.onError?.(new Error(reason)));
  return line;
}

/** A live query of the sandbox's database. All share one line, which is open while there is any. */
export function watchSandbox(watch: Watch): () => void {
  const id = ++lastId;
  watches.set(id, watch);
  socket ??= connect();
  // While the line is still opening, the connect handler sends this watch. Emitting here as well
  // would send it twice, since the client buffers.
  if (socket.connected) socket.emit('watch', id, watch.target);

  return () => {
    watches.delete(id);
    socket?.emit('unwatch', id);
    if (watches.size > 0) return;
    socket?.close();
    socket = undefined;
  };
}
