/*
 * Talks to the assistant's service and turns its answers into plain values for the chat. `ask`
 * shortens the history, adds the language and what the app can open, and reads the reply, its
 * buttons and the usage from one answer. `corvAiError` gives the sentence for a failure.
 */
import { getFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { codeText } from '@/core/http/codeText';
import { createCodedApi } from '@/core/http/createCodedApi';
import type { StringsOf } from '@/i18n/definePack';
import type { Language } from '@/i18n/languages';
import { readNumbers, readRecord, readText } from '@/lib/read';

import { type CorvAiMessage, readCorvAiActions } from './CorvAiMessage';
import type { corvAiStrings } from './corvAiStrings';

/**
 * Counts questions and answers alike, the new question included.
 */
const MAX_SENT = 12;

const api = createCodedApi({ root: 'corvai/', timeoutMs: 50_000 });

const readUsage = (data: unknown) => readNumbers(data, ['usedToday', 'dailyLimit']);

/**
 * A missing reply becomes an empty text, for which the chat draws no bubble, while the buttons
 * still show.
 */
const readAnswer = (data: unknown) => {
  const { reply, actions } = readRecord(data);
  return { reply: readText(reply) ?? '', actions: readCorvAiActions(actions), ...readUsage(data) };
};

/** What the app can open right now, so that the assistant offers nothing else. */
const clientFeatures = () => ({
  zibboTab: getFeature('zibboTab'),
  wallet: isCryptoRewardsEnabled(),
  fans: getFeature('fans'),
  aiVideo: getFeature('aiVideo'),
  giftCards: getFeature('giftCards'),
  bank: getFeature('bank'),
});

export const CorvAi = {
  /** @public How much of the day's allowance is used. No screen shows it. */
  me: () => api.get('me', { read: readUsage }),

  /** `history` ends with the new question. */
  ask: (history: CorvAiMessage[], lang: Language) => {
    // Failed answers go first, so they take none of the places: of 20 messages with 2 failed, 18
    // remain and the last 12 are sent. Cutting from the front keeps the new question. Ids and
    // actions stay on the phone.
    const messages = history
      .filter(({ error }) => !error)
      .slice(-MAX_SENT)
      .map(({ role, content }) => ({ role, content }));
    return api.post('chat', { messages, lang, features: clientFeatures() }, { read: readAnswer });
  },
};

const ERROR_KEYS = {
  CORVAI_DISABLED: 'caiErr_CORVAI_DISABLED',
  CORVAI_NOT_CONFIGURED: 'caiErr_CORVAI_NOT_CONFIGURED',
  CORVAI_LIMIT: 'caiErr_CORVAI_LIMIT',
  CORVAI_BUDGET: 'caiErr_CORVAI_BUDGET',
  CORVAI_BUSY: 'caiErr_CORVAI_BUSY',
  CORVAI_BAD_INPUT: 'caiErr_CORVAI_BAD_INPUT',
  CORVAI_UNAVAILABLE: 'caiErr_CORVAI_UNAVAILABLE',
} as const;

export const corvAiError = (error: unknown, strings: StringsOf<typeof corvAiStrings>) =>
  codeText(error, strings, ERROR_KEYS, 'within') ?? strings.caiErrGeneric;
