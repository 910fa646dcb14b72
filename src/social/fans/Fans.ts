import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { createEmitter } from '@/lib/createEmitter';

import type { FansAccessChoice } from './FansAccessChoice';

/** @provisional Only what the composer calls. */
export const Fans = {
  lock: (postId: string, access: FansAccessChoice['access'] | null, priceEur?: number) =>
    mainApi.post(apiPath`fans/posts/${postId}/lock`, { access, priceEur }),
};

/** @provisional Nothing listens yet. */
export const notifyFansChanged = createEmitter().emit;
