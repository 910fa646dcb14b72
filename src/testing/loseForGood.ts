import { waitFor } from '@testing-library/react-native';

import type { SandboxControls } from '../../sandbox/controls/client';

/** `send` is done and its answer lost, and so is the look for what came of it: nobody knows, until the next try. */
export async function loseForGood(
  sandbox: SandboxControls,
  send: string,
  look: string,
  tap: () => Promise<unknown>,
) {
  const before = (await sandbox.requests(send)).length;
  await sandbox.lose(send);
  const release = await sandbox.holdAnswer(send);
  await tap();
  await waitFor(async () => expect(await sandbox.requests(send)).toHaveLength(before + 1));
  await sandbox.fail(look);
  await release();
}
