import type { ChatPoll } from '@/chat/core/ChatPoll';

export const POLL_LIMITS = { question: 300, option: 100, minOptions: 2, maxOptions: 12 };

/** The poll that a form would create, if it is valid. */
export function checkPoll(form: ChatPoll): { poll?: ChatPoll; hasDuplicates: boolean } {
  const question = form.question.trim().slice(0, POLL_LIMITS.question);
  const options = form.options.map((option) => option.trim().slice(0, POLL_LIMITS.option)).filter(Boolean);
  const hasDuplicates = new Set(options).size < options.length;
  const isValid = question !== '' && options.length >= POLL_LIMITS.minOptions && !hasDuplicates;
  return { poll: isValid ? { ...form, question, options } : undefined, hasDuplicates };
}
