import { spawnSync } from 'node:child_process';

import { ensureProject } from './android/ensureProject.ts';
import { EXPO_ENV, fail, run, step } from './lib/run.ts';
import { serveSandbox } from './lib/serve.ts';
import { SANDBOX_ENV } from './lib/webBuild.ts';

async function runSandboxBuild() {
  step('Starting the sandbox');
  const sandbox = await serveSandbox();
  console.log(`  Its mailbox is at ${sandbox.url}/sandbox`);
  // The sandbox listens on loopback only, so the phone reaches it through the cable.
  await run('adb', ['reverse', `tcp:${sandbox.port}`, `tcp:${sandbox.port}`]);

  await ensureProject('sandbox', SANDBOX_ENV);
  step('Building the app and installing it on the phone');
  await run('expo', ['run:android'], { env: { ...SANDBOX_ENV, EXPO_PUBLIC_SANDBOX_URL: sandbox.url } });
  await sandbox.close();
}

async function runRelease() {
  await ensureProject('release', EXPO_ENV);
  step('Building the release and installing it on the phone');
  await run('expo', ['run:android', '--variant', 'release'], { env: EXPO_ENV });
}

if (spawnSync('adb', ['get-state']).status !== 0)
  fail('No phone was found. Install the Android SDK and connect one phone with USB debugging on.');

await (process.argv.includes('release') ? runRelease() : runSandboxBuild());
