import { spawnSync } from 'node:child_process';

import { fail, run, step } from './lib/run.ts';
import { serveSandbox } from './lib/serve.ts';
import { SANDBOX_ENV } from './lib/webBuild.ts';

if (spawnSync('adb', ['get-state']).status !== 0)
  fail('No phone was found. Install the Android SDK and connect one phone with USB debugging on.');

step('Starting the sandbox');
const sandbox = await serveSandbox();
// The sandbox listens on loopback only, so the phone reaches it through the cable.
await run('adb', ['reverse', `tcp:${sandbox.port}`, `tcp:${sandbox.port}`]);

step('Building the app and installing it on the phone');
await run('expo', ['run:android'], { env: { ...SANDBOX_ENV, EXPO_PUBLIC_SANDBOX_URL: sandbox.url } });
await sandbox.close();
