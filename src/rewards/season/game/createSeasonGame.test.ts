/*
 * Runs the season game against a sandbox server and checks its state, its `onWon` calls and the
 * pick requests that were sent. The tests cover lost answers, refusals, picks from another phone,
 * the celebration of a stage and the change of day. Request ids are the main evidence: a retry of
 * the same pick must repeat its id, and a new pick must bring a new one. An unanswered pick is
 * stored outside the game object, so a second game can take it up.
 */
import { waitFor } from '@testing-library/react-native';

import { getV3Vcvq } from '@/rewards/client/getV3Vcvq';
import { SeasonGameApi } from '@/rewards/season/client/SeasonGameApi';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createSeasonGame } from './createSeasonGame';

const sandbox = setUpSandbox();
const PICK = 'POST season-game/pick';

/**
 * Signs in and loads before handing the game over, as `pick` does nothing without a loaded season.
 * `now` is the store's getter, so each call reads the state of that moment.
 */
async function openGame() {
  await signInAs(sandbox);
  const onWon = jest.fn();
  const game = createSeasonGame(onWon);
  await game.load();
  return { ...game, now: game.state.get, onWon };
}

const requestIds = async () =>
  (await sandbox.requests(PICK)).map(({ body }) => (body as { requestId: string }).requestId);

it('credits a pick once, however often its answer is lost', async () => {
  const { pick, now, onWon } = await openGame();
  const { balance = 0 } = await getV3Vcvq();
  await sandbox.lose(PICK);
  await pick(3);
  // A 429 is no verdict on the pick, so the pending one keeps its id. The third try then gets the
  // answer to the first: one id, one pick spent and 25 credited once.
  await sandbox.fail(PICK, { status: 429 });
  await pick(3);
  expect(now()).toMatchObject({ waiting: null, isLocked: false, message: '', board: { opened: [] } });

  await pick(3);
  expect(now()).toMatchObject({
    message: 'You found: 25 vCVQ',
    board: { stage: 1, opened: [3] },
    reveals: { '1:3': { icon: 'vcvq', glow: true } },
    current: { player: { picksLeft: 4 } },
  });
  expect(onWon).toHaveBeenCalledTimes(1);
  expect(new Set(await requestIds()).size).toBe(1);
  expect((await getV3Vcvq()).balance).toBe(balance + 25);
});

// The 503 leaves sphere 3 pending. Picking 5 loads first, finds that 3 was never opened and takes
// a second id. The 409 is a verdict and clears that one, so the last try needs a third.
it('sends a new id for another sphere, and after a refusal', async () => {
  const { pick } = await openGame();
  await sandbox.fail(PICK, { status: 503 });
  await pick(3);
  await sandbox.fail(PICK, { status: 409 });
  await pick(5);
  await pick(5);
  expect(new Set(await requestIds()).size).toBe(3);
});

it('tells what a pick with a lost answer won before another sphere breaks', async () => {
  const { pick, now, onWon, close } = await openGame();
  for (const sphere of [0, 1, 2, 3]) await pick(sphere);
  // Earlier picks may have called it; only the call for the recovered pick counts below.
  onWon.mockClear();
  await sandbox.lose(PICK);
  await pick(4);
  // Loads first and finds the player on stage 2 with nothing opened and one pick fewer, which
  // shows that sphere 4 was picked. Its result is shown instead, and sphere 5 is never sent, hence
  // five ids.
  await pick(5);
  expect(now()).toMatchObject({
    message: 'You found a piece! 3 of 3',
    isLocked: true,
    board: { stage: 1, opened: [0, 1, 2, 3, 4] },
  });
  expect(onWon).toHaveBeenCalledTimes(1);
  expect(new Set(await requestIds()).size).toBe(5);
  close();
});

it('tells on the next visit what a pick won whose answer came after the member had left', async () => {
  const first = await openGame();
  const release = await sandbox.hold(PICK);
  const answer = first.pick(3);
  // The request has to be out before the game closes, or there would be no answer to arrive late.
  await waitFor(async () => expect(await requestIds()).toHaveLength(1));
  first.close();
  await release();
  await answer;

  // The first game was closed when its answer came, so it left the pick pending, and this one asks
  // for the result with the same id.
  const game = createSeasonGame(jest.fn());
  await game.load();
  expect(game.state.get()).toMatchObject({
    message: 'You found: 25 vCVQ',
    board: { opened: [3] },
    reveals: { '1:3': { icon: 'vcvq' } },
    current: { player: { picksLeft: 4 } },
  });
  await game.load();
  expect(new Set(await requestIds()).size).toBe(1);
  game.close();
});

it('spends no pick on a visit after a pick that never arrived, though another phone has finished the stage', async () => {
  const { pick } = await openGame();
  await sandbox.drop(PICK);
  await pick(5);
  for (const sphere of [0, 1, 2, 3, 4]) await SeasonGameApi.pick(sphere, `elsewhere ${sphere}`);
  // The new day brings the picks back to 5. Had the dropped pick finished stage 1, one fewer than
  // its 5 would be left, so the game does not ask for it, which would spend a pick.
  await sandbox.run('season-game/new-day');
  const game = createSeasonGame(jest.fn());
  await game.load();
  expect(await SeasonGameApi.current()).toMatchObject({ player: { stage: 2, opened: [], picksLeft: 5 } });
  game.close();
});

it('shows what was broken on another phone once a pick is refused', async () => {
  const { pick, now } = await openGame();
  await SeasonGameApi.pick(3, 'elsewhere');
  // The refusal makes a reload due, and unlocking runs it, so the board comes from the server.
  await pick(3);
  expect(now()).toMatchObject({
    isLocked: false,
    board: { opened: [3] },
    current: { player: { picksLeft: 4 } },
  });
});

it('holds a finished stage until it has been celebrated, and then goes on', async () => {
  const { pick, now, endCelebration, load } = await openGame();
  for (const sphere of [0, 1, 2, 3]) await pick(sphere);
  // The yield does not depend on the sphere: 3 wins vCVQ as the first pick and nothing as the
  // fourth.
  expect(now().message).toBe('Nothing in this one. Better luck next time!');
  await pick(4);
  expect(now()).toMatchObject({
    message: 'You found a piece! 3 of 3',
    isLocked: true,
    celebration: null,
    board: { stage: 1, opened: [0, 1, 2, 3, 4] },
    current: { player: { stage: 1, pieces: 3 } },
  });

  // Neither a tap nor midnight comes between.
  await pick(5);
  // While the stage is held, `load` only notes that a reload is due.
  await load();
  expect(await requestIds()).toHaveLength(5);
  expect(now().board.stage).toBe(1);

  await waitFor(() => expect(now().celebration).toMatchObject({ stage: 1, final: false }));
  endCelebration();
  expect(now()).toMatchObject({ celebration: null, board: { stage: 2, opened: [] } });
  // Ending the celebration runs the reload noted above, which locks the board again until it is
  // done.
  await waitFor(() => expect(now().isLocked).toBe(false));

  // No picks are left and no new day is expected, so this tap sends nothing.
  await pick(0);
  expect(await requestIds()).toHaveLength(5);
  expect((await SeasonGameApi.prizes()).map(({ kind }) => kind)).toEqual(['badge', 'vcvq']);
  await sandbox.run('season-game/new-day');
  await load();
  expect(now().current).toMatchObject({ player: { picksLeft: 5, streak: 2 } });
});

it('asks for the new day’s picks again when midnight came early or its load failed', async () => {
  const { pick, now, startDay, endCelebration } = await openGame();
  for (const sphere of [0, 1, 2, 3, 4]) await pick(sphere);
  await waitFor(() => expect(now().celebration).not.toBeNull());
  endCelebration();
  // The phone's clock is ahead of the server's.
  await startDay();
  await sandbox.run('season-game/new-day');
  expect(now().current).toMatchObject({ player: { picksLeft: 0 } });
  await sandbox.fail('GET season-game/current', { status: 503 });
  // The first tap uses up the one attempt to ask for picks, but the failed load allows another,
  // and the second tap gets the 5. Neither breaks a sphere, so the requests stay at five.
  await pick(0);
  await pick(0);
  expect(now().current).toMatchObject({ player: { picksLeft: 5 } });
  expect(await requestIds()).toHaveLength(5);
});
