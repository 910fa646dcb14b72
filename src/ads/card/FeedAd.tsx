/*
 * Draws an ad in the manner of a post: advertiser and menu on top, then the medium, a bar with the
 * call to action, and the texts. The medium and the bar both lead to onOpen. A single picture sets
 * the height of its own box once its size is known, while carousels and videos stay square.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { useStillPress } from '@/ui/buttons/useStillPress';
import { Icon } from '@/ui/icons/Icon';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { AdFormProps } from './AdCard';
import { AdMenu } from './AdMenu';
import { advertiserName } from './adRules';
import { adStrings } from './adStrings';
import { Media } from './Media';
import { Sponsored } from './Sponsored';

const AVATAR_SIZE = 38;
/** Height over width. */
const TALLEST = 2.2;

/** An ad among posts, laid out as they are. */
export function FeedAd({ ad, active, onOpen }: AdFormProps) {
  const { adLearnMore } = usePack(adStrings);
  // Height over width. It starts at 1, so the medium is square until the picture reports its size.
  const [shape, setShape] = useState(1);
  const name = advertiserName(ad);
  // Used for the medium in place of a plain onPress, since that area may also be swiped.
  const stillPress = useStillPress(onOpen);
  // Shown on the bar and spoken with the advertiser's name, so a screen reader tells one ad's bar
  // from another's.
  const action = ad.ctaLabel || adLearnMore;
  const isPicture = ad.format !== 'carousel' && ad.format !== 'video';

  // A picture of 1000 by 1250 gives 1.25 and so an aspect ratio of 0.8. One of 1000 by 3000 gives
  // 3, which is held to 2.2. A size of 0 by 0 gives NaN, and the fallback makes that 1, so the
  // aspect ratio stays a usable number. The pressable medium is hidden from screen readers because
  // the bar below does the same.
  return (
    <View style={styles.ad}>
      <View style={styles.head}>
        <InitialAvatar uri={ad.advertiser.avatarUrl} name={name || 'A'} size={AVATAR_SIZE} />
        <View style={styles.byline}>
          <Typography variant="strong" numberOfLines={1}>
            {name}
          </Typography>
          <Sponsored />
        </View>
        <AdMenu ad={ad} />
      </View>
      <Touchable role="none" accessible={false} tabIndex={-1} {...stillPress}>
        <Media
          ad={ad}
          active={active}
          onSize={({ width, height }) => isPicture && setShape(Math.min(TALLEST, height / width) || 1)}
          style={{ width: '100%', aspectRatio: 1 / shape }}
        />
      </Touchable>
      <Touchable accessibilityLabel={`${action}: ${name}`} onPress={onOpen} style={styles.bar}>
        <Text style={styles.action}>{action}</Text>
        <Icon name="chevron-right" size={18} color={P.onYellow} />
      </Touchable>
      {(ad.headline || ad.body) && (
        <View style={styles.texts}>
          {ad.headline ? <Typography variant="strong">{ad.headline}</Typography> : null}
          {ad.body ? <Typography numberOfLines={3}>{ad.body}</Typography> : null}
        </View>
      )}
    </View>
  );
}

/**
 * The bar keeps a height of at least 44, so it stays easy to press with a short label.
 */
const styles = StyleSheet.create({
  ad: { marginVertical: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingStart: 12, paddingBottom: 10 },
  byline: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 12,
    backgroundColor: P.yellow,
  },
  action: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 13,
    lineHeight: 18,
    textTransform: 'uppercase',
    color: P.onYellow,
  },
  texts: { gap: 2, paddingHorizontal: 12, paddingTop: 10 },
});
