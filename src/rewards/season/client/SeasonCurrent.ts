import { clamp } from 'es-toolkit';

import { isRecord, readList, readNumber, readRecord, readText } from '@/lib/read';

import { readPrizes, readStagePrize, type SeasonPrize, type SeasonStagePrize } from './SeasonPrize';

const MOST_SPHERES = 15;

export interface Season {
  code: string;
  /** "halloween", "christmas", or another for the default look. */
  theme: string;
  /** A text, or one for each language. */
  title: unknown;
  /** Empty when it has no end. */
  endsAt: string;
  stages: number;
  spheresPerStage: number;
  piecesPerStage: number;
}

export interface SeasonPlayer {
  /** From 1; above the season's number of stages once all are done. */
  stage: number;
  /** Collected in this stage. */
  pieces: number;
  /** Left today. */
  picksLeft: number;
  picksPerDay: number;
  streak: number;
  /** The spheres of this stage that are broken, from 0. */
  opened: number[];
}

export interface RunningSeason {
  enabled: true;
  season: Season;
  player: SeasonPlayer;
  stagePrizes: SeasonStagePrize[];
  prizes: SeasonPrize[];
}

export type SeasonCurrent = RunningSeason | { enabled: false };

/** A missing figure and 0 both take the fallback. */
const figure = (value: unknown, fallback: number, least = 0) =>
  Math.max(least, readNumber(value) || fallback);

function readIndex(value: unknown) {
  const index = readNumber(value);
  return index !== undefined && Number.isInteger(index) && index >= 0 ? index : undefined;
}

export function normalizePlayer(value: unknown): SeasonPlayer {
  const { stage, pieces, picksLeft, picksPerDay, streak, opened } = readRecord(value);
  return {
    stage: figure(stage, 1, 1),
    pieces: figure(pieces, 0),
    picksLeft: figure(picksLeft, 0),
    picksPerDay: figure(picksPerDay, 0),
    streak: figure(streak, 0),
    opened: readList(opened, readIndex),
  };
}

export function normalizeCurrent(value: unknown): SeasonCurrent {
  const { enabled, season, player, stagePrizes, prizes } = readRecord(value);
  if (enabled !== true || !isRecord(season)) return { enabled: false };
  return {
    enabled,
    season: {
      code: readText(season.code) ?? '',
      theme: readText(season.theme) ?? 'default',
      title: season.title,
      endsAt: readText(season.endsAt) ?? '',
      stages: figure(season.stages, 10, 1),
      spheresPerStage: clamp(figure(season.spheresPerStage, 8), 1, MOST_SPHERES),
      piecesPerStage: figure(season.piecesPerStage, 3, 1),
    },
    player: normalizePlayer(player),
    stagePrizes: readList(stagePrizes, readStagePrize),
    prizes: readPrizes(prizes),
  };
}
