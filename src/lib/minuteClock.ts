import { createStore, type ReadableStore } from './createStore';
import { MINUTE_MS } from './durations';

const time = createStore(Date.now());
let followers = 0;
let timer: ReturnType<typeof setInterval> | undefined;

/** Call it when the phone has slept, and the timer with it. */
export const tickMinuteClock = () => time.set(Date.now());

/** The time, read once a minute for everybody who follows it: a long list of ages needs one timer. */
export const minuteClock: ReadableStore<number> = {
  get() {
    // It stood still while nobody followed it.
    if (followers === 0 && Date.now() - time.get() >= MINUTE_MS) tickMinuteClock();
    return time.get();
  },
  subscribe(listener) {
    if (followers === 0) {
      tickMinuteClock();
      timer = setInterval(tickMinuteClock, MINUTE_MS);
    }
    followers += 1;
    const stop = time.subscribe(listener);

    return () => {
      stop();
      followers -= 1;
      if (followers === 0) clearInterval(timer);
    };
  },
};
