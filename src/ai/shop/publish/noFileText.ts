import { getPack } from '@/i18n/usePack';
import { digitalStrings } from '@/market/product/digital/digitalStrings';

/** Says which digital products are on sale without the file that their buyers pay for. */
export const noFileText = (names: readonly string[], { dfNoFileInline } = getPack(digitalStrings)) =>
  `${names.join(', ')}\n${dfNoFileInline}`;
