/*
 * Brings the web build up to date, then serves it from the sandbox until stopped.
 */
import { step } from './lib/run.ts';
import { serveSandbox } from './lib/serve.ts';
import { ensureWebBuild, WEB_BUILD_DIR } from './lib/webBuild.ts';

await ensureWebBuild();
step('Starting the sandbox');
const { url } = await serveSandbox(WEB_BUILD_DIR);
console.log(`\n  Corvanta is running at ${url}/sandbox\n  Press Ctrl+C to stop.\n`);
