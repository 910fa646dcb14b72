import { getLanguage } from '@/i18n/appLanguage';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createTypedStore } from '@/lib/createTypedStore';
import { cutText } from '@/lib/cutText';

import { CorvAi, corvAiError } from './CorvAi';
import { canOpenCorvAiAction } from './corvAiActions';
import { addToCorvAiHistory, clearCorvAiHistory, loadCorvAiHistory } from './corvAiHistory';
import { type CorvAiMessage, newCorvAiId } from './CorvAiMessage';
import { corvAiStrings } from './corvAiStrings';

export const MAX_QUESTION_LENGTH = 1000;

interface Chat {
  messages: CorvAiMessage[];
  isLoaded: boolean;
  /** A question is waiting for its answer, also after the screen was left. */
  isBusy: boolean;
}

export const corvAiChat = createAccountStore<Chat>(() => ({ messages: [], isLoaded: false, isBusy: false }));

/** A question that was typed and not sent, or not answered. It is there again when the member comes back. */
export const corvAiQuestion = createTypedStore('assistant question', '');

export async function loadCorvAiChat() {
  if (corvAiChat.get().isLoaded) return;
  const isSameMember = watchAccount();
  const messages = await loadCorvAiHistory();
  if (!isSameMember() || corvAiChat.get().isLoaded) return;
  corvAiChat.update((chat) => ({ ...chat, messages, isLoaded: true }));
  // The app was closed on it, or the account switched.
  const last = messages.at(-1);
  if (last?.role === 'user') addAnswer(last, failedAnswer(new Error('The question got no answer')));
}

function add(message: CorvAiMessage, questionId?: string) {
  corvAiChat.update((chat) => ({ ...chat, messages: [...chat.messages, message], isBusy: !questionId }));
  void addToCorvAiHistory(message, questionId);
}

type Answer = Omit<CorvAiMessage, 'id' | 'role'>;

function failedAnswer(error: unknown): Answer {
  const strings = getPack(corvAiStrings);
  return {
    content: corvAiError(error, strings),
    error: true,
    actions: [{ id: 'report_problem', label: strings.caiReport }],
  };
}

function addAnswer(question: CorvAiMessage, answer: Answer) {
  add({ id: newCorvAiId(), role: 'assistant', ...answer }, question.id);
  // It can be sent again as it is, unless the next one is being typed.
  if (answer.error) corvAiQuestion.update((typed) => typed || question.content);
}

async function answerTo(history: CorvAiMessage[]): Promise<Answer> {
  try {
    const { reply, actions: offered } = await CorvAi.ask(history, getLanguage());
    const actions = offered.filter(({ id }) => canOpenCorvAiAction(id));
    if (!reply.trim() && actions.length === 0) throw new Error('The assistant said nothing');
    return { content: reply, actions };
  } catch (error) {
    return failedAnswer(error);
  }
}

/** One question at a time. The answer, or why there is none, joins the chat even if the screen has closed. */
export async function askCorvAi(text: string) {
  const content = cutText(text.trim(), MAX_QUESTION_LENGTH);
  if (!content || corvAiChat.get().isBusy) return;
  const question: CorvAiMessage = { id: newCorvAiId(), role: 'user', content };
  add(question);
  const isSameMember = watchAccount();
  const answer = await answerTo(corvAiChat.get().messages);
  // A request may still fail after a sign-out. Its member gets the question back when they return.
  if (isSameMember()) addAnswer(question, answer);
}

export function startNewCorvAiChat() {
  if (corvAiChat.get().isBusy) return;
  corvAiChat.update((chat) => ({ ...chat, messages: [] }));
  void clearCorvAiHistory();
}
