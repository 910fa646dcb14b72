/*
 * Builds a modal dialog element, shows it and turns the user's choice into a promise. Buttons,
 * custom content, Escape and a tap on the backdrop all end in the inner `answer`, which settles
 * once and takes the dialog away. The shared list of open dialogs, oldest first, lets only the
 * topmost react to Escape.
 */
import { element, type Child } from './element';

interface DialogAction<T> {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  value: T;
}

interface DialogOptions<T> {
  role?: 'dialog' | 'alertdialog';
  shape?: 'centred' | 'sheet' | 'tray';
  title: string;
  message?: string;
  content?: (answer: (value: T) => void) => Child;
  actions: readonly DialogAction<T>[];
  /** The answer for Escape and a tap outside. Without it, neither closes the dialog. */
  dismissal?: { value: T };
}

const openDialogs: HTMLDialogElement[] = [];

/** A system dialog in the browser's top layer, over every modal of the app. */
export function showDialog<T>({
  role = 'dialog',
  shape = 'centred',
  title,
  message,
  content,
  actions,
  dismissal,
}: DialogOptions<T>): Promise<T> {
  return new Promise((resolve) => {
    // Serves two ends: its signal removes both window listeners, and its aborted state marks the
    // dialog as answered.
    const listening = new AbortController();
    const dialog = element('dialog', {
      className: `device-dialog device-${shape}`,
      role,
      ariaLabel: title || message,
      tabIndex: -1,
    });

    function answer(value: T) {
      // On a second answer `indexOf` would give -1, and `splice` would take the last entry,
      // another dialog, off the list.
      if (listening.signal.aborted) return;
      listening.abort();
      openDialogs.splice(openDialogs.indexOf(dialog), 1);
      dialog.close();
      dialog.remove();
      resolve(value);
    }

    function dismiss() {
      if (dismissal) answer(dismissal.value);
    }

    // Escape is the back button, and must not reach the modal or screen underneath.
    function takeEscape(event: KeyboardEvent) {
      if (event.key !== 'Escape' || openDialogs.at(-1) !== dialog) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      // The answer waits for the keyup. Given on keydown, it would remove the listeners, and the
      // keyup would reach the screen underneath.
      if (event.type === 'keyup') dismiss();
    }

    const buttons = actions.map(({ text, style = 'default', value }) =>
      element('button', { className: `device-${style}`, onclick: () => answer(value) }, text),
    );
    dialog.append(
      element(
        'div',
        {},
        title && element('h2', { dir: 'auto' }, title),
        message && element('p', { dir: 'auto' }, message),
        content?.(answer),
        element('div', { className: 'device-actions' }, ...buttons),
      ),
    );
    // A click on the backdrop has the dialog itself as its target, one on the content the inner
    // div or something in it.
    dialog.addEventListener('click', ({ target }) => {
      if (target === dialog) dismiss();
    });
    window.addEventListener('keydown', takeEscape, { capture: true, signal: listening.signal });
    window.addEventListener('keyup', takeEscape, { capture: true, signal: listening.signal });

    openDialogs.push(dialog);
    document.body.append(dialog);
    dialog.showModal();
    // `showModal` may focus the first button, which Enter would then press. The `tabIndex` of -1
    // lets the dialog take the focus instead.
    dialog.focus();
  });
}
