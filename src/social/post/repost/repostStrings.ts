/*
 * Holds the English words for reposting, quoting and their failures. `repostErrorKey` picks the
 * error texts by key, so a key renamed here has to change in its table as well. `{user}` is the
 * slot that `RepostedByLine` fills, and the @ before it is already in the text.
 */
import { definePack } from '@/i18n/definePack';

export const repostStrings = definePack({
  en: {
    repostAction: 'Repost',
    repostUndo: 'Undo repost',
    repostComposeQuote: 'Quote',
    repostComposePlaceholder: 'Add a comment…',
    repostedBy: 'Reposted by @{user}',
    repostedFrom: 'Reposted from @{user}',
    shareRepostError: 'Could not repost. Try again.',
    repostErrOwn: 'You can’t repost your own post.',
    repostErrNotPublic: 'Only public posts can be reposted.',
    repostErrPrivate: 'Posts of a private account can’t be reposted.',
    repostErrUnavailable: 'This post is no longer available.',
    repostErrFans: 'Posts for fans can’t be reposted.',
    repostErrShareOff: 'The author has turned off sharing.',
  },
});
