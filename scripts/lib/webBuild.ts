import { cpSync } from 'node:fs';

import { buildOnChange } from './buildOnChange.ts';
import { EXPO_ENV, run, step } from './run.ts';

export const WEB_BUILD_DIR = 'dist/web';
export const SANDBOX_ENV = { ...EXPO_ENV, EXPO_PUBLIC_SANDBOX: '1' };

const SOURCES = [
  'src/**/*.*',
  'public/*.{html,js}',
  'index.ts',
  'app.config.ts',
  '{babel,metro}.config.js',
  'package-lock.json',
];
/** Skia's engine is fetched at run time, so it is served beside the page. */
export function publishCanvasKit() {
  cpSync('node_modules/canvaskit-wasm/bin/full/canvaskit.wasm', 'public/canvaskit.wasm');
}

/** Exports the sandbox build for the browser, unless the last export came from the same sources. */
export async function ensureWebBuild() {
  await buildOnChange({
    stamp: `${WEB_BUILD_DIR}/.sources`,
    sources: SOURCES,
    run: async () => {
      step('Building the app for the browser');
      publishCanvasKit();
      // The export lists every file that it wrote; only its progress and errors are of interest.
      await run('expo', ['export', '--platform', 'web', '--output-dir', WEB_BUILD_DIR], {
        env: SANDBOX_ENV,
        stdio: ['ignore', process.stdout.isTTY ? 'inherit' : 'ignore', 'inherit'],
      });
    },
  });
}
