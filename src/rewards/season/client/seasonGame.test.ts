/*
 * Checks the season game's client from raw answers to what a member sees. The first tests cover
 * the mending of figures, the naming of prizes and the wording of failures; the last group follows
 * the shared status through the hook that the banner and the menu row use. That group controls the
 * feature switch, the connection and the clock, since each of them can decide whether the game is
 * offered.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { setAppConfig } from '@/config/appConfigStore';
import { DEFAULT_FEATURES } from '@/config/features';
import { noteServerTime } from '@/core/http/serverClock';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';
import { line } from '@/lib/line';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { prizeLabel } from './prizeLabel';
import { normalizeCurrent } from './SeasonCurrent';
import { SeasonGameApi } from './SeasonGameApi';
import { readOutcome } from './SeasonPrize';
import { fetchSeasonStatus, setSeasonStatusFromCurrent, useSeasonGameStatus } from './seasonStatus';
import { seasonStrings } from './seasonStrings';

const sandbox = setUpSandbox();

/**
 * Replaces the whole app config, with the other features at their defaults.
 */
const offerGame = (seasonGame: boolean) =>
  setAppConfig({ configVersion: 1, features: { ...DEFAULT_FEATURES, seasonGame }, texts: {} });

it('mends the figures of a season, and takes half an answer for none', () => {
  // Zero counts as missing and gives 10 stages, 40 spheres are cut to 15, and the text "4" is read
  // as a number.
  const season = { stages: 0, spheresPerStage: 40, piecesPerStage: '4', endsAt: null };
  // Only whole numbers from 0 survive in opened, so "2" and 3 stay. Stage -2 is raised to 1.
  const player = { opened: ['2', 3, -1, 1.5, 'x'], stage: -2 };
  expect(normalizeCurrent({ enabled: true, season, player })).toMatchObject({
    season: { theme: 'default', stages: 10, spheresPerStage: 15, piecesPerStage: 4, endsAt: '' },
    player: { stage: 1, opened: [2, 3], picksLeft: 0 },
  });
  // The text "true" is not enough: enabled must be the boolean, and a season must be there as
  // well.
  expect([{ enabled: true }, { enabled: 'true', season }, null].map(normalizeCurrent)).toEqual(
    Array.from({ length: 3 }, () => ({ enabled: false })),
  );
});

test.each([
  [{ kind: 'meet', label: ' Gold ' }, 'Gold'],
  [{ kind: 'badge' }, 'Season badge, days: 7'],
  [{ kind: 'vcvq', params: { amount: '12' } }, '12 vCVQ'],
  [{ kind: 'vcvq' }, '0 vCVQ'],
  [{ kind: 'none', piece: true }, 'A piece of the stage'],
  [{ kind: 'constructor' }, 'Nothing'],
  [undefined, 'Nothing'],
])('calls %j "%s"', (prize, label) =>
  expect(prizeLabel(seasonStrings.in('en'), readOutcome(prize))).toBe(label),
);

const UNREACHABLE = 'Corvanta is updating or unreachable. Try again in a minute.';

// A server failure gives the general text and hides the server's own words, while a refusal shows
// them. Several messages are joined, and error goes before message.
test.each([
  [503, { message: 'Down' }, UNREACHABLE],
  [409, { message: ['one', 'two'] }, 'one, two'],
  [409, { error: 'No picks left today.', message: 'NO_PICKS' }, 'No picks left today.'],
])('reports an answer %d %j', async (status, body, message) => {
  await signInAs(sandbox);
  await sandbox.fail('season-game/pick', { status, body });
  await expect(SeasonGameApi.pick(0, 'a')).rejects.toMatchObject({ name: 'SeasonGameError', message });
});

describe('the ways into the game', () => {
  // Each test starts with the game switched off and has to offer it itself.
  beforeEach(() => offerGame(false));

  it('ask once for all, also once the line is back, and follow the season', async () => {
    await signInAs(sandbox);
    offerGame(true);
    // Each attempt fails until restore is called, so the first fetch cannot fill the status.
    await sandbox.drop('season-game/current', { times: Infinity });
    // Two users of the hook stand for the banner and the menu row on one screen.
    const { result } = await renderHook(() => [useSeasonGameStatus(), useSeasonGameStatus()]);
    await act(() => fetchSeasonStatus());
    await sandbox.restore();
    // Losing the line and hearing from it again is what should set off the new attempt.
    line.noteLost();
    await act(async () => line.noteHeard());
    await waitFor(() =>
      expect(result.current).toMatchObject([{ theme: 'christmas' }, { theme: 'christmas' }]),
    );
    const asked = await sandbox.requests('season-game/current');
    // Dropped attempts do not count; one successful answer has to serve both hooks.
    expect(asked.filter(({ status }) => status === 200)).toHaveLength(1);

    // An end that cannot be read as a date must not hide the season.
    const season = { theme: 'halloween', endsAt: 'some day' };
    await act(async () => setSeasonStatusFromCurrent(normalizeCurrent({ enabled: true, season })));
    expect(result.current).toMatchObject([{ theme: 'halloween' }, { theme: 'halloween' }]);
    // An end in the past clears the status for both hooks at once.
    const ended = { ...season, endsAt: '2020-01-01' };
    await act(async () => setSeasonStatusFromCurrent(normalizeCurrent({ enabled: true, season: ended })));
    expect(result.current).toEqual([null, null]);
  });

  it('go once the season has ended', async () => {
    jest.useFakeTimers();
    offerGame(true);
    // Fake timers also take over Date, so this end is measured on the clock that is advanced
    // below.
    const season = { endsAt: new Date(Date.now() + HOUR_MS).toISOString() };
    setSeasonStatusFromCurrent(normalizeCurrent({ enabled: true, season }));
    const { result, unmount } = await renderHook(useSeasonGameStatus);
    expect(result.current).not.toBeNull();
    // The extra minute goes past the end, so the check does not hang on an update at that exact
    // moment.
    await act(async () => jest.advanceTimersByTime(HOUR_MS + MINUTE_MS));
    expect(result.current).toBeNull();
    // Unmounted while the fake timers are still in place, so the hook cleans up under the clock it
    // started with.
    await unmount();
    jest.useRealTimers();
  });

  it('stay by a clock that is ahead of the server’s', async () => {
    const now = Date.now();
    // Puts the server two hours behind the device. The season ended an hour ago by the device's
    // clock but has an hour left by the server's, and the server's counts.
    for (let answers = 1; answers <= 2; answers += 1) noteServerTime(now - 2 * HOUR_MS, now, now);
    offerGame(true);
    const season = { endsAt: new Date(now - HOUR_MS).toISOString() };
    setSeasonStatusFromCurrent(normalizeCurrent({ enabled: true, season }));
    const { result } = await renderHook(useSeasonGameStatus);
    expect(result.current).not.toBeNull();
  });

  it('stay away, and ask nobody, while the game is switched off', async () => {
    // Signed in, so that the missing request is down to the switch and not to a missing session.
    await signInAs(sandbox);
    const { result } = await renderHook(useSeasonGameStatus);
    expect(result.current).toBeNull();
    expect(await sandbox.requests('season-game/current')).toEqual([]);
  });
});
