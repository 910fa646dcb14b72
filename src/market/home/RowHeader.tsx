/*
 * Draws a row's title bar: an optional leading node, the eyebrow above the title, and an optional
 * link at the far end. The title column takes the free width, so a long title is cut or wrapped
 * before it can push the link out. With `gradient` the title is one line of gradient text,
 * otherwise up to two plain lines, and both carry the heading role.
 */
import type { ReactNode } from 'react';

import { forwardArrow } from '@/i18n/rtlFlip';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { GradientText } from '@/ui/text/GradientText';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';

interface Props {
  title: string;
  eyebrow?: string;
  gradient?: boolean;
  leading?: ReactNode;
  /**
   * The label is read out together with the title, as in "See all, Partner deals", so that the
   * links of several rows can be told apart by ear.
   */
  link?: { label: string; onPress: () => void };
}

/** The heading of one of the home's rows. */
export function RowHeader({ title, eyebrow, gradient, leading, link }: Props) {
  return (
    <View style={styles.header}>
      {leading}
      <View style={styles.titles}>
        {eyebrow ? <Typography variant="eyebrow">{eyebrow}</Typography> : null}
        {gradient ? (
          <GradientText role="heading" numberOfLines={1} style={styles.gradient}>
            {title}
          </GradientText>
        ) : (
          <Typography role="heading" variant="title" numberOfLines={2}>
            {title}
          </Typography>
        )}
      </View>
      {link && (
        <Touchable
          accessibilityLabel={`${link.label}, ${title}`}
          onPress={() => link.onPress()}
          style={styles.link}
        >
          <Typography variant="eyebrow" color="accent">{`${link.label} ${forwardArrow()}`}</Typography>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  titles: { flex: 1, alignItems: 'flex-start' },
  gradient: { fontFamily: fonts.Anton, fontSize: 22, lineHeight: 29, textTransform: 'uppercase' },
  link: { minHeight: 44, justifyContent: 'center' },
});
