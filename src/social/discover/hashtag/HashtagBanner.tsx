/*
 * Draws the head of a hashtag's page: a trend mark, the tag in capitals, and the number of posts
 * once it is known.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { hashtagStrings } from './hashtagStrings';

/**
 * An undefined `count` means "not known" and leaves the line out. Zero is a real count and shows
 * as "0 posts", so the test below compares with undefined instead of checking for truth.
 */
export function HashtagBanner({ tag, count }: { tag: string; count: number | undefined }) {
  const strings = usePack(hashtagStrings);
  return (
    <View style={styles.banner}>
      <Tag icon="trending-up" tone="accent" label={strings.trend} />
      <AntonText size={36} numberOfLines={2} style={styles.tag}>
        #{tag}
      </AntonText>
      {count !== undefined && (
        <Typography color="mute">
          {count === 1 ? strings.onePost : fill(strings.manyPosts, { count })}
        </Typography>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 6, margin: 16, padding: 18, borderRadius: 16, backgroundColor: P.surface },
  tag: { textTransform: 'uppercase' },
});
