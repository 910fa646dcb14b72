import { spawn, type SpawnOptions } from 'node:child_process';
import { once } from 'node:events';

export const EXPO_ENV = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

export function step(title: string) {
  console.log(`\n▸ ${title}`);
}

export function fail(message: string): never {
  console.error(`\n✖ ${message}`);
  process.exit(1);
}

type Options = Omit<SpawnOptions, 'env'> & { env?: Record<string, string> };

/** Runs a command in the foreground, and tells whether it succeeded. */
export async function succeeds(command: string, args: string[], { env, ...options }: Options = {}) {
  const child = spawn(command, args, {
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, ...env },
    ...options,
  });
  // A script that fails ends what still runs beside it.
  const end = () => child.kill();
  process.once('exit', end);
  const [status] = await once(child, 'exit');
  process.off('exit', end);
  return status === 0;
}

/** Runs a command in the foreground, and ends this script when it fails. */
export async function run(command: string, args: string[], options?: Options) {
  if (!(await succeeds(command, args, options))) fail(`${[command, ...args].join(' ')} failed`);
}
