import axios, { type AxiosAdapter } from 'axios';

import { watchAccount } from '@/lib/accountChange';
import { endWithAccount } from '@/lib/endWithAccount';

const transmit = axios.getAdapter(axios.defaults.adapter);

const underWay = new Set<{ url: string; isSameMember: () => boolean; end: Promise<unknown> }>();

/** Sends as ever, and keeps in mind what may make something until the server has answered. */
export const send: AxiosAdapter = (request) => {
  const end = transmit(request);
  // Without a time limit it may never end.
  if (request.method === 'post' && request.timeout) {
    const post = { url: request.url ?? '', isSameMember: watchAccount(), end };
    const forget = () => void underWay.delete(post);
    underWay.add(post);
    end.then(forget, forget);
  }
  return end;
};

export const { earlierPosts } = endWithAccount({
  /**
   * After a switch the answers reach nobody, and the server works on. Whoever is back waits here before looking for what
   * an earlier try has made. `part` is of the addresses that matter.
   */
  async earlierPosts(part = '') {
    const posts = [...underWay].filter(({ url, isSameMember }) => url.includes(part) && !isSameMember());
    await Promise.allSettled(posts.map(({ end }) => end));
  },
});
