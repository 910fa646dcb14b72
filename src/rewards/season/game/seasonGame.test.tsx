/*
 * Plays the season game against a sandbox server and a simulated device: the countdown to
 * midnight, the cabinet of spheres, picks made here or on another phone, and the sounds. The tests
 * that make a game sign in first, load it before they render or pick, and close it at the end. The
 * countdown and sound tests go without a sign-in and move the clock or the app state instead.
 */
import { act, render, screen } from '@testing-library/react-native';

import { SeasonGameApi } from '@/rewards/season/client/SeasonGameApi';
import { paletteFor } from '@/rewards/season/client/seasonPalettes';
import { GameMusic } from '@/rewards/season/sound/GameMusic';
import { GameSfx } from '@/rewards/season/sound/GameSfx';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createSeasonGame } from './createSeasonGame';
import { MidnightCountdown } from './MidnightCountdown';
import { SphereCabinet } from './SphereCabinet';
import * as motion from './useSphereMotion';

const sandbox = setUpSandbox();
const pal = paletteFor('christmas');

it('hears of each midnight in Rome, also on a short day and in the background', async () => {
  // Rome is still one hour ahead here, so this is 23:59:58 there. The day that follows, 29 March,
  // has only 23 hours.
  jest.useFakeTimers({ now: Date.parse('2026-03-28T22:59:58Z') });
  const onElapsed = jest.fn();
  await render(<MidnightCountdown onElapsed={onElapsed} pal={pal} />);
  await act(async () => jest.advanceTimersByTime(1000));
  expect(onElapsed).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(3000));
  expect(onElapsed).toHaveBeenCalledTimes(1);

  // The clock jumps without running the timers in between, as when the app sleeps. In Rome it is
  // now 09:00 on the 30th, so one more midnight has passed, and the next tick has to notice it.
  jest.setSystemTime(Date.parse('2026-03-30T07:00Z'));
  await act(async () => jest.advanceTimersByTime(2000));
  expect(onElapsed).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it('draws no other sphere while one is breaking', async () => {
  // The spy still runs the real hook. Its calls show which spheres are rendered, with the phase as
  // first argument.
  const draw = jest.spyOn(motion, 'useSphereMotion');
  await signInAs(sandbox);
  const game = createSeasonGame(jest.fn());
  await game.load();
  await render(<SphereCabinet game={game} pal={pal} spheres={8} />);
  await act(() => game.pick(2));
  expect(draw.mock.calls.some(([phase]) => phase === 'breaking')).toBe(true);

  // Forgets the first render and the break, so that only renders caused by the cheer would count.
  draw.mockClear();
  // The cheer for the prize comes while the shards still fly.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(game.state.get().sound?.name).toBe('win');
  expect(draw).not.toHaveBeenCalled();
  game.close();
});

it('takes taps on a sphere that the server has renewed', async () => {
  await signInAs(sandbox);
  const game = createSeasonGame(jest.fn());
  await game.load();
  await render(<SphereCabinet game={game} pal={pal} spheres={8} />);
  await act(() => game.pick(2));
  expect(screen.getByLabelText('Bauble 3')).toBeDisabled();
  // With `opened` empty again, index 2, labelled "Bauble 3", must be free.
  const player = { stage: 1, picksLeft: 5, opened: [] };
  await sandbox.answer('GET season-game/current', { data: { enabled: true, season: {}, player } });
  await act(game.load);
  expect(screen.getByLabelText('Bauble 3')).toBeEnabled();
  game.close();
});

it('shows what was won on another phone once it hears of the picks there', async () => {
  await signInAs(sandbox);
  const onWon = jest.fn();
  const game = createSeasonGame(onWon);
  await game.load();
  // This pick goes past `game`, whose board still shows sphere 0 as closed.
  await SeasonGameApi.pick(0, 'other phone');
  await game.pick(0);
  expect(onWon).toHaveBeenCalledTimes(1);
  expect(game.state.get().board.opened).toEqual([0]);
  game.close();
});

it('cuts off a sound for the next, and is silent in the background', async () => {
  const game = (seq: number) => (
    <>
      <GameSfx enabled trigger={{ name: 'tick', seq }} />
      <GameMusic playing />
    </>
  );
  const playing = () => device.players.audio.filter((player) => player.playing).length;
  const view = await render(game(1));
  expect(playing()).toBe(2);
  await view.rerender(game(2));
  // Two ticks and one music: the music was not started anew.
  expect(device.players.audio).toHaveLength(3);
  expect(playing()).toBe(2);

  await act(async () => device.app.setState('background'));
  // The third tick comes in the background and is not made up for later, so only the music plays
  // on return.
  await view.rerender(game(3));
  expect(playing()).toBe(0);
  await act(async () => device.app.setState('active'));
  expect(playing()).toBe(1);
  await view.unmount();
  expect(playing()).toBe(0);
});
