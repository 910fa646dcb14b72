import { type BuildSwitches, overrideBuildSwitches } from '@/config/buildSwitches';
import { sandboxControls } from '@/platform/sandbox/recordSandboxCall';

/** Takes over the build switches that a test has set in the sandbox. Without a sandbox they stay as built. */
export async function loadSandboxSwitches() {
  const answer = await sandboxControls.get<Partial<BuildSwitches>>('switches').catch(() => undefined);
  if (answer) overrideBuildSwitches(answer.data);
}
