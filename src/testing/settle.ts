import { screen, waitFor } from '@testing-library/react-native';

import type { SandboxControls } from '../../sandbox/controls/client';

export const PATIENCE = { timeout: 30_000, interval: 100 };

/** Waits until every request has its answer, none is new and no loader shows. `route` only names the screen in a failure. */
export async function settle(sandbox: SandboxControls, route?: string) {
  let requestsBefore = -1;
  await waitFor(async () => {
    const requests = await sandbox.requests();
    const isQuiet = requests.length === requestsBefore && !requests.some(({ isInWork }) => isInWork);
    requestsBefore = requests.length;
    const loaders = screen
      .queryAllByRole('progressbar')
      .filter(
        ({ props }) => props['aria-valuenow'] === undefined && props.accessibilityValue?.now === undefined,
      );
    expect({ route, isQuiet, loaders: loaders.length }).toEqual({
      route,
      isQuiet: true,
      loaders: 0,
    });
  }, PATIENCE);
}
