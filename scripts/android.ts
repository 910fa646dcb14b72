import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { homedir } from 'node:os';
import path from 'node:path';

import { ensureProject } from './android/ensureProject.ts';
import { EXPO_ENV, fail, run, step } from './lib/run.ts';
import { serveSandbox } from './lib/serve.ts';
import { SANDBOX_ENV } from './lib/webBuild.ts';

const INSTALLED = '.cache/androidVariant';
/** Where Expo looks for the SDK. */
const SDK_FOLDERS = [
  process.env.ANDROID_HOME,
  process.env.ANDROID_SDK_ROOT,
  ...['Android/Sdk', 'Android/sdk', 'Library/Android/sdk', 'AppData/Local/Android/Sdk'].map((folder) =>
    path.join(homedir(), folder),
  ),
];

/** Lets `adb` be found also where the SDK's tools are not on the path. */
function addSdkToPath() {
  const tools = SDK_FOLDERS.map((folder) => folder && path.join(folder, 'platform-tools')).find(
    (folder) => folder && existsSync(folder),
  );
  if (tools) process.env.PATH = `${tools}${path.delimiter}${process.env.PATH}`;
}

/** To the phone both variants are one app, so each would start with the other's member, lock and settings. */
function removeOtherVariant(variant: 'sandbox' | 'release') {
  const installed = existsSync(INSTALLED) ? readFileSync(INSTALLED, 'utf8') : variant;
  if (installed !== variant) {
    step(`Removing the ${installed} build and its data from the phone`);
    spawnSync('adb', ['uninstall', 'com.corvanta.app'], { stdio: 'inherit' });
  }
  mkdirSync(path.dirname(INSTALLED), { recursive: true });
  writeFileSync(INSTALLED, variant);
}

async function runSandboxBuild() {
  step('Starting the sandbox');
  const sandbox = await serveSandbox();
  console.log(`  Its mailbox is at ${sandbox.url}/sandbox`);
  // The sandbox listens on loopback only, so the phone reaches it through the cable.
  await run('adb', ['reverse', `tcp:${sandbox.port}`, `tcp:${sandbox.port}`]);

  await ensureProject('sandbox', SANDBOX_ENV);
  removeOtherVariant('sandbox');
  step('Building the app and installing it on the phone');
  await run('expo', ['run:android'], { env: { ...SANDBOX_ENV, EXPO_PUBLIC_SANDBOX_URL: sandbox.url } });
  await sandbox.close();
}

async function runRelease() {
  await ensureProject('release', EXPO_ENV);
  removeOtherVariant('release');
  step('Building the release and installing it on the phone');
  await run('expo', ['run:android', '--variant', 'release'], { env: EXPO_ENV });
}

addSdkToPath();
if (spawnSync('adb', ['get-state']).status !== 0)
  fail('No phone was found. Install the Android SDK and connect one phone with USB debugging on.');

await (process.argv.includes('release') ? runRelease() : runSandboxBuild());
