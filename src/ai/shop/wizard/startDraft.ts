import { type AiStoreRequest, ZibboAi } from '@/ai/shop/client/ZibboAi';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';

const drafts = createMaker({
  kind: 'ai-store',
  list: (_: AiStoreRequest, read) => ZibboAi.drafts(undefined, read),
  create: (request) => ZibboAi.createDraft(request),
  // Whatever was answered since can be put right in the draft itself.
  edit: async (draft) => draft,
  traceOf: ({ mode }) => ({ mode }),
  isIt: (draft, _, { mode }) => mayHold(draft, { mode }),
  madeAt: ({ createdAt }) => createdAt,
});

/** Starts a generation, which may be paid for. Until its draft is opened, the next start looks for it first. */
export const startDraft = drafts.begin('ai-store');

export const noteDraftSeen = (id: string) => drafts.noteSeen([id]);
