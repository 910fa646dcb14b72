import type { AiStoreDraft } from '@/ai/shop/client/AiStoreDraft';
import { type AiStoreRequest, ZibboAi } from '@/ai/shop/client/ZibboAi';
import { CodedError } from '@/core/http/CodedError';
import { codeOf, isRefusal } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';

/** The drafts that were there before a start whose answer never came. */
const unsettled = createAccountStore<readonly string[] | null>(() => null);

const findNew = (drafts: readonly AiStoreDraft[], before: readonly string[] | null) =>
  before ? drafts.find(({ id }) => !before.includes(id)) : undefined;

/** Once the seller has found the draft of a lost start, the next start is a new one. */
export const noteDraftSeen = (id: string) =>
  unsettled.update((before) => (before?.includes(id) ? before : null));

/**
 * Starts a generation, which may be paid for. The service knows no request ids, so a start whose answer was lost is
 * looked for among the drafts, at once and before another start.
 */
export async function startDraft(request: AiStoreRequest): Promise<AiStoreDraft> {
  const drafts = await ZibboAi.drafts().catch((cause: unknown) => {
    // Nothing was sent yet, so this is a plain refusal.
    throw new CodedError(codeOf(cause));
  });
  const earlier = findNew(drafts, unsettled.get());
  if (earlier) {
    unsettled.set(null);
    return earlier;
  }
  const before = drafts.map(({ id }) => id);
  unsettled.set(before);
  try {
    const draft = await ZibboAi.createDraft(request);
    unsettled.set(null);
    return draft;
  } catch (error) {
    const isSettled = isRefusal(error);
    const late = isSettled ? undefined : findNew(await ZibboAi.drafts().catch(() => []), before);
    if (isSettled || late) unsettled.set(null);
    if (!late) throw error;
    return late;
  }
}
