/*
 * Keeps sent mail in memory until the next reset, numbered from 1 and stamped with the time.
 */
import type { Mail } from '../controls/records.ts';
import { createState } from './state.ts';
import { now } from './time.ts';

/** Newest first. */
export const mailbox = createState((): Mail[] => []);

export function sendMail(mail: Omit<Mail, 'id' | 'sentAt'>): void {
  mailbox().unshift({ ...mail, id: mailbox().length + 1, sentAt: now() });
}
