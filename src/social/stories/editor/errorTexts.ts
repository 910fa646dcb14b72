import { codeText } from '@/core/http/codeText';
import { getPack } from '@/i18n/usePack';

import { storyEditorStrings } from './storyEditorStrings';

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

export const linkErrorText = (code: string) => {
  const strings = getPack(storyEditorStrings);
  return codeText(code, strings, LINKS, 'within') ?? strings.seLinkInvalid;
};
