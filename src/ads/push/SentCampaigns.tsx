/*
 * Lists a store's campaigns in the order given, with date, text and results. A blocked campaign
 * shows a word in place of its figures; with another status, or with none, the numbers sent and
 * opened are shown.
 */
import { fill } from '@/i18n/fill';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

import { pushStrings } from './pushStrings';
import type { PushCampaign } from './ZibboPush';

export function SentCampaigns({ campaigns }: { campaigns: PushCampaign[] }) {
  const strings = usePack(pushStrings);
  // Without campaigns the heading goes too, so no title stands above an empty list.
  if (campaigns.length === 0) return null;

  return (
    <View>
      <Typography role="heading" variant="heading">
        {strings.zpushSentList}
      </Typography>
      {campaigns.map(({ id, title, body, createdAt, status, sent, opened }) => (
        <ListRow
          key={id}
          title={title}
          subtitle={`${localDate(createdAt).format('LL')} · ${body}`}
          subtitleLines={2}
          trailing={
            <Typography variant="caption" color="mute" style={styles.stats}>
              {status === 'blocked' ? strings.zpushBlocked : fill(strings.zpushStats, { sent, opened })}
            </Typography>
          }
        />
      ))}
    </View>
  );
}

/**
 * Limits the width of the results, so that a long wording wraps and leaves room for the title.
 */
const styles = StyleSheet.create({ stats: { maxWidth: 110, textAlign: 'end' } });
