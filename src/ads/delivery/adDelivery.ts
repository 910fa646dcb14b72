import { getInstallId } from '@/config/analytics/getInstallId';
import { mainApi } from '@/core/http/apiClient';
import { createAccountStore } from '@/lib/createAccountStore';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { type AdItem, readAdItem } from './AdItem';
import { addHiddenAd, hiddenAds, loadHiddenAds } from './hiddenAds';

const LIFETIME_MS = 300_000;
const TIMEOUT_MS = 10_000;
export const USUAL_COUNT = 5;

interface Fill {
  ads: AdItem[] | undefined;
  /** Missing while the request is under way. */
  at?: number;
  answer: Promise<AdItem[]>;
}

/** By placement alone, whatever count was asked for. */
const fills = createAccountStore(() => new Map<string, Fill>());

const isVisible = ({ id }: AdItem) => !hiddenAds.get().has(id);

async function requestAds(placement: string, count: number): Promise<AdItem[]> {
  const installId = await getInstallId();
  const answer = await mainApi.get('ads/fill', {
    params: { placement, count, installId },
    timeoutMs: TIMEOUT_MS,
  });
  await loadHiddenAds();
  return readList(readRecord(unwrapData(answer)).ads, readAdItem).filter(isVisible);
}

/** Never rejects: a failure counts as no ads for as long as an answer would. */
export function fillAds(placement: string, count = USUAL_COUNT): Promise<AdItem[]> {
  const known = fills.get().get(placement);
  if (known && (known.at === undefined || Date.now() - known.at < LIFETIME_MS)) return known.answer;

  const fill: Fill = {
    ads: known?.ads,
    answer: requestAds(placement, count)
      .catch(() => [])
      .then((ads) => Object.assign(fill, { ads, at: Date.now() }).ads),
  };
  fills.get().set(placement, fill);
  return fill.answer;
}

/** What the placement was last filled with, however long ago. Undefined before the first answer. */
export const lastFill = (placement: string) => fills.get().get(placement)?.ads;

export async function sendAdEvent({ token }: AdItem, type: 'impression' | 'click' | 'hide' | 'report') {
  try {
    const installId = await getInstallId();
    await mainApi.post('ads/events', { token, type, installId }, { timeoutMs: TIMEOUT_MS });
  } catch {
    // An event that is lost is not counted. Sending it again might count it twice.
  }
}

/** Takes the ad off this phone, and lets those behind it move up. */
export async function hideAd(ad: AdItem, isReport = false) {
  await addHiddenAd(ad.id);
  void sendAdEvent(ad, isReport ? 'report' : 'hide');
}
