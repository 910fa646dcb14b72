/*
 * Boots the sandbox within the current process and hands back its address and a way to stop it.
 * Topic modules are imported first, because importing them is what registers their routes; the app
 * is created after that. One HTTP server then carries both the app and Socket.IO, bound to the
 * loopback address. The origin can be set only once the server listens, since port 0 leaves the
 * choice of port to the system.
 */
import { once } from 'node:events';
import { globSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { getRequestListener } from '@hono/node-server';
import { Server } from 'socket.io';

import './controls/routes.ts';
import { attachLiveQueries } from './documents/attachLiveQueries.ts';
import { allowLoopback } from './http/allowLoopback.ts';
import { createApp } from './http/createApp.ts';
import { isLoopback, setOrigin } from './kit/address.ts';
import { attachMediaRooms } from './kit/mediaRooms.ts';
import { attachDevices } from './kit/push.ts';
import { attachMemberSockets } from './kit/socket.ts';
import { resetState } from './kit/state.ts';

export interface Sandbox {
  url: string;
  close: () => Promise<void>;
}

const HOST = '127.0.0.1';

async function loadTopics(): Promise<void> {
  const files = globSync('topics/**/*.ts', { cwd: import.meta.dirname }).filter(
    (file) => !file.endsWith('.test.ts'),
  );
  // Sorting makes the order in which topics register the same on every file system, and awaiting
  // each import keeps to it.
  for (const file of files.toSorted()) await import(new URL(file, import.meta.url).href);
}

/** Starts a freshly seeded sandbox. Its state lives in modules, so a process runs one at a time. */
export async function startSandbox({
  port = 0,
  staticDir,
  isTest = false,
}: { port?: number; staticDir?: string; isTest?: boolean } = {}): Promise<Sandbox> {
  await loadTopics();
  const answer = getRequestListener(createApp(staticDir).fetch, { overrideGlobalObjects: false });
  // An idle connection that the server closes can race with a client's next request.
  const server = createServer(
    { keepAliveTimeout: 0 },
    allowLoopback((request, response) => void answer(request, response)),
  );
  const io = new Server(server, {
    serveClient: false,
    cors: { origin: true },
    // Clients that send no Origin header are let in; a page must come from a loopback origin.
    allowRequest: ({ headers: { origin } }, decide) => decide(null, !origin || isLoopback(origin)),
  });
  attachMemberSockets(io);
  attachDevices(io);
  attachLiveQueries(io);
  attachMediaRooms(io, { isTest });

  // A port that is already taken emits an error, which makes once reject, so the start fails
  // instead of hanging.
  await once(server.listen(port, HOST), 'listening');
  const url = `http://${HOST}:${(server.address() as AddressInfo).port}`;
  setOrigin(url);
  resetState();

  return {
    url,
    async close() {
      resetState();
      // Closing Socket.IO also closes the HTTP server, which waits for open connections. They are
      // cut before the await, or it could hang.
      const closed = io.close();
      server.closeAllConnections();
      await closed;
    },
  };
}
