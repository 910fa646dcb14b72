/*
 * Words a system message by splitting its content into a kind and a value, then filling the text
 * of that kind with names and numbers.
 */
import { fill } from '@/i18n/fill';
import type { Strings } from '@/i18n/mainStrings';

import type { ChatMessage } from './ChatMessage';
import { ephemeralLabel } from './ephemeralLabel';

/** The text of a system message; empty for a kind that this version does not know. */
export function botText(
  { content, sender, senderId }: ChatMessage,
  { meId, group = '' }: { meId: string; group?: string },
  strings: Strings,
): string {
  // "ADD_MEMBER:3" gives the kind and "3". A bare "LEAVE" gives an empty count, which becomes the
  // amount 0.
  const [kind, count = ''] = content.split(':');
  const name = sender?.username ?? '';
  const values = { name, group, count };
  const amount = Number(count);

  switch (kind) {
    case 'CREATE_CONVERSATION':
    case 'LEAVE':
      return fill(strings[kind], values);
    case 'ADD_MEMBER':
    case 'REMOVE_MEMBER':
      // 3 picks `ADD_MEMBERS`; 1, or no number, keeps the singular.
      return fill(strings[amount > 1 ? (`${kind}S` as const) : kind], values);
    case 'EPHEMERAL': {
      const actor = senderId === meId ? strings.chatYou : `@${name}`;
      // An amount of 0 means switched off.
      const change = amount
        ? `${strings.chatEphemeralOnMsg}: ${ephemeralLabel(amount, strings)}`
        : strings.chatEphemeralOffMsg;
      return `⏱ ${actor} · ${change}`;
    }
    default:
      return '';
  }
}
