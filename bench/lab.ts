import { chromium, type CDPSession, type Page } from '@playwright/test';

import { driveApp, type App } from '../e2e/support/driveApp.ts';
import { launchOptions, PHONE } from '../e2e/support/phone.ts';
import { createSandboxControls } from '../sandbox/controls/client.ts';
import { startSandbox } from '../sandbox/server.ts';
import { BENCH_DIR } from './builds.ts';

export const RUNS = 3;

export interface Phone {
  app: App;
  page: Page;
  devTools: CDPSession;
  /** Since the page loaded. */
  scriptTimeMs: () => Promise<number>;
}

type Measure<Result> = (phone: Phone) => Promise<Result>;

export async function openLab(browserFlags: string[] = []) {
  const server = await startSandbox({ staticDir: BENCH_DIR });
  const sandbox = createSandboxControls(server.url);
  const { args = [], ...options } = launchOptions();
  const browser = await chromium.launch({ ...options, args: [...args, ...browserFlags] });

  async function onNewPhone<Result>(measure: Measure<Result>): Promise<Result> {
    // The service worker would keep requests out of reach of `page.route`.
    await using context = await browser.newContext({ ...PHONE, serviceWorkers: 'block' });
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });

    async function scriptTimeMs() {
      const { metrics } = await devTools.send('Performance.getMetrics');
      return (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? NaN) * 1000;
    }
    return await measure({ app: driveApp(page, server.url), page, devTools, scriptTimeMs });
  }

  /** Runs a measurement on a new phone, in a new world. */
  async function onPhone<Result>(measure: Measure<Result>): Promise<Result> {
    await sandbox.reset();
    return onNewPhone(measure);
  }

  async function repeat<Result>(measure: Measure<Result>): Promise<Result[]> {
    const results = [];
    for (let run = 0; run < RUNS; run += 1) results.push(await onPhone(measure));
    return results;
  }

  /** For counts only: phones that run side by side disturb each other's times. */
  async function repeatAtOnce<Result>(measure: Measure<Result>): Promise<Result[]> {
    await sandbox.reset();
    return Promise.all(Array.from({ length: RUNS }, () => onNewPhone(measure)));
  }

  return {
    url: server.url,
    onPhone,
    repeat,
    repeatAtOnce,
    async [Symbol.asyncDispose]() {
      await Promise.all([browser.close(), server.close()]);
    },
  };
}
