/*
 * Turns the way an article was signed into an icon and a text, and draws them as one line. The
 * choice is a plain function apart from the component, so that ArticleCard can speak the same text
 * that AuthorLine shows. The caller hands in the strings, which keeps hooks out of it.
 */
import type { StringsOf } from '@/i18n/definePack';
import { usePack } from '@/i18n/usePack';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import type { CorvNewsArticle } from '@/news/embed/CorvNewsArticle';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** Who signed an article. */
export function authorLine(
  { publishMode, pseudonym }: Pick<CorvNewsArticle, 'publishMode' | 'pseudonym'>,
  strings: StringsOf<typeof corvNewsStrings>,
) {
  if (publishMode === 'anonymous') return { icon: 'eye-off', text: strings.anonymous } as const;
  // The general word steps in for null or undefined, not for an empty pseudonym, which would show
  // as it is.
  if (publishMode === 'pseudonym') return { icon: 'user-x', text: pseudonym ?? strings.pseudonym } as const;
  // Whatever is neither anonymous nor pseudonym ends here, and the pseudonym is then ignored even
  // if one is set.
  return { icon: 'user', text: strings.reporter } as const;
}

export function AuthorLine({ article }: { article: CorvNewsArticle }) {
  const strings = usePack(corvNewsStrings);
  const { icon, text } = authorLine(article, strings);
  return (
    <View style={styles.line}>
      <Icon name={icon} size={14} color={P.mute} />
      <Typography variant="caption" numberOfLines={1} style={styles.name}>
        {text}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 6 },
  name: { flexShrink: 1 },
});
