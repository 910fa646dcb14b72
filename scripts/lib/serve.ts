/*
 * Looks for a free port by listening on each in turn, by default from 4600 to 4619, and starts the
 * sandbox on the first that works.
 */
import { once } from 'node:events';
import { createServer } from 'node:net';

import { startSandbox } from '../../sandbox/server.ts';
import { fail } from './run.ts';

const FIRST_PORT = Number(process.env.PORT ?? 4600);
const PORTS_TO_TRY = 20;

async function isFree(port: number): Promise<boolean> {
  const probe = createServer().listen(port, '127.0.0.1');
  // once() rejects if the probe emits an error, so whatever prevents listening counts as not free.
  const free = await once(probe, 'listening').then(
    () => true,
    () => false,
  );
  // The probe has to let go of the port before the sandbox can take it.
  if (free) await once(probe.close(), 'close');
  return free;
}

/** Starts the sandbox on its usual port, or on the next free one. */
export async function serveSandbox(staticDir?: string) {
  for (let port = FIRST_PORT; port < FIRST_PORT + PORTS_TO_TRY; port += 1) {
    if (await isFree(port)) return { ...(await startSandbox({ port, staticDir })), port };
    console.log(`  Port ${port} is in use; trying the next.`);
  }
  return fail(`No free port from ${FIRST_PORT} on. Name another in PORT.`);
}
