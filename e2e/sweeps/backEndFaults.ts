/*
 * Puts the sandbox's back end out of order on purpose. Each fault sets up one kind of bad answer
 * for a path pattern, and the function at the end applies it under every base path in turn.
 */
import type { SandboxControls } from '../../sandbox/controls/client.ts';

type Fault = (sandbox: SandboxControls, target: string) => Promise<void>;

const BASES = ['api', 'market', 'rewards', 'ext'];
export const BACK_END = new RegExp(`:\\d+/(${BASES.join('|')})/`);
const ALWAYS = { times: Infinity };

export const REFUSALS = {
  'status 500': (sandbox, target) => sandbox.fail(target, ALWAYS),
  'a dropped connection': (sandbox, target) => sandbox.drop(target, ALWAYS),
} satisfies Record<string, Fault>;

export const FAULTS = {
  ...REFUSALS,
  'an answer of null': (sandbox, target) => sandbox.answer(target, null, ALWAYS),
  'an empty answer': (sandbox, target) => sandbox.answer(target, {}, ALWAYS),
  'members of the wrong type': (sandbox, target) => sandbox.scramble(target, ALWAYS),
} satisfies Record<string, Fault>;

/** Lasts until `sandbox.restore()`. */
export async function breakBackEnd(sandbox: SandboxControls, fault: Fault) {
  // Lifts the fault set before, so that two kinds never mix.
  await sandbox.restore();
  for (const base of BASES) await fault(sandbox, `/${base}/*`);
}
