/*
 * Shows a store's remaining pushes, the size of its audience and, if there is one, the date on
 * which its pushes expire. A failed load puts an error with a retry in place of all the tiles.
 */
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { FigureTile } from '@/ui/FigureTile';
import { StyleSheet, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';

import { pushStrings } from './pushStrings';
import type { StorePushStatus } from './ZibboPush';

/**
 * Stands for a figure that has not loaded yet. A real 0 is shown as 0, because ?? replaces only
 * null and undefined.
 */
const UNKNOWN = '…';

export function PushStatusTiles({ status }: { status: Load<StorePushStatus> }) {
  const strings = usePack(pushStrings);
  const { data } = status;
  if (status.status === 'failed') return <ErrorState onRetry={status.reload} />;
  return (
    <View style={styles.tiles}>
      <FigureTile label={strings.zpushLeft} value={data?.credits ?? UNKNOWN} />
      <FigureTile label={strings.zpushAudience} value={data?.audience ?? UNKNOWN} />
      {data?.expiresAt && (
        <FigureTile label={strings.zpushValid} value={localDate(data.expiresAt).format('LL')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 8 },
});
