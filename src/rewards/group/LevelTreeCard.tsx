/*
 * Turns counts per level into three rows: level 1 as direct, levels 2 to 7 together as extended,
 * and the sum of both. `communityOf` picks the source and adds up without rendering anything, so
 * it can be called on its own. `LevelTreeCard` hands it the props and draws each result with
 * `Row`.
 */
import { sumBy } from 'es-toolkit';

import { phoneNumber } from '@/core/format/phoneNumber';
import { usePack } from '@/i18n/usePack';
import type { V3NetworkLevel } from '@/rewards/client/getV3Network';
import type { SocialGraphSnapshot } from '@/rewards/referral/socialGraph';
import { Card } from '@/ui/Card';
import { Divider } from '@/ui/Divider';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { linkStrings } from './linkStrings';

type Counts = Pick<V3NetworkLevel, 'count' | 'activeCount'>;

/**
 * A level outside this list is left out of the sums, whichever source it comes from.
 */
const LEVELS = [1, 2, 3, 4, 5, 6, 7];

/**
 * An empty list gives zero for both counts, which is how a missing level is filled in.
 */
const sum = (levels: Counts[]): Counts => ({
  count: sumBy(levels, ({ count }) => count),
  activeCount: sumBy(levels, ({ activeCount }) => activeCount),
});

/** The group in three figures, from the network's levels or else from the older count. */
export function communityOf(
  levels: readonly V3NetworkLevel[] | undefined,
  { perLevel, activePerLevel }: Pick<SocialGraphSnapshot['group'], 'perLevel' | 'activePerLevel'>,
) {
  const [direct = sum([]), ...deeper] = LEVELS.map((number): Counts => {
    // An empty array counts as having no levels. With at least one level the older counts are not
    // mixed in: an absent level is zero, and of two entries for the same level the last one wins.
    if (levels?.length) return levels.findLast(({ level }) => level === number) ?? sum([]);
    return { count: perLevel[number] ?? 0, activeCount: activePerLevel[number] ?? 0 };
  });
  return { direct, extended: sum(deeper), total: sum([direct, ...deeper]) };
}

function Row({ label, counts, strong }: { label: string; counts: Counts; strong?: boolean }) {
  const { count, activeCount } = counts;
  // The active count comes first, as in `1 / 6`. A count of zero shows the dash, whatever
  // `activeCount` says.
  const text = count > 0 ? `${phoneNumber(activeCount)} / ${phoneNumber(count)}` : '—';
  return (
    <View accessible style={styles.row}>
      <Typography variant={strong ? 'heading' : 'body'} style={styles.label}>
        {label}
      </Typography>
      <Typography variant={strong ? 'heading' : 'strong'} style={styles.figure}>
        {text}
      </Typography>
    </View>
  );
}

interface Props {
  levels: readonly V3NetworkLevel[] | undefined;
  fallbackGroup: SocialGraphSnapshot['group'];
}

export function LevelTreeCard({ levels, fallbackGroup }: Props) {
  const strings = usePack(linkStrings);
  const { direct, extended, total } = communityOf(levels, fallbackGroup);
  return (
    <Card style={styles.card}>
      <Typography variant="eyebrow" color="redText">
        {strings.mgYourCommunity}
      </Typography>
      <Row label={strings.mgDirectNetwork} counts={direct} />
      <Row label={strings.mgExtendedCommunity} counts={extended} />
      <Divider />
      <Row strong label={strings.mgTotal} counts={total} />
      <Divider />
      <Typography variant="caption">{strings.mgFoot}</Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  figure: { writingDirection: 'ltr' },
});
