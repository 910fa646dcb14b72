import { noop } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { generateShortLinkCustom, Link } from '@/core/links/shareLinks';
import { share } from '@/platform/share';

// None of these rejects: a failure changes nothing for the member, and the story plays on.
const ignoreFailure = (call: Promise<unknown>) => call.then(noop, noop);

export const reportSeen = (storyId: string) => ignoreFailure(Fennik.viewStory({ storyId }));

/** The server counts the reaction and does not ask which emoji it was. */
export const reportReaction = (storyId: string) => ignoreFailure(Fennik.reactStory(storyId));

export function shareStory(ownerId: string, storyId: string, title?: string) {
  const link = generateShortLinkCustom(`${Link.userId}=${ownerId}&${Link.story}=${storyId}`);
  return ignoreFailure(share.text({ message: link, title }));
}
