/*
 * Draws an ad as a row like those of a chat list: a picture, two lines of text, a call to action
 * and the menu. All but the menu is one pressable area that opens the ad. It takes no notice of
 * active, since a row shows a still picture and never a video.
 */
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { AdFormProps } from './AdCard';
import { AdMenu } from './AdMenu';
import { advertiserName, stillOf } from './adRules';
import { adStrings } from './adStrings';

/**
 * Shared by the avatar and the picture in its place, so the texts line up whichever is drawn.
 */
const PICTURE_SIZE = 52;

/** An ad among chats. */
export function RowAd({ ad, onOpen }: AdFormProps) {
  const { adSponsored, adLearnMore } = usePack(adStrings);
  // Stands in for a missing headline and is also named beside the sponsored label, so the
  // advertiser is shown in either case.
  const name = advertiserName(ad);
  // When this is missing, a still from the ad itself takes its place.
  const { avatarUrl } = ad.advertiser;

  // The call to action looks like a button but has no press of its own, because the whole link
  // around it opens the ad.
  return (
    <View style={styles.row}>
      <Touchable onPress={onOpen} style={styles.link}>
        {avatarUrl ? (
          <Avatar uri={avatarUrl} size={PICTURE_SIZE} />
        ) : (
          <UIImage standIn="picture" source={{ uri: stillOf(ad) }} style={styles.picture} />
        )}
        <View style={styles.words}>
          <View style={styles.texts}>
            <Typography variant="strong" numberOfLines={2}>
              {ad.headline || name}
            </Typography>
            <Typography variant="eyebrow" numberOfLines={1}>
              {`${adSponsored} · ${name}`}
            </Typography>
          </View>
          <View style={styles.pill}>
            <Text numberOfLines={1} style={styles.action}>
              {ad.ctaLabel || adLearnMore}
            </Text>
          </View>
        </View>
      </Touchable>
      <AdMenu ad={ad} />
    </View>
  );
}

/**
 * The texts ask for 110 and grow into what is left. With a pill at its full 120 and the gap of 12,
 * both fit on one line from a width of 242. Any narrower and the pill wraps below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingStart: 16, paddingVertical: 6 },
  link: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: 12 },
  // Without room for "Sponsored" beside it, the pill goes under the texts.
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 6 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  pill: {
    maxWidth: 120,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
    backgroundColor: P.yellow,
  },
  action: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12, lineHeight: 17, color: P.onYellow },
});
