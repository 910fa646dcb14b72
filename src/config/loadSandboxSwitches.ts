import { sandboxControls } from '@/platform/sandbox/recordSandboxCall';

import { type BuildSwitches, overrideBuildSwitches } from './buildSwitches';

/** Takes over the build switches that a test has set in the sandbox. Without a sandbox they stay as built. */
export async function loadSandboxSwitches() {
  const answer = await sandboxControls.get<Partial<BuildSwitches>>('switches').catch(() => undefined);
  if (answer) overrideBuildSwitches(answer.data);
}
