/*
 * Draws a music link as a row with a square cover, a title, a description and a green pill that
 * invites the user to listen. The pill has no press handler of its own, so a tap on it falls to
 * the card around the row, which opens the link.
 */
import { usePack } from '@/i18n/usePack';
import { postStrings } from '@/social/post/postStrings';
import { SensitiveCover } from '@/social/post/sensitive/SensitiveCover';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';

import type { PreviewLayoutProps } from './PreviewLayoutProps';
import { PROVIDER_ACCENTS } from './providerAccent';

/**
 * The props about small images are not read here. The cover is a fixed square of 76, and layoutOf
 * chooses this layout before it looks at the picture.
 */
export function MusicPreview({
  preview: { image, title, description },
  hidden,
  onReveal,
}: PreviewLayoutProps) {
  // The cover for sensitive pictures needs an image to hide. A hidden preview without one goes to
  // the plain UIImage, whose empty style is green.
  const strings = usePack(postStrings);
  return (
    <View style={styles.row}>
      {hidden && image ? (
        <SensitiveCover compact preview={image} onReveal={onReveal} style={styles.cover} />
      ) : (
        <UIImage
          source={{ uri: image }}
          hideImageDefault
          style={styles.cover}
          styleEmptyImage={[styles.cover, styles.green]}
        />
      )}
      <View style={styles.words}>
        <Typography variant="strong" numberOfLines={2}>
          {title ?? 'Spotify'}
        </Typography>
        {description ? (
          <Typography variant="caption" numberOfLines={1}>
            {description}
          </Typography>
        ) : null}
        <View style={[styles.pill, styles.green]}>
          <Typography
            variant="caption"
            color="black"
            style={styles.listen}
          >{`▶  ${strings.spListen}`}</Typography>
        </View>
      </View>
    </View>
  );
}

/**
 * Both the empty cover and the pill take their colour from green, so they change together with the
 * accent.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  cover: { width: 76, height: 76, borderRadius: 10 },
  green: { backgroundColor: PROVIDER_ACCENTS.spotify },
  words: { flex: 1 },
  pill: {
    alignSelf: 'flex-start',
    marginTop: 6,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 999,
  },
  listen: { fontFamily: fonts.PoppinsSemiBold },
});
