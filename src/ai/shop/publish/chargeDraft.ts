import type { AiStoreDraft } from '@/ai/shop/client/AiStoreDraft';
import { ZibboAi } from '@/ai/shop/client/ZibboAi';
import { isRefusal } from '@/core/http/readFailure';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';

/** What a draft that cost nothing was charged. */
export const FREE = 'free';

export const isPaid = ({ charged }: Pick<AiStoreDraft, 'charged'>) =>
  charged !== '' && charged !== 'refunded';

/** Takes the price of a draft. When the answer is lost, the draft itself tells whether it was paid. */
export async function chargeDraft(draftId: string, payWith?: BalanceToken): Promise<void> {
  try {
    await ZibboAi.charge(draftId, payWith);
  } catch (error) {
    if (isRefusal(error)) throw error;
    const draft = await ZibboAi.draft(draftId).catch(() => undefined);
    if (!draft || !isPaid(draft)) throw error;
  }
}
