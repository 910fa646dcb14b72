import { test as base, expect, type Page } from '@playwright/test';

import { createSandboxControls, type SandboxControls } from '../../sandbox/controls/client.ts';
import { startSandbox } from '../../sandbox/server.ts';
import { WEB_BUILD_DIR } from '../../scripts/lib/webBuild.ts';
import { driveApp, type App } from './driveApp.ts';
import { PHONE } from './phone.ts';
import { watchPage, type Problem } from './watchPage.ts';

interface Guard {
  watch: (page: Page) => void;
  /** Declares a console error that this test causes on purpose. */
  allowConsoleError: (pattern: RegExp) => void;
}

interface Fixtures {
  /** The controls of this worker's own sandbox, freshly reset. */
  sandbox: SandboxControls;
  /** Fails the test on a page error, a console error or a request that leaves this machine. */
  guard: Guard;
  /** The phone behind `page`. For clock control, call `page.clock.install()` before `app.start()`. */
  app: App;
  /** Another phone, for a second member. */
  otherApp: App;
}

export const test = base.extend<Fixtures, { sandboxUrl: string }>({
  sandboxUrl: [
    async ({ playwright: _ }, provide) => {
      const server = await startSandbox({ staticDir: WEB_BUILD_DIR, isTest: true });
      await provide(server.url);
      await server.close();
    },
    { scope: 'worker' },
  ],

  async sandbox({ sandboxUrl }, provide) {
    const controls = createSandboxControls(sandboxUrl);
    await controls.reset();
    await provide(controls);
    expect(await controls.unknownPaths(), 'paths that the sandbox does not know').toEqual([]);
  },

  async guard({ page }, provide) {
    const problems: Problem[] = [];
    const allowed: RegExp[] = [];
    const watch = (watched: Page) => watchPage(watched, (problem) => problems.push(problem));
    const isDeclared = ({ kind, text }: Problem) =>
      kind === 'console error' && allowed.some((pattern) => pattern.test(text));

    watch(page);
    await provide({ watch, allowConsoleError: (pattern) => void allowed.push(pattern) });
    expect(problems.filter((problem) => !isDeclared(problem))).toEqual([]);
  },

  async app({ sandbox, page, guard: _ }, provide) {
    await provide(driveApp(page, sandbox.url));
  },

  async otherApp({ sandbox, browser, guard }, provide) {
    const context = await browser.newContext(PHONE);
    const page = await context.newPage();
    guard.watch(page);
    await provide(driveApp(page, sandbox.url));
    await context.close();
  },
});

export { expect };
