/*
 * Words failures for the story editor, in the language of its string pack. Each function looks a
 * code up in a table of string keys through `codeText` and falls back to a general sentence when
 * that returns nothing.
 */
import { codeText } from '@/core/http/codeText';
import { isVerdict } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { errorCode } from '@/social/stories/stickers/stickerApi';

import { storyEditorStrings } from './storyEditorStrings';

/**
 * `STORY_LINK` begins the three keys above it, so a lookup that takes the first match needs them
 * in this order.
 */
const PUBLISHING = {
  STORY_LINK_VERIFIED_ONLY: 'storyLinksVerifiedOnly',
  STORY_LINK_BLOCKED: 'seLinkBlocked',
  STORY_LINK_HTTPS_ONLY: 'seLinkHttps',
  STORY_LINK: 'seLinkUnavailable',
  ADD_YOURS: 'seAddYoursGone',
} as const;

const LINKS = {
  HTTPS: 'seLinkHttps',
  BLOCKED: 'seLinkBlocked',
  VERIFIED: 'seLinkLockedTitle',
  UNAVAILABLE: 'seLinkUnavailable',
} as const;

export const storyErrorText = (code: string) => {
  const strings = getPack(storyEditorStrings);
  return codeText(code, strings, PUBLISHING, 'within') ?? strings.storyPublishError;
};

/** Until the server has looked at it, nobody knows whether the link is valid. */
export const linkErrorText = (error: unknown) => {
  const strings = getPack(storyEditorStrings);
  // Only an error that `isVerdict` accepts may blame the link; others get the general loading
  // hint.
  const otherText = isVerdict(error) ? strings.seLinkInvalid : getStrings().loadFailedHint;
  return codeText(errorCode(error), strings, LINKS, 'within') ?? otherText;
};
