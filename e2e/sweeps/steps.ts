import { expect, type Locator, type Page } from '@playwright/test';
import { escapeRegExp } from 'es-toolkit';

import type { RouteName } from '@/navigation/RouteParams';

import { pickPicture, topButton } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';

export interface Typing {
  field: string;
  type: string;
  /** Typed to find something, not to send it. */
  isSearch?: true;
  /** The button that takes back what was found before, where a form that was sent in vain has kept it. */
  undo?: string;
  /** The button that leads to the field, where a form that was sent in vain shows it at once. */
  opener?: string;
}

/** A bare name taps the button of that name. */
export type Step =
  | string
  | RegExp
  | Typing
  | { text: string }
  | { key: 'Enter' | 'Escape' }
  /** The button that opens the system's picker. */
  | { picture: string }
  /** One that is chosen already stays so, unless the tap does more than choose. */
  | { role: 'radio' | 'checkbox' | 'switch' | 'tab' | 'button'; name?: string | RegExp; always?: true };

/** The way to a place in the app. */
export interface Walk {
  route: RouteName;
  params?: object;
  steps?: Step[];
}

export const isTyping = (step: Step): step is Typing => typeof step === 'object' && 'field' in step;

/** By the start of its label or of its placeholder. */
function field(page: Page, start: string) {
  const name = new RegExp(`^${escapeRegExp(start)}`);
  return page.getByRole('textbox', { name }).or(page.getByPlaceholder(name)).filter({ visible: true }).last();
}

async function isChosen(choice: Locator) {
  const states = await Promise.all(
    ['aria-checked', 'aria-pressed'].map((state) => choice.getAttribute(state)),
  );
  return states.includes('true');
}

export async function take(page: Page, step: Step) {
  if (typeof step === 'string' || step instanceof RegExp) await topButton(page, step).click();
  else if (isTyping(step)) {
    const target = field(page, step.field);
    const undo = step.undo ? topButton(page, step.undo) : undefined;
    if (undo) {
      await expect(target.or(undo)).toBeVisible();
      if (await undo.isVisible()) await undo.click();
    }
    if (step.opener) {
      const opener = topButton(page, step.opener);
      await expect(target.or(opener).first()).toBeVisible();
      if (!(await target.isVisible())) await opener.click();
    }
    // A sheet that still stands over the field would take the text.
    await target.click({ trial: true });
    await target.fill(step.type);
  } else if ('key' in step) await page.keyboard.press(step.key);
  else if ('picture' in step) await pickPicture(page, step.picture);
  else if ('text' in step) await page.getByText(step.text, { exact: true }).last().click();
  else {
    const choice = page.getByRole(step.role, { name: step.name }).last();
    // A form that was sent in vain has kept it.
    if (step.always || step.role === 'switch' || !(await isChosen(choice))) await choice.click();
  }
}

export async function walk(app: App, { route, params, steps = [] }: Walk) {
  await app.open(route, params);
  for (const step of steps) await take(app.page, step);
}

/** By its first button, if one is open. */
export const closeAlert = (page: Page) =>
  page.evaluate(() => document.querySelector<HTMLElement>('[role="alertdialog"] button')?.click());

/** Closes every screen, and the alert that a failure may have left above them. */
export async function leave(app: App) {
  await closeAlert(app.page);
  await app.home();
}

/** Both taps land before the screen can draw itself as busy. */
export async function tapTwice(target: Locator) {
  await expect(target).toBeEnabled();
  await target.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
}

/**
 * The phone asks for a finger only when it has not just done so. And the app asks before it sends again what may have
 * arrived for all that it knows.
 */
export const touchSensorIfAsked = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll('button')]
      .find(
        ({ textContent, parentElement }) =>
          textContent === 'Touch sensor' ||
          (textContent === 'Send again' && parentElement?.closest('[role="alertdialog"]')),
      )
      ?.click(),
  );

/** Polls, and meanwhile lends the phone a finger whenever it asks. */
export const expectConfirmed = <Value>(page: Page, read: () => Promise<Value>) =>
  expect.poll(async () => {
    await touchSensorIfAsked(page);
    return read();
  });
