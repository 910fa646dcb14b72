import { fork } from 'node:child_process';
import { once } from 'node:events';

import { chromium, type CDPSession, type Page } from '@playwright/test';

import { driveApp, type App } from '../e2e/support/driveApp.ts';
import { launchOptions, PHONE } from '../e2e/support/phone.ts';
import { BENCH_DIR } from './builds.ts';

export interface Phone {
  app: App;
  page: Page;
  devTools: CDPSession;
  /** Of the main thread, since the page loaded. */
  work: () => Promise<Work>;
}

/** Processor time, which a busy machine stretches far less than the clock. */
export interface Work {
  /** All of it: scripts, styles, layout, painting and collecting garbage. */
  taskMs: number;
  /** What the browser counts as scripts. It misses what runs from promises and observers. */
  scriptMs: number;
}

type Measure<Result> = (phone: Phone) => Promise<Result>;

/** In a process of its own: sandboxes that shared one would share their state, and sign out each other's members. */
async function forkSandbox() {
  const server = fork('sandbox/main.ts', ['--static', BENCH_DIR], {
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  const [url] = await once(server, 'message');
  return { url: String(url), close: () => server.disconnect() };
}

export async function openLab(browserFlags: string[] = []) {
  const server = await forkSandbox();
  const { args = [], ...options } = launchOptions();
  const browser = await chromium.launch({ ...options, args: [...args, ...browserFlags] });

  /** Runs a measurement on a new phone. Phones that run side by side disturb each other's times. */
  async function onPhone<Result>(measure: Measure<Result>): Promise<Result> {
    // The service worker would keep requests out of reach of `page.route`.
    await using context = await browser.newContext({ ...PHONE, serviceWorkers: 'block' });
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });

    async function work(): Promise<Work> {
      const { metrics } = await devTools.send('Performance.getMetrics');
      const read = (name: string) => (metrics.find((metric) => metric.name === name)?.value ?? NaN) * 1000;
      return { taskMs: read('TaskDuration'), scriptMs: read('ScriptDuration') };
    }
    const result = await measure({ app: driveApp(page, server.url), page, devTools, work });
    // A request that is still under way would fail with the page.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    return result;
  }

  return {
    url: server.url,
    onPhone,
    async [Symbol.asyncDispose]() {
      await browser.close();
      server.close();
    },
  };
}
