/*
 * Makes the calls an advertiser's screens need and reads their answers with the readers of
 * AdCampaign. A new ad is built from the top down, since each call needs the id that the one
 * before it answered: createCampaign, then createSet, then createAd. updateCampaign and updateAd
 * take turns in one queue, and both hand answerOr a second function that reads the report back and
 * checks whether the change is already there.
 */
import type { AdMedium } from '@/ads/delivery/AdItem';
import { createCodedApi } from '@/core/http/createCodedApi';
import { answerOr } from '@/core/sending/answerOr';
import { apiPath } from '@/lib/apiPath';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { readId, readIfRecord, readList, readNumber, readRecord, readText } from '@/lib/read';

import { readAdAccount, readAdCampaign, readCampaignReport } from './AdCampaign';

export interface NewCampaign {
  adAccountId: string;
  name: string;
  objective: string;
  budgetType: string;
  budgetUsdc: number;
  startAt: string;
  endAt: string;
}

/** Whom a campaign's ads are shown to, and what a showing may cost. */
export interface AdSet {
  name: string;
  placements: string[];
  countries?: string[];
  regions?: string[];
  cities?: string[];
  interests: string[];
  ageMin: number | null;
  ageMax: number | null;
  genders: string[];
  frequencyCapPerDay: number;
  bidType: string;
  bidUsdc: number;
}

export interface NewAd {
  format: string;
  /**
   * A medium without a thumbnail has to say so with null; leaving the key out does not compile.
   */
  media: (Omit<AdMedium, 'thumbnail'> & { thumbnail: string | null })[];
  headline?: string;
  body?: string;
  ctaLabel?: string;
  destinationType: string;
  destinationValue: string;
}

const USUAL_DAYS = 30;

/**
 * Paths below are relative to ads/, so 'me/accounts' is asked for as ads/me/accounts.
 */
const api = createCodedApi({ root: 'ads/', words: ['error'] });

/** A campaign that is stopped while it is still being started must end stopped, also from a screen opened since. */
const inTurn = createAccountStore(createQueue);

const readNewId = (answer: unknown) => readId(readRecord(answer).id);

const reportOf = (id: string, days = USUAL_DAYS) =>
  api.get(apiPath`me/campaigns/${id}`, { params: { days }, read: readCampaignReport });

/** The advertiser's side: an account funded in USDC, its campaigns and their reports. */
export const AdsManager = {
  config: () =>
    api.get('config', {
      read: (answer) =>
        readIfRecord(answer, ({ treasuryAddress }) => ({ treasuryAddress: readText(treasuryAddress) })),
    }),
  accounts: () =>
    api.get('me/accounts', {
      read: (answer) => readIfRecord(answer, ({ accounts }) => readList(accounts, readAdAccount)),
    }),
  createAccount: (name: string) => api.post('me/accounts', { name }),
  account: (id: string) =>
    api.get(apiPath`me/accounts/${id}`, {
      read(answer) {
        const { account, campaigns } = readRecord(answer);
        const read = readAdAccount(account);
        // An account that cannot be read takes its campaigns with it: the answer is undefined, not
        // a list without an owner.
        return read && { account: read, campaigns: readList(campaigns, readAdCampaign) };
      },
    }),
  /** The same hash can be sent again until it is confirmed. */
  deposit: (accountId: string, txHash: string) =>
    api.post(
      apiPath`me/accounts/${accountId}/deposits`,
      { txHash },
      {
        read: (answer) =>
          readIfRecord(answer, ({ status, amountUsdc, note }) => ({
            status: readText(status) ?? '',
            amountUsdc: readNumber(amountUsdc) ?? 0,
            note: readText(note) ?? '',
          })),
      },
    ),
  createCampaign: (campaign: NewCampaign) => api.post('me/campaigns', campaign, { read: readNewId }),
  updateCampaign: (id: string, patch: { status: 'active' | 'paused' }) =>
    inTurn.get()(() =>
      answerOr(api.patch(apiPath`me/campaigns/${id}`, patch), async () => {
        const report = await reportOf(id);
        // The report counts as an answer only if it shows the wanted status; undefined says that
        // the change was not found.
        return report.campaign.status === patch.status ? report : undefined;
      }),
    ),
  campaign: reportOf,
  createSet: (campaignId: string, set: AdSet) =>
    api.post(apiPath`me/campaigns/${campaignId}/sets`, set, { read: readNewId }),
  /** @public Part of the service; no screen changes an audience yet. */
  updateSet: (id: string, patch: Partial<AdSet>) => api.patch(apiPath`me/sets/${id}`, patch),
  createAd: (setId: string, ad: NewAd) => api.post(apiPath`me/sets/${setId}/ads`, ad),
  // The ad is changed by its own id alone; campaignId is there for looking it up in the report
  // afterwards.
  updateAd: (campaignId: string, id: string, patch: { status: 'paused' | 'resume' }) =>
    inTurn.get()(() =>
      answerOr(api.patch(apiPath`me/ads/${id}`, patch), async () => {
        const ad = (await reportOf(campaignId)).ads.find((one) => one.id === id);
        // Resuming has no status of its own to compare with, so anything but 'paused' counts:
        // after 'resume', an ad in 'pending_review' gives true, while one still 'paused' gives
        // false, which || turns into undefined. An ad that is not in the report gives undefined
        // too.
        return (ad && (ad.status === 'paused') === (patch.status === 'paused')) || undefined;
      }),
    ),
};
