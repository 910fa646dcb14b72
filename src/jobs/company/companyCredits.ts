import { dotted } from '@/core/format/dotted';
import type { CompanySourceInfo } from '@/jobs/client/CorvInCompany';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';

const WIKIPEDIA_LICENSE = 'CC BY-SA 4.0';

/** A text without its markup, on one line. */
export const stripTags = (text = ''): string =>
  text
    .replace(/<[^>]+>/g, '')
    .replace(/\s+/g, ' ')
    .trim();

/** Credits where a page's description comes from; nothing for a source that the app doesn't know. */
export function descriptionSource(strings: CorvInStrings, info?: CompanySourceInfo): string | undefined {
  const credit = (source: string) => `${strings.coSource}: ${source}`;
  switch (info?.source) {
    case 'wikipedia':
      return dotted(credit(strings.coSourceWikipedia), info.license ?? WIKIPEDIA_LICENSE);
    case 'wikidata':
      return credit(strings.coSourceWikidata);
    case 'website':
      return credit(strings.coSourceWebsite);
    case 'owner':
      return credit(strings.coSourceOwner);
    case 'admin':
      return credit(strings.coSourceCorvanta);
    default:
      return undefined;
  }
}

/** Credits a page's logo, with its author where the licence asks for one. */
export function logoSource(strings: CorvInStrings, info?: CompanySourceInfo): string | undefined {
  if (info?.source === 'website') return `${strings.coLogoCredit}: ${strings.coSourceWebsite}`;
  if (info?.source !== 'wikimedia_commons') return undefined;
  const author = stripTags(info.artist) || stripTags(info.credit);
  return dotted(`${strings.coLogoCredit}: Wikimedia Commons`, info.license, author);
}
