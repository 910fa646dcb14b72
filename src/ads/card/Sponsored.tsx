import { usePack } from '@/i18n/usePack';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { adStrings } from './adStrings';

const OVER_MEDIA = { color: P.white, opacity: 0.85 };

/** Tells an ad from what members post. `light` is for over pictures. */
export function Sponsored({ light }: { light?: boolean }) {
  const { adSponsored } = usePack(adStrings);
  return (
    <Typography variant="eyebrow" numberOfLines={1} style={light && OVER_MEDIA}>
      {adSponsored}
    </Typography>
  );
}
