import type { Locator, Page } from '@playwright/test';

type Scope = Page | Locator;
type Name = string | RegExp;

export const button = (within: Scope, name: Name) => within.getByRole('button', { name, exact: true });

/** The button of the topmost screen or sheet, where one beneath has the same name. */
export const topButton = (within: Scope, name: Name) => button(within, name).last();

export const field = (within: Scope, name: Name) => within.getByRole('textbox', { name, exact: true });

export const toast = (page: Page, text: string) => page.getByRole('status').filter({ hasText: text });

export const alert = (page: Page) => page.getByRole('alertdialog');

/** Taps the buttons one after another. */
export async function tap(within: Scope, ...names: Name[]) {
  for (const name of names) await button(within, name).click();
}

export const answerAlert = (page: Page, name: string) => tap(alert(page), name);

/** In the phone's list of notifications, since the banner stays for a moment only. */
export async function tapNotification(page: Page, title: string) {
  await tap(page, /^System tray/);
  await tap(page.getByRole('dialog', { name: 'Notifications' }), title);
}

/** Keeps a finger on `target` until `until` has ended. */
export async function hold(target: Locator, until: () => Promise<void>) {
  await target.hover();
  await target.page().mouse.down();
  await until();
  await target.page().mouse.up();
}

/** Taps a button that opens the system's picker, and picks a picture there. */
export async function pickPicture(page: Page, control: string) {
  const chooser = page.waitForEvent('filechooser');
  await tap(page, control);
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() });
}
