/*
 * Shows two figures about the member's profile above the list of people who viewed it. Figures and
 * viewers are loaded separately, so either can fail and be retried while the other stays on
 * screen. Coming back to the screen reloads both.
 */
import { usePack } from '@/i18n/usePack';
import { CorvIn } from '@/jobs/client/CorvIn';
import { perksStrings } from '@/jobs/profile/perksStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { useIsWatched } from '@/navigation/useIsWatched';
import { Card } from '@/ui/Card';
import { FigureTile } from '@/ui/FigureTile';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { PersonRow } from './PersonRow';

/** How often the member's professional profile was seen, and who looked at it. */
export function CorvInViewersScreen() {
  const strings = usePack(perksStrings);
  const stats = useLoad(['corvin-stats'], CorvIn.stats);
  // The viewers come in a single answer, since the call takes no page. hasMore is therefore fixed
  // at false, and the list does not ask for a second one.
  const viewers = usePagedList(['corvin-viewers'], async () => ({
    items: await CorvIn.viewers(),
    hasMore: false,
  }));
  const reload = () => Promise.all([stats.reload(), viewers.reload()]);
  useOnReturn(useIsWatched(), reload);

  // The card is the list's header, so it scrolls away with the rows. The figures are not part of
  // the list's source, which is why onRefresh has to reload them as well. Loaded wraps only the
  // tiles, so the card keeps its title while they load or fail.
  return (
    <BrandScreen title={strings.viewersTitle} scroll={false}>
      <PagedList
        source={viewers}
        onRefresh={stats.reload}
        header={
          <Card style={styles.card}>
            <Typography role="heading" variant="heading">
              {strings.statsTitle}
            </Typography>
            <Loaded source={stats}>
              {({ profileViews, viewsThisWeek }) => (
                <View style={styles.tiles}>
                  <FigureTile value={profileViews} label={strings.views} />
                  <FigureTile value={viewsThisWeek} label={strings.thisWeek} />
                </View>
              )}
            </Loaded>
          </Card>
        }
        empty={<EmptyState icon="eye" title={strings.noViewers} />}
        renderItem={({ item }) => (
          <PersonRow person={item} size={44} isTicked subtitle={item.headline} chevron />
        )}
        contentContainerStyle={styles.list}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  card: { marginBottom: 12, gap: 12 },
  tiles: { flexDirection: 'row', gap: 12 },
});
