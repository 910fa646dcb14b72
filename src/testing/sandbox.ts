import { createSandboxControls, type SandboxControls } from '../../sandbox/controls/client';

/**
 * Call once at the top of a test file that talks to the sandbox. Every test starts from the seeded world,
 * and fails when it calls a path that the sandbox does not know.
 */
export function setUpSandbox(): SandboxControls {
  const sandbox = createSandboxControls(process.env.EXPO_PUBLIC_SANDBOX_URL ?? '');
  beforeEach(() => sandbox.reset());
  afterEach(async () => expect(await sandbox.unknownPaths()).toEqual([]));
  return sandbox;
}
