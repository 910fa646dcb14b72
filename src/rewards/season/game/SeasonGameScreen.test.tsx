/*
 * Runs the whole game screen against a sandbox that stands in for the server, and checks what
 * survives when the course of play is broken. One case ends the season after a pick whose answer
 * got lost, the other puts another screen on top while a celebration is due. Both switch the
 * seasonGame feature on and sign in before they render, as the screen would otherwise show that
 * there is no season.
 */
import { act, render, screen } from '@testing-library/react-native';

import { setAppConfig } from '@/config/appConfigStore';
import { DEFAULT_FEATURES } from '@/config/features';
import { audioPlayback } from '@/platform/audio/audioPlayback';
import { normalizePlayer } from '@/rewards/season/client/SeasonCurrent';
import { SeasonGameApi } from '@/rewards/season/client/SeasonGameApi';
import { readOutcome } from '@/rewards/season/client/SeasonPrize';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { SeasonGameScreen } from './SeasonGameScreen';

// It ticks outside of the test's steps.
jest.mock('./MidnightCountdown', () => ({ MidnightCountdown: () => null }));

const sandbox = setUpSandbox();

// The first pick gets no answer, so its prize is not on the screen yet. By the second pick the
// season is reported as disabled, and the screen must change to the empty state and list the prize
// there.
it('still shows what was won once the season is over, also by a pick that nobody heard of', async () => {
  setAppConfig({ configVersion: 1, features: { ...DEFAULT_FEATURES, seasonGame: true }, texts: {} });
  await signInAs(sandbox);
  await render(<SeasonGameScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.lose('POST season-game/pick');
  await press('Bauble 1');
  await settle(sandbox);
  expect(screen.queryByText('25 vCVQ')).toBeNull();
  await sandbox.answer('GET season-game/current', { data: { enabled: false } });
  await press('Bauble 2');
  expect(await screen.findByText('No season right now')).toBeOnTheScreen();
  expect(await screen.findByText('25 vCVQ')).toBeOnTheScreen();
});

// The mocked pick completes stage 1, and the screen is covered right after it. The wait of 1300 ms
// lets the celebration fall due under the cover, so that its absence proves it is held back and
// not just late.
it('keeps its celebration and its quiet sound off the screens above it', async () => {
  const setModest = jest.spyOn(audioPlayback, 'setModest');
  setAppConfig({ configVersion: 1, features: { ...DEFAULT_FEATURES, seasonGame: true }, texts: {} });
  await signInAs(sandbox);
  const { cover, uncover } = await renderCoverable(SeasonGameScreen);
  await settle(sandbox);
  expect(setModest).toHaveBeenLastCalledWith(true);
  const outcome = readOutcome({ piece: true });
  const player = normalizePlayer({ stage: 2 });
  const result = { outcome, player, stageCompleted: { stage: 1 }, seasonCompleted: false };
  jest.spyOn(SeasonGameApi, 'pick').mockResolvedValue(result);
  jest.spyOn(SeasonGameApi, 'prizes').mockResolvedValue([]);
  await press('Bauble 1');
  await cover();
  expect(setModest).toHaveBeenLastCalledWith(false);
  await act(() => new Promise((resolve) => setTimeout(resolve, 1300)));
  expect(screen.queryByText('Stage 1 complete!')).toBeNull();
  await uncover();
  expect(await screen.findByText('Stage 1 complete!')).toBeOnTheScreen();
});
