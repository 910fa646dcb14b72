/*
 * Renders one article as a list row with its title, age, category and an optional picture.
 * Pressing it opens the article screen, which gets just the id.
 */
import { dotted } from '@/core/format/dotted';
import { useTimeAgo } from '@/i18n/useTimeAgo';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { type CorvNewsArticle, firstImage, firstPictured } from '@/news/embed/CorvNewsArticle';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

export function NewsRow({ article }: { article: CorvNewsArticle }) {
  // The default applies when publishedAt is undefined, so such an article shows its age since
  // creation. A null would not trigger it.
  const { id, title, category, publishedAt = article.createdAt } = article;
  // If what firstPictured finds is marked sensitive, the row goes without a picture and firstImage
  // is not asked.
  const picture = firstPictured(article)?.sensitive ? undefined : firstImage(article);
  const age = useTimeAgo(publishedAt);

  return (
    <ListRow
      title={title}
      titleLines={3}
      subtitle={dotted(age, category)}
      trailing={picture ? <UIImage source={{ uri: picture }} style={styles.picture} /> : null}
      onPress={() => navigate(screens.corvNewsArticle, { id })}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: 68, height: 68, borderRadius: 12 } });
