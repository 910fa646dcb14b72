import { act } from '@testing-library/react-native';

import type { SandboxControls } from '../../sandbox/controls/client';

/** Lets time pass on a phone with fake timers, and what the server was asked be answered, however long a busy machine takes. */
export function createPass(sandbox: SandboxControls) {
  async function untilAnswered() {
    let countBefore = -1;
    for (;;) {
      const requests = await sandbox.requests();
      if (requests.length === countBefore && !requests.some(({ isInWork }) => isInWork)) return;
      countBefore = requests.length;
    }
  }

  return (ms = 0) =>
    act(async () => {
      await jest.advanceTimersByTimeAsync(ms);
      await untilAnswered();
      await jest.advanceTimersByTimeAsync(0);
    });
}
