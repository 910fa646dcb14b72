/*
 * Shows the scrolling body of the trends page for the selected tab: news articles first, then the
 * local and global tag lists. useTrends supplies both kinds of data with their loading and failure
 * flags, and the tab decides how many articles appear and what follows them. The news tab replaces
 * the tag lists with an error or an empty card when it has no articles. Opening a tag is left to
 * the caller through onOpen.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { withFlag } from '@/market/catalogue/directory/flagOf';
import { countryLabel } from '@/news/embed/countryLabel';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { Card } from '@/ui/Card';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';

import { CardSection } from './CardSection';
import { NewsRow } from './NewsRow';
import { TrendSection } from './TrendSection';
import { useTrends } from './useTrends';

export type TrendsTab = 'explore' | 'trending' | 'news';

/**
 * The most articles a tab shows. slice(0, 0) leaves none for "trending", so its news section
 * vanishes, and slice(0, Infinity) keeps the whole list that useTrends returned.
 */
const NEWS_SHOWN: Record<TrendsTab, number> = { explore: 4, trending: 0, news: Infinity };

interface Props {
  tab: TrendsTab;
  hideNews: boolean;
  onOpen: (tag: string) => void;
}

export function TrendingHashtags({ tab, hideNews, onOpen }: Props) {
  const strings = usePack(discoverStrings);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const { isLoading, hasFailed, hasNewsFailed, reload, local, global, country, news } = useTrends(hideNews);
  const articles = news.slice(0, NEWS_SHOWN[tab]);

  // Reached in the news tab when there are no articles. The retry repeats the ranking as well as
  // the news, because both share one reload.
  function renderNoNews() {
    return hasNewsFailed ? <ErrorState onRetry={reload} /> : <EmptyCard text={strings.trendNewsEmpty} />;
  }

  // Loading and failure are checked first, because both lists are empty then too and would pass
  // for "no trends". News above them is not held back by either state.
  function renderTrends() {
    if (isLoading) return <LoadingState />;
    if (hasFailed) return <ErrorState onRetry={reload} />;
    // Articles above already fill the page, so the empty card is left out beside them; the false
    // that results renders nothing.
    if (local.length + global.length === 0)
      return articles.length === 0 && <EmptyCard text={strings.trendEmpty} />;
    // Names the country if a valid code is known, otherwise falls back to the words for the
    // member's area.
    const where = `${strings.trendIn} ${country ? countryLabel(country, language) : strings.trendYourArea}`;
    return (
      <>
        <TrendSection
          title={withFlag(country, strings.trendLocal)}
          place={where}
          tags={local}
          onOpen={onOpen}
        />
        <TrendSection
          title={`🌍 ${strings.trendGlobal}`}
          place={strings.trendGlobal}
          tags={global}
          onOpen={onOpen}
        />
      </>
    );
  }

  // The key remounts the scroll view on a change of tab, so each tab starts at the top instead of
  // at the last one's offset.
  return (
    <ScrollView
      key={tab}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={[styles.page, { paddingBottom: bottom + 32 }]}
    >
      <CardSection title={tab === 'news' ? strings.trendTabNews : strings.trendToday}>
        {articles.map((article) => (
          <NewsRow key={article.id} article={article} />
        ))}
      </CardSection>
      {tab === 'news' ? articles.length === 0 && renderNoNews() : renderTrends()}
    </ScrollView>
  );
}

function EmptyCard({ text }: { text: string }) {
  return (
    <Card style={styles.empty}>
      <Typography testID="empty-state" color="mute" center>
        {text}
      </Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16 },
  empty: { marginTop: 18, paddingVertical: 32 },
});
