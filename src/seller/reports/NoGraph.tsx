/*
 * Shows a muted, centred line of text where a report has nothing to draw.
 */
import { usePack } from '@/i18n/usePack';
import { Typography } from '@/ui/text/Typography';

import { reportsStrings } from './reportsStrings';

export function NoGraph() {
  return (
    <Typography color="mute" center style={{ paddingVertical: 24 }}>
      {usePack(reportsStrings).noGraph}
    </Typography>
  );
}
