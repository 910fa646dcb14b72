/*
 * Draws an article in the feed as a card: picture, author line, title, the start of the text, and
 * a way to report it. A press opens the article's page and hands the whole article along, so the
 * page has something to show before the server answers. Reporting sits outside the pressable part,
 * so that its buttons don't open the article.
 */
import { dotted } from '@/core/format/dotted';
import { forwardArrow } from '@/i18n/rtlFlip';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { AuthorLine, authorLine } from '@/news/article/AuthorLine';
import { CountryTag } from '@/news/article/CountryTag';
import { ReportAction } from '@/news/article/ReportAction';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import { type CorvNewsArticle, firstImage, firstPictured } from '@/news/embed/CorvNewsArticle';
import { SensitiveCover } from '@/social/post/sensitive/SensitiveCover';
import { useSensitiveHidden } from '@/social/post/sensitive/useSensitiveHidden';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Line breaks in the content are squeezed to single spaces, as otherwise empty lines would use up
 * the four that the preview has. ReportAction has the article's id as its key: a card that is
 * given another article starts with a closed report, not with the "sent" of the one before.
 */
export function ArticleCard({ article }: { article: CorvNewsArticle }) {
  const strings = usePack(corvNewsStrings);
  const { id, title, content, verified, country, category } = article;
  const picture = firstImage(article);
  const file = firstPictured(article);
  // The picture and its cover exclude each other through this one flag. Revealing flips it, and
  // the image then appears inside the pressable part. An article without a picture shows neither,
  // whatever the flag says.
  const [isHidden, reveal] = useSensitiveHidden(file?.sensitive, file?.url);

  return (
    <Card style={styles.card}>
      {/* The cover is a button of its own, so it stands before the one that opens the article. */}
      {picture && isHidden ? (
        <SensitiveCover preview={picture} onReveal={reveal} style={styles.picture} />
      ) : null}
      <Touchable
        accessibilityLabel={title}
        spoken={dotted(authorLine(article, strings).text, verified && strings.verified)}
        onPress={() => navigate(screens.corvNewsArticle, { id, article })}
        pressedOpacity={0.85}
      >
        {picture && !isHidden ? (
          <UIImage source={{ uri: picture }} standIn="picture" style={styles.picture} />
        ) : null}
        <View style={styles.texts}>
          <View style={styles.meta}>
            <AuthorLine article={article} />
            {verified && (
              <View role="img" aria-label={strings.verified}>
                <Icon name="check-circle" size={14} color={P.success} />
              </View>
            )}
            <View style={styles.space} />
            {country ? <CountryTag country={country} /> : null}
          </View>
          <Typography variant="heading">{title}</Typography>
          {content ? <Typography numberOfLines={4}>{content.replace(/\s+/g, ' ')}</Typography> : null}
          {category ? <Typography color="mute">#{category}</Typography> : null}
          <Typography variant="strong" color="redText">
            {strings.readMore} {forwardArrow()}
          </Typography>
        </View>
      </Touchable>
      <View style={styles.report}>
        <ReportAction key={id} id={id} />
      </View>
    </Card>
  );
}

/**
 * The card has no padding of its own, so the picture reaches its edges and the texts and the
 * report bring their own. The empty space in the meta row takes what is left and pushes the
 * country to the far end.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 14, padding: 0 },
  picture: { width: '100%', height: 180 },
  texts: { gap: 8, paddingHorizontal: 14, paddingTop: 12 },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  space: { flex: 1 },
  report: { paddingHorizontal: 14, paddingBottom: 8 },
});
