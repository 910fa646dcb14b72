// Checks and builds what can be had of the Android app without its SDK, in a copy with placeholder settings.
import { execFileSync, spawnSync } from 'node:child_process';
import {
  cpSync,
  existsSync,
  globSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { checkManifests } from './android/checkManifests.ts';
import { checkNativeImports } from './android/checkNativeImports.ts';
import { checkWorklets } from './android/checkWorklets.ts';
import { linkedLibraries } from './android/linkedLibraries.ts';
import { EXPO_ENV, fail, run, step } from './lib/run.ts';
import { SANDBOX_ENV } from './lib/webBuild.ts';

/**
 * Source paths that count as development code, in upper or lower case. checkBundle looks for them
 * in the source map.
 */
const DEVELOPMENT_SOURCE = /sandbox|\/testing\/|\/ui\/gallery\/|\.samples\./i;
/**
 * These are sought in the compiled bundle itself, where they can show development code that no
 * source path gives away.
 */
const DEVELOPMENT_TEXTS = ['__sandbox', 'currentParams'];
const PLACEHOLDER_SERVICES = {
  project_info: { project_number: '1', project_id: 'placeholder' },
  client: [
    {
      client_info: {
        mobilesdk_app_id: '1:1:android:1',
        android_client_info: { package_name: 'com.corvanta.app' },
      },
      api_key: [{ current_key: 'placeholder' }],
    },
  ],
  configuration_version: '1',
};

/**
 * Copies tracked files and also new ones that git does not ignore, so uncommitted work is checked
 * too. The placeholder settings are written last, over whatever was copied. The exit handler is
 * set before any copying, so the folder is removed even when fail ends the script halfway.
 */
function copyProject({ hasOwnPackages }: { hasOwnPackages: boolean }): string {
  const copy = mkdtempSync(path.join(tmpdir(), 'corvanta-'));
  process.on('exit', () => rmSync(copy, { recursive: true, force: true }));

  const files = execFileSync('git', ['ls-files', '-z', '--cached', '--others', '--exclude-standard'], {
    encoding: 'utf8',
  });
  // Git still lists a tracked file that was deleted from the working tree, and the closing
  // separator yields an empty name. existsSync drops both.
  for (const file of files.split('\0').filter(existsSync)) cpSync(file, path.join(copy, file));
  const packages = path.join(copy, 'node_modules');
  // Removing the copy later deletes this link, not the packages behind it.
  if (!hasOwnPackages) symlinkSync(path.resolve('node_modules'), packages);
  // Hard links take seconds, but do not cross file systems.
  else if (spawnSync('cp', ['-al', 'node_modules', copy]).status !== 0)
    cpSync('node_modules', packages, { recursive: true, verbatimSymlinks: true });

  cpSync('.env.example', path.join(copy, '.env'));
  writeFileSync(path.join(copy, 'google-services.json'), JSON.stringify(PLACEHOLDER_SERVICES));
  return copy;
}

function checkBundle(copy: string) {
  const file = globSync(`${copy}/dist/**/*.hbc`)[0] ?? fail('The export holds no Hermes bundle.');
  const bundle = readFileSync(file);
  const { sources } = JSON.parse(readFileSync(`${file}.map`, 'utf8')) as { sources: string[] };

  // A source such as sandbox/server.ts is a leak, while a package's own file with "sandbox" in its
  // path is not, since node_modules is exempt.
  const leaks = [
    ...sources.filter((source) => !source.includes('node_modules') && DEVELOPMENT_SOURCE.test(source)),
    ...DEVELOPMENT_TEXTS.filter((text) => bundle.includes(text)),
  ];
  if (leaks.length > 0) fail(`The release bundle holds development code:\n${leaks.join('\n')}`);
  console.log(
    `  ${(bundle.length / 1e6).toFixed(1)} MB from ${sources.length} modules, none of them the sandbox's.`,
  );
}

/**
 * An empty list passes without a word. Otherwise all faults are printed together before the script
 * ends.
 */
function report(title: string, faults: string[]) {
  if (faults.length > 0) fail(`${title}:\n  ${faults.join('\n  ')}`);
}

/**
 * Exports twice from one copy. The first export is the release as compiled by Hermes, with the
 * source map that checkBundle reads. The second is plain JavaScript that Node can start, written
 * to a folder of its own so that it stays apart from the first.
 */
async function exportBundle() {
  // Metro follows no link out of the project.
  const copy = copyProject({ hasOwnPackages: true });
  const bundleFor = (...options: string[]) =>
    run('expo', ['export', '--platform', 'android', ...options], {
      cwd: copy,
      env: { ...EXPO_ENV, CI: '1' },
      stdio: ['ignore', 'ignore', 'inherit'],
    });
  await bundleFor('--source-maps');
  checkBundle(copy);

  // Only a phone runs what Hermes has compiled. By now, the script itself takes seconds.
  await bundleFor('--no-bytecode', '--no-minify', '--output-dir', 'plain');
  // The default is evaluated only when the search finds nothing, so fail is called just then.
  const [script = fail('The export holds no script.')] = globSync(`${copy}/plain/_expo/**/*.js`);
  await run('node', ['scripts/android/startRelease.ts', script, 'Log in']);
  await run('node', ['scripts/android/startRelease.ts', script, 'For you', '{"id":"1"}']);
  console.log('  It starts, and draws its first page, also on a phone that refuses all it can.');
}

async function generateProject(copy: string, env: Record<string, string>) {
  await run('expo', ['prebuild', '--platform', 'android', '--no-install', '--clean'], {
    cwd: copy,
    env: { ...env, CI: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

step('Comparing the packages with those that Expo names');
// With CI set, Expo does not offer to correct a mismatch but fails, and run then ends the script.
await run('expo', ['install', '--check'], { env: { ...SANDBOX_ENV, CI: '1' } });

step('Exporting the release bundle for Android');
// Most of the time goes into Hermes, which compiles on one core. The other checks run beside it.
const exported = exportBundle();

step('Looking for worklets that call plain functions');
report('These crash on a phone. Mark what they call as a worklet, or use scheduleOnRN', checkWorklets());

step('Generating the Android project, first the sandbox build and then the release');
/**
 * Nothing is bundled from this copy, so a link to the packages will do.
 */
const copy = copyProject({ hasOwnPackages: false });
await generateProject(copy, SANDBOX_ENV);
// The release comes second because --clean discards the Android project generated before it. What
// the checks below find in the copy is therefore the release project.
await generateProject(copy, EXPO_ENV);

step('Fitting the native libraries together');
const libraries = await linkedLibraries(copy);
report('Gradle could not merge these, or a phone would refuse them', await checkManifests(copy, libraries));
report('The installed React Native and Expo do not offer these', checkNativeImports(copy, libraries));
console.log(`  ${libraries.length} of them, with one manifest.`);

step('Waiting for the bundle');
// A command that fails in exportBundle ends the script at once through fail, even while the checks
// above are running. Getting past this line means that the bundle was free of the listed
// development code and that both starts succeeded.
await exported;
