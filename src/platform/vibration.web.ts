/*
 * Vibrates through the browser and records the calls for the sandbox. A ring lives in one shared
 * timer, so a new ring first ends the last.
 */
import { sum } from 'es-toolkit';

import { recordSandboxCall } from './sandbox/recordSandboxCall';
import type { PhoneVibration } from './vibration';

let timer: ReturnType<typeof setInterval> | undefined;

function buzz(pattern: readonly number[]) {
  // Before the first touch the browser refuses, and logs an error.
  if ('vibrate' in navigator && navigator.userActivation.hasBeenActive) navigator.vibrate([...pattern]);
}

function stop() {
  if (timer === undefined) return;
  clearInterval(timer);
  timer = undefined;
  buzz([0]);
  recordSandboxCall('vibration', 'stop');
}

export const vibration: PhoneVibration = {
  ring(pattern) {
    stop();
    // A browser's pattern begins with the buzz.
    const [pause = 0, ...rest] = pattern;
    // The leading pause moves to the end: [500, 1000] buzzes for 1000 ms, rests for 500, and the
    // timer starts it again after their sum, 1500.
    const repeat = () => buzz([...rest, pause]);
    repeat();
    timer = setInterval(repeat, sum(pattern));
    recordSandboxCall('vibration', 'ring', pattern);
  },
  once(durationMs) {
    buzz([durationMs]);
    recordSandboxCall('vibration', 'once', durationMs);
  },
  stop,
};
