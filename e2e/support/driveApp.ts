import { expect, type Page } from '@playwright/test';

import type { RouteName } from '@/navigation/RouteParams';

import { createSandboxControls } from '../../sandbox/controls/client.ts';
import { watchTraffic } from './watchTraffic.ts';

export interface StartOptions {
  /** A seeded member's username, "ava" unless given. `null` starts signed out. */
  member?: string | null;
  theme?: 'dark' | 'pink';
  lang?: string;
  /** The size of letters in the phone's settings, up to 2. */
  fontScale?: number;
}

export type App = ReturnType<typeof driveApp>;

export const SEEDED_PASSWORD = 'Corvanta#2024';

const BOOT_TIMEOUT_MS = 90_000;

/** Drives one phone. What a member would do goes through `page`, by role and visible text. */
export function driveApp(page: Page, sandboxUrl: string) {
  const route = () => page.evaluate(() => globalThis.corvanta?.currentRoute());

  async function load(query: Record<string, string>) {
    await page.goto(`${sandboxUrl}/?${new URLSearchParams(query).toString()}`);
    await page.waitForFunction(() => globalThis.corvanta?.hasBooted(), null, { timeout: BOOT_TIMEOUT_MS });
  }

  return {
    page,
    route,
    /** Waits until no request has been under way for a moment. Prefer waiting for what the member would see. */
    idle: watchTraffic(page),
    /** Starts on a clean phone that is past the logo, the first-run questions and, for a member, sign-in. */
    start: ({ member = 'ava', theme = 'dark', lang = 'en', fontScale }: StartOptions = {}) =>
      load({ member: member ?? '', theme, lang, ...(fontScale && { fontScale: String(fontScale) }) }),
    /** Starts on whatever the phone holds: the very first start, or a restart. Only the logo is skipped. */
    launch: () => load({ logo: 'skip' }),
    /** For the phone and the server alike. Needs `page.clock.install()` before the start. */
    async passTime(ms: number) {
      await createSandboxControls(sandboxUrl).passTime(ms);
      await page.clock.fastForward(ms);
    },
    /** Opens a route as another screen would. */
    async open(name: RouteName, params?: object) {
      await page.evaluate(([target, given]) => globalThis.corvanta?.open(target, given), [
        name,
        params,
      ] as const);
    },
    /**
     * How the phone's question for its photos, or for leave to save some, is answered from now on, also in its settings.
     * "blocked" is refused for good, and "limited" opens some photos.
     */
    answerFor: (permission: 'photos' | 'saveMedia', answer: 'granted' | 'limited' | 'denied' | 'blocked') =>
      page.evaluate((given) => localStorage.setItem('device:permissions', JSON.stringify(given)), {
        [permission]: answer,
      }),
    /** Closes every screen, back to where a start leads. */
    home: () => page.evaluate(() => globalThis.corvanta?.home()),
    /** Signs in by password in the running app, without the screens. */
    async signIn(username: string) {
      await page.evaluate(([email, password]) => globalThis.corvanta?.signIn(email, password), [
        `${username}@example.com`,
        SEEDED_PASSWORD,
      ] as const);
      await page.evaluate(() => globalThis.corvanta?.home());
    },
    /** What the app keeps outside the secure store, by key. */
    plainStorage: () =>
      page.evaluate(() => Object.entries<string>(localStorage).filter(([key]) => !key.startsWith('device:'))),
    expectRoute: (name: RouteName) => expect.poll(route).toBe(name),
    /**
     * The phone's back button. A sheet that is closing would take the press, so what the last tap changed is drawn
     * first, and a sheet that slides out is let go. The one beneath takes presses from the moment it is the dialog.
     */
    async back() {
      await page.evaluate(() => new Promise(requestAnimationFrame));
      await expect(page.getByTestId('leaving-overlay')).toHaveCount(0);
      await page.waitForFunction(
        () => !document.querySelector('[aria-modal]') || document.querySelector('[aria-modal][role=dialog]'),
      );
      await page.evaluate(() => new Promise(requestAnimationFrame));
      await page.keyboard.press('Escape');
    },
  };
}
