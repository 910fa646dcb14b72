/*
 * Decides from three stored values when a member may be asked for a rating, and shows the review
 * sheet. Openings are counted elsewhere in the app's start, and each showing restarts the pause
 * that the next check measures.
 */
import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { readNumber } from '@/lib/read';
import { storage } from '@/platform/storage';
import { storeReview } from '@/platform/storeReview';

const OPENS_KEY = 'appRating:opens:v1';
const LAST_ASKED_KEY = 'appRating:lastAskedAt:v1';
const NEVER_KEY = 'appRating:never:v1';

const MIN_OPENS = 4;
const MIN_PAUSE_MS = 90 * 24 * 60 * 60 * 1000;

const toCount = (text: unknown) => readNumber(text) ?? 0;

export async function registerAppOpen() {
  await quietly('counting the app opening', async () => {
    await storage.setItem(OPENS_KEY, String(toCount(await storage.getItem(OPENS_KEY)) + 1));
  });
}

export async function shouldAskForReview(): Promise<boolean> {
  // Where the read yields nothing, the openings count as 0, which is below 4, so nobody is asked.
  const stored = await quietly('getting the rating state', () =>
    storage.multiGet([NEVER_KEY, OPENS_KEY, LAST_ASKED_KEY]),
  );
  const [never, opens, lastAskedAt] = stored ?? [];
  // Someone who was never asked has 0 as the last time, so the pause is long over.
  return never !== '1' && toCount(opens) >= MIN_OPENS && Date.now() - toCount(lastAskedAt) >= MIN_PAUSE_MS;
}

export const markAsked = () => quietStorage.setText(LAST_ASKED_KEY, String(Date.now()));
export const neverAskAgain = () => quietStorage.setText(NEVER_KEY, '1');

const showReviewSheet = () => quietly('showing the review sheet', storeReview.request);

/** For a member who asked to rate the app: the review sheet, or else the store's page. */
export async function requestAppReview() {
  if (!(await showReviewSheet())) await quietly('opening the store page', storeReview.openStorePage);
  await markAsked();
}

/**
 * The pause starts only if the sheet call succeeded; otherwise the next good moment may try again.
 */
export async function askNativeReviewAfterPositiveMoment() {
  if ((await shouldAskForReview()) && (await showReviewSheet())) await markAsked();
}
