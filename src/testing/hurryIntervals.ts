const TIMES = 10;
const start = setInterval;

afterEach(() => void (globalThis.setInterval = start));

/** What the app does again and again comes sooner than on a phone, until the test ends. */
export function hurryIntervals() {
  jest.spyOn(globalThis, 'setInterval').mockImplementation((onTick, ms = 0) => start(onTick, ms / TIMES));
}
