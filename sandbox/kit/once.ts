import { createState } from './state.ts';

const answers = createState(() => new Map<string, Promise<unknown>>());

/** Does `work` once for each key (a route, a member and a request id, say); a repeat gets the first answer. A refusal is not remembered. */
export function once(key: readonly (string | number)[], work: () => unknown): Promise<unknown> {
  const id = JSON.stringify(key);
  const remembered = answers();
  // A copy, so that the answer stays what it was when the state behind it moves on.
  const answer = remembered.get(id) ?? Promise.resolve(work()).then((result) => structuredClone(result));
  remembered.set(id, answer);
  answer.catch(() => remembered.delete(id));
  return answer;
}
