import { noop } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';

/** When no answer came, `find` looks for what was to be done. It answers `undefined` where that has not happened. */
export async function answerOr<Answer, Found>(
  sending: Promise<Answer>,
  find: () => Promise<Found | undefined>,
): Promise<Answer | Found> {
  try {
    return await sending;
  } catch (error) {
    const found = isRefusal(error) ? undefined : await find().catch(noop);
    if (found === undefined) throw error;
    return found;
  }
}
