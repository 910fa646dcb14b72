/*
 * Offers the accounts in a dialog, one button each with avatar, name and e-mail address. A click
 * answers that address, and Cancel or a dismissal answers null.
 */
import { avatarAndLines } from '@/platform/browser/avatarAndLines';
import { element } from '@/platform/browser/element';
import { showDialog } from '@/platform/browser/showDialog';

import type { chooseAccount as chooseByAlert } from './chooseAccount';

export const chooseAccount: typeof chooseByAlert = (accounts) =>
  showDialog<string | null>({
    title: 'Choose an account',
    message: 'to continue to Corvanta',
    // Every account gets a button here, not just the first three.
    content: (answer) =>
      element(
        'div',
        { className: 'device-choices' },
        ...accounts.map(({ fullName, email, avatarUrl }) =>
          element('button', { onclick: () => answer(email) }, ...avatarAndLines(avatarUrl, fullName, email)),
        ),
      ),
    actions: [{ text: 'Cancel', value: null }],
    dismissal: { value: null },
  });
