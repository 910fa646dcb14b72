import { uniq } from 'es-toolkit';

import type { StoreCampaign } from '@/ads/campaigns/StoreCampaign';
import { parsePrice, toDecimalText } from '@/lib/amount';

export interface SettingsDraft {
  name: string;
  budget: string;
  startDate?: Date;
  endDate?: Date;
  keywords: string[];
  /** What is typed in the field for the next one. It counts without "Add". */
  keyword?: string;
}

export const EMPTY_SETTINGS: SettingsDraft = { name: '', budget: '', keywords: [] };

const dateOf = (time: string | undefined) => (time ? new Date(time) : undefined);

export const settingsOf = ({
  campaignName,
  budget,
  startDate,
  endDate,
  keywords,
}: StoreCampaign): SettingsDraft => ({
  name: campaignName,
  budget: budget === undefined ? '' : String(budget),
  startDate: dateOf(startDate),
  endDate: dateOf(endDate),
  keywords,
});

export const termsOf = ({ name, startDate, endDate, keywords, keyword }: SettingsDraft) => ({
  campaignName: name,
  startDate: startDate?.toISOString() ?? '',
  endDate: endDate?.toISOString() ?? '',
  keywords: keyword?.trim() ? [...keywords, keyword] : keywords,
});

/** As a plain decimal. What is no amount goes out as typed, and the server says what is wrong with it. */
export function sentBudget(typed: string): string {
  const budget = parsePrice(typed);
  return budget ? toDecimalText(budget) : typed;
}

/** Running a campaign again takes its budget as a number and each keyword once, unlike making one. */
export function renewalOf(draft: SettingsDraft) {
  const terms = termsOf(draft);
  return {
    ...terms,
    budget: parsePrice(draft.budget)?.toNumber() ?? null,
    keywords: uniq(terms.keywords),
  };
}
