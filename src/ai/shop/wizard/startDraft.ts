import type { AiStoreDraft } from '@/ai/shop/client/AiStoreDraft';
import { type AiStoreRequest, ZibboAi } from '@/ai/shop/client/ZibboAi';
import { createOnce, noteSeen } from '@/core/payment/createOnce';

const KIND = 'ai-store';

export const noteDraftSeen = (id: string) => noteSeen(KIND, [id]);

/** Starts a generation, which may be paid for. */
export const startDraft = (request: AiStoreRequest): Promise<AiStoreDraft> =>
  createOnce({
    kind: KIND,
    isCautious: true,
    fetchAll: () => ZibboAi.drafts(),
    create: () => ZibboAi.createDraft(request),
  });
