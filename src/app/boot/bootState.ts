import { createStore } from '@/lib/createStore';

/** Whether the boot routine has chosen the first screen. */
export const hasBooted = createStore(false);

export function whenBooted(): Promise<void> {
  if (hasBooted.get()) return Promise.resolve();

  return new Promise((resolve) => {
    const stop = hasBooted.subscribe(() => {
      stop();
      resolve();
    });
  });
}
