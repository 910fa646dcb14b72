/*
 * Turns the untyped answers about ads into typed records. readCampaignReport is the widest reader:
 * it puts together readAdCampaign, readStats and readCampaignAd, while readAdAccount stands by
 * itself. An account, a campaign or an ad without an id is answered with undefined; statistics
 * have no id, and readStats answers a record in any case.
 */
import { readAdMedium, type AdMedium } from '@/ads/delivery/AdItem';
import {
  parseJson,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readNumbers,
  readRecord,
  readText,
  readTexts,
} from '@/lib/read';

export interface AdAccount {
  id: string;
  name: string;
  status: string;
  balanceUsdc: number;
  spentUsdc: number;
  /** The platform's own: its ads cost nothing. */
  isHouse: boolean;
}

export interface AdCampaign {
  id: string;
  name: string;
  status: string;
  objective: string;
  budgetType: string;
  budgetUsdc: number;
  spentUsdc: number;
}

/** One ad of a campaign, as its report shows it. */
export interface CampaignAd {
  id: string;
  status: string;
  headline: string;
  reviewNote: string;
  media: AdMedium[];
}

export interface CampaignStats {
  /**
   * The names here and the list in readStats have to match; a new total goes into both.
   */
  totals: Record<'impressions' | 'reach' | 'clicks' | 'ctr' | 'spend' | 'cpm', number>;
  daily: { day: string; impressions: number }[];
  byPlacement: { placement: string; impressions: number; clicks: number }[];
}

export interface CampaignReport {
  campaign: AdCampaign;
  stats: CampaignStats;
  ads: CampaignAd[];
}

export function readAdAccount(value: unknown): AdAccount | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  // Only a literal true makes a house account: a missing value, 1 or 'true' gives false.
  return {
    id,
    ...readTexts(raw, ['name', 'status']),
    ...readNumbers(raw, ['balanceUsdc', 'spentUsdc']),
    isHouse: raw.isHouse === true,
  };
}

export function readAdCampaign(value: unknown): AdCampaign | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    ...readTexts(raw, ['name', 'status', 'objective', 'budgetType']),
    ...readNumbers(raw, ['budgetUsdc', 'spentUsdc']),
  };
}

function readCampaignAd(value: unknown): CampaignAd | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  // The media come either as a list or as the same list in JSON text, so text is parsed first and
  // both end in readList.
  const media = typeof raw.media === 'string' ? parseJson(raw.media) : raw.media;
  return {
    id,
    ...readTexts(raw, ['status', 'headline', 'reviewNote']),
    media: readList(media, readAdMedium),
  };
}

function readStats(value: unknown): CampaignStats {
  const { totals, daily, byPlacement } = readRecord(value);
  // Gaps in a daily row become '' and 0: { day: 'Mon' } is read as { day: 'Mon', impressions: 0 }.
  return {
    totals: readNumbers(totals, ['impressions', 'reach', 'clicks', 'ctr', 'spend', 'cpm']),
    daily: readList(daily, (row) =>
      readIfRecord(row, ({ day, impressions }) => ({
        day: readText(day) ?? '',
        impressions: readNumber(impressions) ?? 0,
      })),
    ),
    byPlacement: readList(byPlacement, (row) =>
      readIfRecord(row, ({ placement }) => ({
        placement: readText(placement) ?? '',
        ...readNumbers(row, ['impressions', 'clicks']),
      })),
    ),
  };
}

export function readCampaignReport(value: unknown): CampaignReport | undefined {
  const raw = readRecord(value);
  const campaign = readAdCampaign(raw.campaign);
  // Without a readable campaign there is no report at all, even if statistics and ads came along.
  return campaign && { campaign, stats: readStats(raw.stats), ads: readList(raw.ads, readCampaignAd) };
}
