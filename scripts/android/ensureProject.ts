import { buildOnChange } from '../lib/buildOnChange.ts';
import { run, step } from '../lib/run.ts';

const SOURCES = [
  '.env',
  'app.config.ts',
  'google-services.json',
  'package-lock.json',
  'plugins/*.js',
  'src/assets/android/**/*.*',
];

/**
 * Generates the Android project when it is missing, stale or the other variant's. Expo itself only looks whether
 * there is one, and would build a release from the sandbox's.
 */
export async function ensureProject(variant: 'sandbox' | 'release', env: Record<string, string>) {
  await buildOnChange({
    stamp: 'android/.sources',
    sources: SOURCES,
    settings: variant,
    run: async () => {
      step('Generating the Android project');
      await run('expo', ['prebuild', '--platform', 'android', '--no-install', '--clean'], { env });
    },
  });
}
