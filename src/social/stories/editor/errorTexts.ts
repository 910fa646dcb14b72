import type { StringsOf } from '@/i18n/definePack';
import { getPack } from '@/i18n/usePack';

import { storyEditorStrings } from './storyEditorStrings';

type TextKey = keyof StringsOf<typeof storyEditorStrings>;

/** The first row whose mark is contained in the failure's code gives the text. */
const textByCode = (rows: [mark: string, text: TextKey][], otherwise: TextKey) => (code: string) =>
  getPack(storyEditorStrings)[rows.find(([mark]) => code.includes(mark))?.[1] ?? otherwise];

export const storyErrorText = textByCode(
  [
    ['STORY_LINK_VERIFIED_ONLY', 'storyLinksVerifiedOnly'],
    ['STORY_LINK_BLOCKED', 'seLinkBlocked'],
    ['STORY_LINK_HTTPS_ONLY', 'seLinkHttps'],
    ['STORY_LINK', 'seLinkUnavailable'],
    ['ADD_YOURS', 'seAddYoursGone'],
  ],
  'storyPublishError',
);

export const linkErrorText = textByCode(
  [
    ['HTTPS', 'seLinkHttps'],
    ['BLOCKED', 'seLinkBlocked'],
    ['VERIFIED', 'seLinkLockedTitle'],
    ['UNAVAILABLE', 'seLinkUnavailable'],
  ],
  'seLinkInvalid',
);
