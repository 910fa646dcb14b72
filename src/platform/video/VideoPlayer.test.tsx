/*
 * Checks when the video player plays, pauses and goes on as the app leaves the front, the app lock
 * holds alerts, the earphones come out or the connection breaks. The tests render the component
 * over a simulated device, fire that device's events and read the state of the player it made.
 * Those events run inside `act`, so that effects have settled before the player is read.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { areAlertsHeld } from '@/platform/heldAlerts';
import { device } from '@/testing/device';

import { filmWatched } from './filmWatched';
import { VideoPlayer } from './VideoPlayer';

/**
 * Throws when there is none, so that a test fails with the reason and not on a property of
 * undefined.
 */
const onlyPlayer = () => {
  const [player] = device.players.video;
  if (!player) throw new Error('No player was made');
  return player;
};

it('goes on after another app was in front, and keeps the display on only as it plays', async () => {
  const { rerender } = await render(<VideoPlayer uri="clip.mp4" paused />);
  expect(onlyPlayer().keepScreenOnWhilePlaying).toBe(false);
  await rerender(<VideoPlayer uri="clip.mp4" />);
  expect(onlyPlayer().keepScreenOnWhilePlaying).toBe(true);
  await act(async () => device.app.setState('background'));
  expect(onlyPlayer()).toMatchObject({ playing: false, keepScreenOnWhilePlaying: false });
  await act(async () => device.app.setState('active'));
  expect(onlyPlayer().playing).toBe(true);

  // With `controls`, `playOn` does nothing on the return, so the stop made by the background
  // stays.
  await rerender(<VideoPlayer uri="clip.mp4" controls />);
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  expect(onlyPlayer().playing).toBe(false);
});

it('starts nothing in a pocket, as when a TV that had the film is switched off, nor beneath the app lock there', async () => {
  const { rerender } = await render(<VideoPlayer uri="film.mp4" paused />);
  await act(async () => device.app.setState('background'));
  // Unpausing in the background runs the start effect, which finds the app not active and waits
  // for its return.
  await rerender(<VideoPlayer uri="film.mp4" controls />);
  expect(onlyPlayer().playing).toBe(false);
  await act(async () => {
    // The lock closes before the app is active, so `start` is put off a second time, until the
    // lock opens. `playOn` cannot be what plays the film then, because it has controls.
    areAlertsHeld.set(true);
    device.app.setState('active');
  });
  expect(onlyPlayer().playing).toBe(false);
  await act(async () => areAlertsHeld.set(false));
  expect(onlyPlayer().playing).toBe(true);
});

it('stays silent beneath the app lock', async () => {
  const { rerender } = await render(<VideoPlayer uri="clip.mp4" />);
  await act(async () => areAlertsHeld.set(true));
  expect(onlyPlayer().playing).toBe(false);
  await act(async () => device.app.setState('background'));
  // Pausing and unpausing runs the start effect afresh beneath the lock, and this new start has to
  // wait as well.
  await rerender(<VideoPlayer uri="clip.mp4" paused />);
  await act(async () => device.app.setState('active'));
  await rerender(<VideoPlayer uri="clip.mp4" />);
  expect(onlyPlayer().playing).toBe(false);
  await act(async () => areAlertsHeld.set(false));
  expect(onlyPlayer().playing).toBe(true);
});

it('is not heard by everybody around once the earphones are pulled out', async () => {
  const onStopped = jest.fn();
  const { rerender } = await render(<VideoPlayer uri="clip.mp4" muted onStopped={onStopped} />);
  await act(async () => device.players.pullOutEarphones());
  // A muted film is heard by nobody, so the earphones do not matter to it.
  expect(onlyPlayer().playing).toBe(true);
  await rerender(<VideoPlayer uri="clip.mp4" onStopped={onStopped} />);
  await act(async () => device.players.pullOutEarphones());
  expect(onlyPlayer().playing).toBe(false);
  expect(onStopped).toHaveBeenCalledTimes(1);
  // The cut-off outlasts a trip to the background, as `maySound` refuses for as long as it is set.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  expect(onlyPlayer().playing).toBe(false);
  // A change of `muted` counts as a choice: it clears the cut-off and the film plays on.
  await rerender(<VideoPlayer uri="clip.mp4" muted onStopped={onStopped} />);
  expect(onlyPlayer().playing).toBe(true);
});

it('keeps the voices of a film that plays faster', async () => {
  await render(<VideoPlayer uri="clip.mp4" rate={2} />);
  expect(onlyPlayer()).toMatchObject({ playbackRate: 2, preservesPitch: true });
});

it('tells of a film that plays in full screen', async () => {
  const watched = jest.fn();
  const stop = filmWatched.subscribe(watched);
  await render(<VideoPlayer uri="film.mp4" controls />);
  const tick = () => act(async () => onlyPlayer().emit('timeUpdate', { currentTime: 1 }));
  await tick();
  expect(watched).not.toHaveBeenCalled();
  if (screen.root) await fireEvent(screen.root, 'fullscreenEnter');
  await tick();
  expect(watched).toHaveBeenCalledTimes(1);
  // Time updates still arrive here, but a film that is not playing is not being watched, so the
  // count stays at 1.
  onlyPlayer().pause();
  await tick();
  expect(watched).toHaveBeenCalledTimes(1);
  stop();
});

it('goes on where a tunnel has stopped it, and tells of the break once', async () => {
  jest.useFakeTimers();
  const onError = jest.fn();
  await render(<VideoPlayer uri="https://media.example/film.mp4" onError={onError} />);
  const player = onlyPlayer();
  player.currentTime = 35;
  // Each failure is followed by enough time for the next attempt, which makes three loads with the
  // first one.
  for (const seconds of [2, 5]) {
    await act(async () => player.emit('statusChange', { status: 'error' }));
    await act(async () => jest.advanceTimersByTime(seconds * 1000));
  }
  await act(async () => player.emit('sourceLoad', { duration: 60, availableVideoTracks: [] }));
  // Only the first failure notes the place and calls `onError`, since the second comes while the
  // film is already missing. The load that succeeds then seeks back to 35.
  expect(player).toMatchObject({ loads: 3, currentTime: 35, playing: true });
  expect(onError).toHaveBeenCalledTimes(1);
  // Once loaded, no attempt is left waiting, even after ten minutes.
  await act(async () => jest.advanceTimersByTime(600_000));
  expect(player.loads).toBe(3);
  jest.useRealTimers();
});
