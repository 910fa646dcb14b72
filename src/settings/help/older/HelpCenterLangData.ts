import { mapValues } from 'es-toolkit';

import { readStoredLanguage } from '@/i18n/readStoredLanguage';

import { topicStrings } from './topicStrings';

export interface HelpCenterTopic {
  title: string;
  /** In the markup of `renderDescription`. */
  description: string;
}

const TOPICS = {
  BankData: ['sending'],
  BuyzibboData: ['ordering'],
  SellonZibboData: ['selling'],
  GeneralData: ['support'],
  Messagedata2: ['pinning'],
  FennikData: ['stories'],
} as const;

export type HelpCenterContent = Record<keyof typeof TOPICS, { topics: HelpCenterTopic[] }>;

/** The help texts in the stored language, else in English. Never rejects. */
export async function HelpCenterLangData(): Promise<HelpCenterContent> {
  const texts = topicStrings.in(await readStoredLanguage());
  return mapValues(TOPICS, (names) => ({
    topics: names.map((name) => ({ title: texts[name], description: texts[`${name}Text`] })),
  }));
}
