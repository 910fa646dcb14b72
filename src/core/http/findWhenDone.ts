import axios, { type AxiosAdapter } from 'axios';

import { tokenUserId } from '@/core/session/jwt';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { watchAccount } from '@/lib/accountChange';
import { endWithAccount } from '@/lib/endWithAccount';

const transmit = axios.getAdapter(axios.defaults.adapter);

interface Post {
  url: string;
  memberId: string | undefined;
  hasStayed: () => boolean;
  end: Promise<unknown>;
}

const underWay = new Set<Post>();
const memberInUse = () => tokenUserId(peekAuthToken());

/** Sends as ever, and keeps in mind what may make something until the server has answered. */
export const send: AxiosAdapter = (request) => {
  const end = transmit(request);
  // Without a time limit it may never end.
  if (request.method === 'post' && request.timeout) {
    const post = { url: request.url ?? '', memberId: memberInUse(), hasStayed: watchAccount(), end };
    const forget = () => void underWay.delete(post);
    underWay.add(post);
    end.then(forget, forget);
  }
  return end;
};

export const { findWhenDone } = endWithAccount({
  /**
   * Looks for what an earlier try has made. After a switch its answer reaches nobody, and the server may still work on it:
   * for whoever is back, it is then looked for again once that is done. `part` is of the addresses that matter.
   */
  async findWhenDone<Found>(look: () => Promise<Found | undefined>, part = ''): Promise<Found | undefined> {
    const posts = [...underWay].filter(
      ({ url, memberId, hasStayed }) => url.includes(part) && memberId === memberInUse() && !hasStayed(),
    );
    const found = await look();
    if (found !== undefined || posts.length === 0) return found;
    await Promise.allSettled(posts.map(({ end }) => end));
    return look();
  },
});
