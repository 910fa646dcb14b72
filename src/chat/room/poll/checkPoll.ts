/*
 * Trims and cuts a form's texts, drops empty options, and answers the poll only if what is left is
 * valid.
 */
import type { ChatPoll } from '@/chat/core/ChatPoll';
import { cutText } from '@/lib/cutText';

export const POLL_LIMITS = { question: 300, option: 100, minOptions: 2, maxOptions: 12 };

/** The poll that a form would create, if it is valid. */
export function checkPoll(form: ChatPoll): { poll?: ChatPoll; hasDuplicates: boolean } {
  const question = cutText(form.question.trim(), POLL_LIMITS.question);
  // Cleaned before they are compared: " Yes", "Yes" and a blank become two equal options, so the
  // set's size 1 is less than 2.
  const options = form.options.map((option) => cutText(option.trim(), POLL_LIMITS.option)).filter(Boolean);
  const hasDuplicates = new Set(options).size < options.length;
  const isValid = question !== '' && options.length >= POLL_LIMITS.minOptions && !hasDuplicates;
  return { poll: isValid ? { ...form, question, options } : undefined, hasDuplicates };
}
