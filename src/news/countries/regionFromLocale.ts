import { toIso2 } from './toIso2';

/** The country of a locale such as "it-IT" or "zh-Hans-CN". */
export function regionFromLocale(locale: string | null | undefined): string | null {
  return toIso2(/[-_]([a-z]{2})(?=$|[-_@.])/i.exec(locale ?? '')?.[1]);
}
