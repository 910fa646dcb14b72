const TIMES = 10;

/** What the app does again and again comes sooner than on a phone, until the test ends. */
export function hurryIntervals() {
  const start = setInterval;
  jest.spyOn(globalThis, 'setInterval').mockImplementation((onTick, ms = 0) => start(onTick, ms / TIMES));
}
