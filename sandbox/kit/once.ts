import { createState } from './state.ts';

const answers = createState(() => new Map<string, unknown>());

/** Does `work` once for each key (a route, a member and a request id, say); a repeat gets the first answer. A refusal is not remembered. */
export function once(key: readonly (string | number)[], work: () => unknown): unknown {
  const id = JSON.stringify(key);
  if (!answers().has(id)) answers().set(id, structuredClone(work()));
  return answers().get(id);
}
