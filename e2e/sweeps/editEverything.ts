import type { Page } from '@playwright/test';

interface Edit {
  control: string;
  before: string;
  /** What a field shows, or whether a switch, a choice or a chip is on. */
  value: string;
}

declare global {
  /** What was edited in this page, by its element. */
  var edits: Map<Element, Edit> | undefined;
}

/**
 * Runs in the page: changes every field, choice, switch and chip of the topmost screen that lets itself be changed,
 * unless it did so before.
 */
async function changeAll() {
  const FIELDS =
    'input:not([type=checkbox], [type=radio], [type=file], [type=range], [type=search]), textarea';
  const SWITCHES = '[role=radio], [role=checkbox], [role=switch], [aria-pressed]';
  const edits = (globalThis.edits ??= new Map());
  const drawn = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  const nameOf = (element: Element) =>
    element.getAttribute('aria-label') ?? element.getAttribute('placeholder') ?? element.textContent;
  const shownBy = (element: Element) =>
    element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement
      ? element.value
      : (element.getAttribute('aria-checked') ?? element.getAttribute('aria-pressed') ?? '');
  const openFields = () =>
    [...document.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>(FIELDS)].filter(isOpen);

  function isOpen(element: Element) {
    if (!element.checkVisibility({ visibilityProperty: true })) return false;
    if (element.closest(':disabled, [aria-disabled=true], [aria-hidden=true], [inert], [readonly]'))
      return false;
    element.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    const { x, y, width, height } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  }

  for (const element of document.querySelectorAll<HTMLElement>(SWITCHES)) {
    if (edits.has(element) || !element.isConnected || !isOpen(element)) continue;
    const before = shownBy(element);
    const chosen = element.parentElement?.querySelector<HTMLElement>('[aria-pressed=true]');
    const fields = openFields();
    element.click();
    await drawn();
    // What takes the form away is a tab.
    if (fields.some((field) => !field.isConnected)) {
      chosen?.click();
      await drawn();
    } else if (shownBy(element) !== before)
      edits.set(element, { control: nameOf(element) ?? '', before, value: '' });
  }

  for (const field of openFields()) {
    const name = nameOf(field) ?? '';
    const before = field.value;
    // What is only searched for may go.
    if (edits.has(field) || field.role === 'searchbox' || /^search/i.test(name)) continue;
    const isNumber = /numeric|decimal|tel/.test(field.inputMode) || /^\d+([.,]\d+)?$/.test(before);
    const { prototype } = field instanceof HTMLInputElement ? HTMLInputElement : HTMLTextAreaElement;
    const text = isNumber ? String(81 + edits.size) : `Wombat ${edits.size}`;
    Object.getOwnPropertyDescriptor(prototype, 'value')?.set?.call(field, text);
    field.dispatchEvent(new Event('input', { bubbles: true }));
    await drawn();
    if (field.value === before) continue;
    // A choice may have taken the field away and brought it back, with what was typed into it.
    for (const [element, { control }] of edits)
      if (control === name && !element.isConnected) edits.delete(element);
    edits.set(field, { control: name, before, value: '' });
  }

  // One choice may have undone another.
  for (const [element, edit] of edits) edit.value = shownBy(element);
}

/** Runs in the page: the edits that it no longer shows. */
function findGone(): Edit[] {
  const fields = [...document.querySelectorAll('input, textarea')].filter((field) => field.checkVisibility());
  const texts = [
    document.body.innerText,
    ...fields.map((field) => ('value' in field ? String(field.value) : '')),
  ];
  const isShown = (element: Element, value: string) =>
    /^(true|false)$/.test(value)
      ? element.checkVisibility() &&
        value === (element.getAttribute('aria-checked') ?? element.getAttribute('aria-pressed'))
      : texts.some((text) => text === value || (value.startsWith('Wombat') && text.includes(value)));
  return [...(globalThis.edits ?? [])]
    .filter(([element, { before, value }]) => value !== before && !isShown(element, value))
    .map(([, edit]) => edit);
}

export const editEverything = (page: Page) => page.evaluate(changeAll);
export const findGoneEdits = (page: Page) => page.evaluate(findGone);
