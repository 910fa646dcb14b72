import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { StyleSheet, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { pushStrings } from './pushStrings';
import type { StorePushStatus } from './ZibboPush';

const UNKNOWN = '…';

export function PushStatusTiles({ status }: { status: Load<StorePushStatus> }) {
  const strings = usePack(pushStrings);
  const { data } = status;
  if (status.status === 'failed') return <ErrorState onRetry={status.reload} />;
  return (
    <View style={styles.tiles}>
      <Tile label={strings.zpushLeft} value={data?.credits ?? UNKNOWN} />
      <Tile label={strings.zpushAudience} value={data?.audience ?? UNKNOWN} />
      {data?.expiresAt && <Tile label={strings.zpushValid} value={localDate(data.expiresAt).format('L')} />}
    </View>
  );
}

function Tile({ label, value }: { label: string; value: string | number }) {
  return (
    <View role="group" aria-label={label} style={styles.tile}>
      <Typography variant={typeof value === 'number' ? 'heading' : 'strong'} numberOfLines={1}>
        {value}
      </Typography>
      <Typography variant="caption" color="mute">
        {label}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 8 },
  tile: { flex: 1, gap: 2, padding: 12, borderRadius: 16, backgroundColor: P.surfaceAlt },
});
