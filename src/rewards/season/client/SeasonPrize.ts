import { readIfRecord, readList, readNumber, readRecord, readText, type UnknownRecord } from '@/lib/read';

/** What a pick or a finished stage yields. */
export interface SeasonOutcome {
  /** "vcvq", "badge", … or "none". */
  kind: string;
  /** A ready text, which wins over the kind's. */
  label?: string;
  /** Its amounts. */
  params: UnknownRecord;
  /** A shard toward the stage. */
  piece: boolean;
}

export interface SeasonStagePrize extends SeasonOutcome {
  stage: number;
  /** Wins over the kind's icon. */
  icon?: string;
}

export interface SeasonPrize extends SeasonOutcome {
  /** "granted", "unused", "used" or "expired". */
  status?: string;
  expiresAt?: string;
}

export function readOutcome(value: unknown): SeasonOutcome {
  const { kind, label, params, piece } = readRecord(value);
  return {
    kind: readText(kind) ?? 'none',
    label: readText(readText(label)?.trim()),
    params: readRecord(params),
    piece: Boolean(piece),
  };
}

export const readStagePrize = (value: unknown): SeasonStagePrize | undefined =>
  readIfRecord(value, (prize) => ({
    ...readOutcome(prize),
    stage: readNumber(prize.stage) ?? 0,
    icon: readText(prize.icon),
  }));

export const readPrizes = (value: unknown): SeasonPrize[] =>
  readList(value, (item) =>
    readIfRecord(item, (prize) => ({
      ...readOutcome(prize),
      status: readText(prize.status),
      expiresAt: readText(prize.expiresAt),
    })),
  );
