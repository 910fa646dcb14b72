import { noop } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';
import { type Id, sameId } from '@/lib/sameId';

interface Options {
  /** Also looks after a refusal, which may mean that a colleague or another phone has done it already. */
  afterRefusal?: boolean;
}

/** When no answer came, `find` looks for what was to be done. It answers `undefined` where that has not happened. */
export async function answerOr<Answer, Found>(
  sending: Promise<Answer>,
  find: () => Promise<Found | undefined>,
  { afterRefusal = false }: Options = {},
): Promise<Answer | Found> {
  try {
    return await sending;
  } catch (error) {
    const found = isRefusal(error) && !afterRefusal ? undefined : await find().catch(noop);
    if (found === undefined) throw error;
    return found;
  }
}

/**
 * For a removal: when no answer came, it counts as done if what is left lacks the id. `fetchLeft` reads all there is, with
 * `requireList`, so that a list that could not be read does not pass for an empty one.
 */
export const answerOrGone = (
  removal: Promise<unknown>,
  id: Id,
  fetchLeft: () => Promise<readonly { id: Id }[]>,
): Promise<unknown> =>
  answerOr(removal, async () => {
    const left = await fetchLeft();
    return left.some((item) => sameId(item.id, id)) ? undefined : true;
  });
