import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { Tag } from '@/ui/marks/Tag';
import type { Tone } from '@/ui/theme/tones';

import { adsStrings } from './adsStrings';

/** Any other state is neutral. */
const TONES: Readonly<Record<string, Tone>> = {
  active: 'success',
  approved: 'success',
  confirmed: 'success',
  pending_review: 'accent',
  pending: 'accent',
  rejected: 'danger',
  suspended: 'danger',
};

/** The state of an ad account, a campaign or an ad. */
export function StatusPill({ status }: { status: string }) {
  const strings = usePack(adsStrings);
  const label = lookUp(strings, `adsStatus_${status}`) ?? status.replace('_', ' ');
  return <Tag label={label} tone={Object.hasOwn(TONES, status) ? TONES[status] : 'neutral'} />;
}
