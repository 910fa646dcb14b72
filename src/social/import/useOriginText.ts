/*
 * Joins the platform's label and, when there is one, the original date into one translated line.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';

import { formatOriginalDate } from './formatOriginalDate';
import { importStrings } from './importStrings';
import { PLATFORM_LABEL, type SocialPlatform } from './platforms';

/** Where and when a post first appeared, in one line. */
export function useOriginText(platform: SocialPlatform, originalAt: string | undefined): string {
  const strings = usePack(importStrings);
  // Without a date the origin stands alone, with no dot after it.
  const date = formatOriginalDate(originalAt, useLanguage());
  const origin = fill(strings.simImportedFrom, { platform: PLATFORM_LABEL[platform] });
  return date ? `${origin} · ${fill(strings.simOriginallyOn, { date })}` : origin;
}
