/*
 * Turns a string key into the banner's title, looking in the help texts first and then in the
 * general ones.
 */
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { helpStrings } from '@/settings/help/helpStrings';

import { BannerCategory } from './BannerCategory';

/** The banner, titled by a string key. */
export function Bannerhelpcenter({ title }: { title: string }) {
  // An unknown key ends as an empty string, not `undefined`, which would make `BannerCategory`
  // show its default title.
  const strings = useStrings();
  const help = usePack(helpStrings);
  return <BannerCategory title={lookUp(help, title) ?? lookUp(strings, title) ?? ''} />;
}
