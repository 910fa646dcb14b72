import { CanceledError } from 'axios';
import { retry } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { isVerdict } from '@/core/http/readFailure';
import { sendOnce } from '@/core/sending/sendOnce';
import { apiPath } from '@/lib/apiPath';
import { readList } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';

import { readCreatorCard, readFanSubscription } from './CreatorCard';
import { readCreatorEarnings } from './CreatorEarnings';
import {
  readCreatorProfile,
  type CreatorApplication,
  type CreatorOffer,
  type CreatorProfile,
} from './CreatorProfile';
import type { FansAccessChoice } from './FansAccessChoice';
import { readFansSettings } from './FansSettings';

export type FansToken = 'rAVUD' | 'vCVQ';

export class FansFailure extends CodedError {}

const api = createCodedApi({ root: 'fans/', Failed: FansFailure, words: ['error', 'message'] });

/** The application carries photos of a paper, which take their time on a weak line. */
const UPLOAD_TIMEOUT_MS = 120_000;
const LOCK_RETRIES = 3;
const FIRST_PAUSE_MS = 500;

export const Fans = {
  settings: async () => readFansSettings(await api.get('settings')),

  card: async (userId: string) => readCreatorCard(await api.get(apiPath`creators/${userId}`)),
  subscribe: (userId: string, months: number, token: FansToken, requestId: string) =>
    api.post(apiPath`creators/${userId}/subscribe`, { months, token, requestId }),
  autoRenew: async (userId: string, on: boolean) =>
    readCreatorCard(await api.post(apiPath`creators/${userId}/auto-renew`, { on })),
  tip: (userId: string, amountEur: number, token: FansToken, requestId: string, postId?: string) =>
    api.post(apiPath`creators/${userId}/tip`, { amountEur, token, requestId, postId }),
  subscriptions: async () => readList(await api.get('me/subscriptions'), readFanSubscription),

  unlock: (postId: string, token: FansToken, requestId: string) =>
    api.post(apiPath`posts/${postId}/unlock`, { token, requestId }),
  /** Until it is on, everybody sees what is to be paid for, so a dropped line is no reason to leave it. */
  lock(
    postId: string,
    access: FansAccessChoice['access'] | null,
    priceEur: number | undefined,
    isWanted: () => boolean,
  ) {
    const send = async () => {
      if (!isWanted()) throw new CanceledError();
      await api.post(apiPath`posts/${postId}/lock`, { access, priceEur });
    };
    return retry(send, {
      retries: LOCK_RETRIES,
      delay: (attempts) => FIRST_PAUSE_MS * 2 ** attempts,
      shouldRetry: (error) => isWanted() && !isVerdict(error),
    });
  },

  /** With the record that is `known`, its newest version, to be changed. */
  me: async (known?: CreatorProfile) =>
    readNewest(known, readCreatorProfile)(await api.get('me/creator')) ?? null,
  apply: (application: CreatorApplication) =>
    sendOnce<unknown, true>(
      ['creator application'],
      // The photo must not be remembered. Its length tells it from another.
      { ...application, documentBase64: application.documentBase64.length },
      () => api.post('me/creator', application, { timeoutMs: UPLOAD_TIMEOUT_MS }),
      async () => {
        const { status, legalName, country } = (await Fans.me()) ?? {};
        // The one that waits may be from before a correction, and from before a restart.
        const isThis = legalName === application.legalName && country === application.country;
        return (isThis && (status === 'pending' || status === 'active')) || undefined;
      },
      { afterRefusal: true },
    ),
  update: (offer: CreatorOffer) => api.put('me/creator', offer),
  earnings: async () => readCreatorEarnings(await api.get('me/earnings')),
};
