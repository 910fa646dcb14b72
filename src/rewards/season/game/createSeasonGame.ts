import { union } from 'es-toolkit';

import { isVerdict, readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { createLatest } from '@/lib/createLatest';
import { createStore } from '@/lib/createStore';
import { randomUuid } from '@/platform/random';
import { prizeLabel } from '@/rewards/season/client/prizeLabel';
import type { RunningSeason, SeasonCurrent, SeasonPlayer } from '@/rewards/season/client/SeasonCurrent';
import { SeasonGameApi, type SeasonPickResult } from '@/rewards/season/client/SeasonGameApi';
import type { SeasonOutcome } from '@/rewards/season/client/SeasonPrize';
import { setSeasonStatusFromCurrent } from '@/rewards/season/client/seasonStatus';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { isEmptyOutcome, prizeIconFor, type PrizeIconName } from '@/rewards/season/rules/prizeIcon';
import type { GameSound } from '@/rewards/season/sound/GameSfx';
import { hapticBreak, hapticSuccess, hapticTick } from '@/ui/haptics';
import { toast } from '@/ui/toast';

const WIN_DELAY_MS = 300;
const CELEBRATION_DELAY_MS = 1100;

/** What a broken sphere shows. */
export interface Reveal {
  icon: PrizeIconName;
  glow: boolean;
}

export interface Celebration {
  stage: number;
  prize?: SeasonOutcome;
  seasonCompleted: boolean;
  /** The stage was the last one. */
  final: boolean;
}

export interface SeasonGameState {
  current: SeasonCurrent | null;
  hasFailed: boolean;
  /** What the last load failed with. */
  failure?: unknown;
  /** The spheres on show. They stay on a finished stage until it has been celebrated. */
  board: { stage: number; opened: number[] };
  /** The sphere whose pick is on its way. */
  waiting: number | null;
  /** No sphere takes a tap: during a load, a pick, and from a finished stage to the end of its celebration. */
  isLocked: boolean;
  /** Those broken since the screen opened, by `sphereKey`. */
  reveals: Partial<Record<string, Reveal>>;
  message: string;
  celebration: Celebration | null;
  isFinished: boolean;
  sound: GameSound | null;
}

export type SeasonGame = ReturnType<typeof createSeasonGame>;

export const sphereKey = (stage: number, sphere: number) => `${stage}:${sphere}`;

const boardOf = ({ stage, opened }: SeasonPlayer) => ({ stage, opened });

interface Pick {
  board: SeasonGameState['board'];
  sphere: number;
  requestId: string;
  /** How many the member had before it. */
  picksLeft: number;
}

/** The last pick whose result the member has not seen. It outlives a visit that ends before the answer. */
const pendingPick = createAccountStore<Pick | undefined>(() => undefined);

/**
 * Asking for the result of a pick that was never made would spend one. Another phone may have finished the stage, unless
 * a single pick has done so.
 */
function hasMade(player: SeasonPlayer, { board: { stage }, sphere, picksLeft }: Pick) {
  if (player.stage === stage) return player.opened.includes(sphere);
  return player.stage === stage + 1 && player.opened.length === 0 && player.picksLeft === picksLeft - 1;
}

function messageOf({ outcome, player }: SeasonPickResult, total: number, isStageDone: boolean) {
  const strings = getPack(seasonStrings);
  if (outcome.piece)
    return fill(strings.foundPiece, { n: isStageDone ? total : Math.min(player.pieces, total), total });
  return isEmptyOutcome(outcome)
    ? strings.foundNothing
    : fill(strings.found, { label: prizeLabel(strings, outcome) });
}

/** One visit to the game. The server decides what each pick yields; `onWon` hears when there may be a new prize. */
export function createSeasonGame(onWon: () => void) {
  const latest = createLatest();
  const timers = new Set<ReturnType<typeof setTimeout>>();
  const state = createStore<SeasonGameState>({
    current: null,
    hasFailed: false,
    board: { stage: 1, opened: [] },
    waiting: null,
    isLocked: false,
    reveals: {},
    message: '',
    celebration: null,
    isFinished: false,
    sound: null,
  });
  let isOpen = true;
  let isReloadDue = false;
  /** Midnight has passed on this phone, or a load has failed. A tap without picks then asks for them once. */
  let mayHavePicks = false;
  /** Where the player stands once the celebration is over. */
  let held: SeasonPlayer | undefined;

  const show = (change: Partial<SeasonGameState>) => state.update((now) => ({ ...now, ...change }));
  const play = (name: GameSound['name']) => show({ sound: { name, seq: (state.get().sound?.seq ?? 0) + 1 } });

  function later(delayMs: number, work: () => void) {
    const timer = setTimeout(() => {
      timers.delete(timer);
      work();
    }, delayMs);
    timers.add(timer);
  }

  function cheer() {
    hapticSuccess();
    play('win');
  }

  async function unlock() {
    show({ isLocked: false });
    if (isReloadDue) await load();
  }

  /** The result of a pick that was made although its answer was lost. The same id spends no other pick. */
  async function findLostResult(current: SeasonCurrent) {
    const pending = pendingPick.get();
    if (!pending || !current.enabled || !hasMade(current.player, pending)) return undefined;
    try {
      const result = await SeasonGameApi.pick(pending.sphere, pending.requestId);
      return { ...pending, result: { ...result, player: current.player } };
    } catch (error) {
      if (!isVerdict(error)) throw error;
      pendingPick.set(undefined);
      return undefined;
    }
  }

  /** What is under way comes first, so that its answer does not fall behind the loaded one. */
  async function load() {
    isReloadDue = state.get().isLocked;
    if (isReloadDue) return;
    const signal = latest.begin();
    show({ isLocked: true, hasFailed: false, failure: undefined });
    try {
      const current = await SeasonGameApi.current(signal);
      const lost = await findLostResult(current);
      if (signal.aborted) return;
      setSeasonStatusFromCurrent(current);
      show({ current });
      // The season may have ended with a pick that nobody heard of.
      if (!current.enabled && pendingPick.get()) onWon();
      if (current.enabled) {
        const { player, season } = current;
        if (player.picksLeft > 0) mayHavePicks = false;
        if (lost) {
          show({ board: lost.board });
          return await showResult(current, lost.sphere, lost.result);
        }
        show({ board: boardOf(player), isFinished: player.stage > season.stages });
      }
    } catch (error) {
      if (signal.aborted) return;
      mayHavePicks = true;
      show({ hasFailed: true, failure: error });
      if (state.get().current) toast.show(readFailure(error).message);
    }
    await unlock();
  }

  function finishStage({ season }: RunningSeason, result: SeasonPickResult, opened: number[]) {
    const { stage } = state.get().board;
    const { player, stageCompleted, seasonCompleted } = result;
    const shown = { ...player, stage, pieces: season.piecesPerStage, opened };
    held = player;
    show({ current: { ...(state.get().current as RunningSeason), player: shown }, board: { stage, opened } });
    later(CELEBRATION_DELAY_MS, () => {
      const completed = stageCompleted?.stage ?? stage;
      cheer();
      show({
        celebration: {
          stage: completed,
          prize: stageCompleted?.prize,
          seasonCompleted,
          final: completed >= season.stages,
        },
      });
    });
  }

  async function showResult(current: RunningSeason, sphere: number, result: SeasonPickResult) {
    const { season } = current;
    const { stage, opened } = state.get().board;
    const { outcome, player, stageCompleted, seasonCompleted } = result;
    const isStageDone = Boolean(stageCompleted) || seasonCompleted;
    const isEmpty = isEmptyOutcome(outcome);
    const reveal = { icon: prizeIconFor(outcome.kind, season.theme, outcome), glow: !isEmpty };

    pendingPick.set(undefined);
    hapticBreak();
    play('break');
    show({
      waiting: null,
      reveals: { ...state.get().reveals, [sphereKey(stage, sphere)]: reveal },
      message: messageOf(result, season.piecesPerStage, isStageDone),
    });

    const isPrize = !isEmpty && !outcome.piece;
    if (isPrize) later(WIN_DELAY_MS, cheer);
    if (isPrize || isStageDone) onWon();
    if (isStageDone) return finishStage(current, result, union(opened, [sphere]));

    const isSameStage = player.stage === stage;
    show({
      current: { ...current, player },
      board: { stage: player.stage, opened: isSameStage ? union(player.opened, [sphere]) : player.opened },
    });
    await unlock();
  }

  async function pick(sphere: number) {
    const { current, board, isLocked } = state.get();
    if (!current?.enabled || isLocked) return;
    const strings = getPack(seasonStrings);
    if (current.player.picksLeft <= 0) {
      if (!mayHavePicks) return toast.show(strings.noPicksToast);
      mayHavePicks = false;
      return load();
    }

    const pending = pendingPick.get();
    if (pending && (pending.board.stage !== board.stage || pending.sphere !== sphere)) {
      await load();
      // The result of the earlier pick comes first, and may have changed the board.
      if (!isOpen || !pendingPick.get() || state.get().hasFailed) return;
      pendingPick.set(undefined);
      return pick(sphere);
    }
    const { requestId } = pending ?? { requestId: randomUuid() };
    pendingPick.set({ board, sphere, requestId, picksLeft: current.player.picksLeft });
    show({ isLocked: true, waiting: sphere, message: '' });
    hapticTick();
    play('tick');
    try {
      const result = await SeasonGameApi.pick(sphere, requestId);
      if (isOpen) await showResult(current, sphere, result);
    } catch (error) {
      // After any other failure this try or an earlier one may have made the pick: the same id gets its answer.
      if (isVerdict(error)) {
        pendingPick.update((now) => (now?.requestId === requestId ? undefined : now));
        // The board is not what the server knows, such as after picks on another phone. They may have won something.
        isReloadDue = true;
        onWon();
      }
      if (!isOpen) return;
      toast.show(readFailure(error).message || strings.pickError, toast.LONG);
      show({ waiting: null });
      await unlock();
    }
  }

  function endCelebration() {
    const { current, celebration } = state.get();
    if (!celebration || !held || !current?.enabled) return;
    const isFinished = celebration.seasonCompleted || held.stage > current.season.stages;
    show({
      current: { ...current, player: held },
      board: boardOf(held),
      celebration: null,
      isFinished,
      message: '',
    });
    held = undefined;
    void unlock();
  }

  return {
    state,
    load,
    pick,
    endCelebration,
    refresh() {
      onWon();
      return load();
    },
    startDay() {
      mayHavePicks = true;
      return load();
    },
    open() {
      isOpen = true;
      void load();
    },
    close() {
      isOpen = false;
      latest.cancel();
      timers.forEach(clearTimeout);
      timers.clear();
      show({ isLocked: false });
    },
  };
}
