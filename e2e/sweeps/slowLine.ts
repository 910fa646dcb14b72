import type { Page } from '@playwright/test';

import type { SandboxControls } from '../../sandbox/controls/client.ts';
import type { App } from '../support/driveApp.ts';
import { expect } from '../support/fixture.ts';
import { editEverything, findGoneEdits } from './editEverything.ts';
import { isProse, readUnsent, sendForm, TELLTALE, type Form } from './forms.ts';
import { closeAlert, isTyping, leave, take, walk, type Step, type Walk } from './steps.ts';

/** Long enough for a screen to tell what has come of a request that is over. */
const TELLING_MS = 4000;
const HURRY_MS = 1500;
/** A button that a busy machine has not drawn yet is no lost text. */
const WAY_BACK_MS = 6000;
const FAILURE = /couldn.t|could not|failed|wrong|try again|no answer/i;

interface Phone {
  app: App;
  page: Page;
  sandbox: SandboxControls;
}

const readMessages = async (page: Page) =>
  (await page.getByRole('status').or(page.getByRole('alertdialog')).allInnerTexts()).filter(Boolean);

const typedIn = ({ steps }: Form) =>
  steps.filter(isTyping).flatMap(({ type, isSearch }) => (isSearch ? [] : [type]));

/** Goes as far as these steps can be taken. */
async function goAsFar({ app, page }: Phone, steps: Step[], from?: Walk, patience = HURRY_MS) {
  page.setDefaultTimeout(patience);
  try {
    if (from) await walk(app, from);
    for (const step of steps) await take(page, step);
  } catch {
    // Nothing is left to be pressed.
  }
  page.setDefaultTimeout(15_000);
}

/** Changes the form before the work is done and after it, while the answer is on its way. */
async function findLostEdit({ app, page, sandbox }: Phone, form: Form) {
  await walk(app, form);
  await app.idle();
  const doWork = await sandbox.hold(form.call);
  const giveAnswer = await sandbox.holdAnswer(form.call);
  await sendForm(page, sandbox, form);
  const before = (await sandbox.requests()).length;
  const sentSince = async () => (await sandbox.requests()).slice(before);

  await editEverything(page);
  await doWork();
  await expect
    .poll(async () => (await sandbox.requests(form.call)).some(({ isInWork }) => isInWork))
    .toBe(false);
  await editEverything(page);
  const isSavedAtOnce = (await sentSince()).some(({ method }) => !['GET', 'OPTIONS'].includes(method));
  await giveAnswer();
  await app.idle();

  const sent = JSON.stringify((await sentSince()).map(({ body }) => body));
  return (await findGoneEdits(page))
    .filter(({ value }) => (/^(true|false)$/.test(value) ? !isSavedAtOnce : !sent.includes(value)))
    .map(({ control, value }) => `"${control}" was changed to "${value}"`);
}

/** Loses the answer, and sends the form again if it lets itself be sent. */
async function findDouble(phone: Phone, form: Form) {
  if (form.replaces) return [];
  const { app, page, sandbox } = phone;
  const texts = typedIn(form).filter((text) => text.includes(TELLTALE) && !text.includes('@'));
  const countAll = () => Promise.all(texts.map((text) => sandbox.countRecords(text)));
  await walk(app, form);
  await app.idle();
  await sandbox.lose(form.writes ?? form.call);
  await sendForm(page, sandbox, form);
  await app.idle();
  const once = await countAll();

  await closeAlert(page);
  await goAsFar(phone, [...(form.back ?? []), ...form.submit]);
  if (form.keptAt) await goAsFar(phone, form.submit, form.keptAt);
  await app.idle();
  const again = await countAll();
  return texts.filter((_, index) => once[index]! > 0 && again[index]! > once[index]!);
}

/** Leaves while the form is being sent, and lets that fail. */
async function findSilence(phone: Phone, form: Form) {
  const { app, page, sandbox } = phone;
  const { route, params, steps, keptAt, leftAt = keptAt } = form;
  await walk(app, form);
  await app.idle();
  const fail = await sandbox.stall(form.call);
  await sendForm(page, sandbox, form);
  await leave(app);
  const before = await readMessages(page);
  await fail();
  const isTold = async () => (await readMessages(page)).some((message) => !before.includes(message));
  let wasTold = false;
  for (const end = Date.now() + TELLING_MS; !wasTold && Date.now() < end; await page.waitForTimeout(100))
    wasTold = await isTold();
  let missing = typedIn(form).filter((text) => !wasTold || isProse(text));
  if (missing.length === 0) return [];

  await closeAlert(page);
  const wayBack = steps.filter((step) => !isTyping(step) || step.isSearch);
  await goAsFar(phone, [], leftAt ?? { route, params, steps: wayBack }, WAY_BACK_MS);
  for (
    const end = Date.now() + TELLING_MS;
    missing.length > 0 && Date.now() < end;
    await page.waitForTimeout(100)
  ) {
    const unsent = await page.evaluate(readUnsent);
    missing = missing.filter((text) => !unsent.includes(text));
  }
  return missing;
}

type Requests = Awaited<ReturnType<SandboxControls['requests']>>;

/** The fields that an edit sends as they were when the form was opened, without having looked what they are by now. */
function findStale(sent: Requests, { call, writes = call, steps, chooses = [] }: Form) {
  const place = sent.findIndex(({ method }) => ['PUT', 'PATCH'].includes(method));
  const isEdit = /^(PUT|PATCH) /.test(writes);
  const hasLooked = sent.slice(0, place).some(({ method }) => method === 'GET');
  if (!isEdit || place === -1 || hasLooked) return [];
  const typed = steps.filter(isTyping).map(({ type }) => type);
  return Object.entries(sent[place]?.body ?? {})
    .filter(
      ([name, value]) =>
        typeof value === 'string' && value && !typed.includes(value) && !chooses.includes(name),
    )
    .map(([name]) => `"${name}" undoes what another phone has changed`);
}

/** Does the work, and answers with nothing but a status. */
async function findFalseAlarm({ app, page, sandbox }: Phone, form: Form) {
  if (form.readsAnswer) return [];
  const { call, writes = call } = form;
  await walk(app, form);
  await app.idle();
  await sandbox.shorten(writes);
  const before = (await sandbox.requests()).length;
  await sendForm(page, sandbox, form);
  await app.idle();
  const isDone = (await sandbox.requests(writes)).some(({ status }) => status === 204);
  const alarms = isDone ? (await readMessages(page)).filter((message) => FAILURE.test(message)) : [];
  return [...alarms, ...findStale((await sandbox.requests()).slice(before), form)];
}

/** What a form could do wrong on a slow line, with the search for it. */
export const SLOW_LINE_FAULTS = {
  /** An edit that was made while the form was being sent is neither on the server nor on the screen. */
  'loses edits': findLostEdit,
  /** What was sent again after a lost answer is there twice. */
  'makes two': findDouble,
  /** The member left, it failed, and what they wrote is gone, or the rest is and nobody told them. */
  'fails in silence': findSilence,
  /**
   * The server has done it and says no more than that, and the member reads that it failed. Or it was an edit, and has
   * undone what another phone has changed since the form was opened.
   */
  'calls it failed, or undoes more': findFalseAlarm,
} satisfies Record<string, (phone: Phone, form: Form) => Promise<string[]>>;
