/*
 * Starts the sandbox before Expo's web server, which gets its address through the environment, and
 * closes it after Expo ends.
 */
import { run } from './lib/run.ts';
import { serveSandbox } from './lib/serve.ts';
import { publishCanvasKit, SANDBOX_ENV } from './lib/webBuild.ts';

publishCanvasKit();
const sandbox = await serveSandbox();
console.log('Add ?member=ava to the address below to start signed in.');
await run('expo', ['start', '--web', '--localhost'], {
  env: { ...SANDBOX_ENV, EXPO_PUBLIC_SANDBOX_URL: sandbox.url },
});
await sandbox.close();
