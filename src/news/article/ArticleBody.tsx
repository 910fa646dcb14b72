/*
 * Lays out one news article as a column, from author line and date down to sharing and reporting.
 * The article's content is split first, so that its text and its sources are drawn separately.
 * Optional parts leave no gap when they are missing, and sharing is left to the caller through
 * `onShare`.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import type { CorvNewsArticle, Testimony } from '@/news/embed/CorvNewsArticle';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { ArticleFile } from './ArticleFile';
import { AuthorLine } from './AuthorLine';
import { CountryTag } from './CountryTag';
import { formatDate } from './formatDate';
import { ReportAction } from './ReportAction';
import { SourceRow } from './SourceRow';
import { splitContentSources } from './splitContentSources';

export function ArticleBody({ article, onShare }: { article: CorvNewsArticle; onShare: () => void }) {
  const strings = usePack(corvNewsStrings);
  const shared = useStrings();
  const language = useLanguage();
  // `createdAt` dates the article only when `publishedAt` is null or undefined.
  const { id, title, files, verified, country, category, testimony, publishedAt, createdAt } = article;
  const { body, sources } = splitContentSources(article.content);

  // Ternaries turn an empty country, body or category into null, so no bare string lands in a
  // View. The `id` key on the report action remounts it for another article, so state from the
  // previous one is not carried over. Files are keyed by URL, which must therefore be unique
  // within an article.
  return (
    <View style={styles.page}>
      <View style={styles.meta}>
        <AuthorLine article={article} />
        {verified && <Tag label={strings.verified} tone="success" icon="check" />}
        <View style={styles.space} />
        {country ? <CountryTag country={country} /> : null}
      </View>
      <Typography variant="caption">{formatDate(publishedAt ?? createdAt, language)}</Typography>
      <Typography role="heading" variant="title" selectable>
        {title}
      </Typography>
      {files.map((file) => (
        <ArticleFile key={file.url} file={file} />
      ))}
      {body ? (
        <Typography selectable style={styles.body}>
          {body}
        </Typography>
      ) : null}
      {sources.map((source, index) => (
        <SourceRow key={index} source={source} />
      ))}
      {testimony && <TestimonyCard testimony={testimony} />}
      {category ? <Typography color="mute">#{category}</Typography> : null}
      <BrandButton title={shared.share} icon="share-2" variant="secondary" onPress={onShare} />
      <ReportAction key={id} id={id} />
    </View>
  );
}

/**
 * Pairs each label with its answer and skips empty answers; with only `place` filled in, one row
 * shows under the heading.
 */
function TestimonyCard({ testimony: { what, happenedAt, place } }: { testimony: Testimony }) {
  const strings = usePack(corvNewsStrings);
  const rows = [
    [strings.tWhat, what],
    [strings.tWhen, happenedAt],
    [strings.tWhere, place],
  ] as const;

  // Labels serve as keys, so the three must differ in every language.
  return (
    <Card style={styles.testimony}>
      <Typography variant="heading">{strings.testimony}</Typography>
      {rows.map(([label, text]) =>
        text ? (
          <Typography key={label} selectable>
            {label}: {text}
          </Typography>
        ) : null,
      )}
    </Card>
  );
}

/**
 * `space` takes up the free width in the meta row, which pushes the country tag to the far end.
 */
const styles = StyleSheet.create({
  page: { gap: 14 },
  meta: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  space: { flex: 1 },
  body: { fontSize: 16, lineHeight: 25 },
  testimony: { gap: 6 },
});
