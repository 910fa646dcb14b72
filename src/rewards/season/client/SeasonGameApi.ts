import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { isRefusal } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { getStrings } from '@/i18n/useStrings';
import { isRecord, readIfRecord, readNumber, readRecord } from '@/lib/read';

import { normalizeCurrent, normalizePlayer, type SeasonPlayer } from './SeasonCurrent';
import { readOutcome, readPrizes, type SeasonOutcome } from './SeasonPrize';

/** Its message is ready to be shown. */
export class SeasonGameError extends CodedError {
  override name = 'SeasonGameError';
}

export interface SeasonPickResult {
  outcome: SeasonOutcome;
  /** After the pick. */
  player: SeasonPlayer;
  /** The stage that this pick completed. */
  stageCompleted?: { stage?: number; prize?: SeasonOutcome };
  seasonCompleted: boolean;
}

const api = createCodedApi({
  root: 'season-game/',
  timeoutMs: 20_000,
  Failed: SeasonGameError,
  words: ['error', 'message'],
  onFailure(error) {
    const words = isRefusal(error) ? plainWords(error) : getStrings().paymentsUnreachable;
    throw new SeasonGameError(words, error.failure);
  },
});

/** Without the player nobody knows what became of the pick. */
function readPickResult(answer: unknown): SeasonPickResult | undefined {
  const { outcome, player, stageCompleted, seasonCompleted } = readRecord(answer);
  if (!isRecord(player)) return undefined;
  return {
    outcome: readOutcome(outcome),
    player: normalizePlayer(player),
    stageCompleted: readIfRecord(stageCompleted, ({ stage, prize }) => ({
      stage: readNumber(stage),
      prize: readIfRecord(prize, readOutcome),
    })),
    seasonCompleted: Boolean(seasonCompleted),
  };
}

export const SeasonGameApi = {
  current: (signal?: AbortSignal) => api.get('current', { signal, read: normalizeCurrent }),
  /** Breaks a sphere of the current stage, counted from 0. A retry sends the same request id again. */
  pick: (sphere: number, requestId: string) =>
    api.post('pick', { sphere, requestId }, { read: readPickResult }),
  async prizes(signal?: AbortSignal) {
    const answer = await api.get('prizes', { signal });
    return readPrizes(readRecord(answer).prizes ?? answer);
  },
};
