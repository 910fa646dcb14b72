import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { openPreviewLink } from '@/social/post/links/openPreviewLink';
import { prettyUrl } from '@/social/post/links/webAddresses';
import { openHashtag, openProfile } from '@/social/post/postNavigation';
import { StyleSheet } from '@/ui/primitives';
import { RichText } from '@/ui/text/RichText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export interface PostTextProps {
  text: string;
  /** Shown in place of every address. Without it, an address reads as its host. */
  shortLink?: string;
  linkColor?: string;
  /** Closes the sheet around the text first. */
  closeThen?: (open: () => void) => void;
  leading?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
}

/** What a member wrote. Each link, hashtag and mention opens what it names. */
export function PostText({
  shortLink,
  linkColor = P.redText,
  closeThen = (open) => open(),
  style,
  ...text
}: PostTextProps) {
  const opening = (open: (target: string) => void) => (target: string) => closeThen(() => open(target));

  return (
    <RichText
      {...text}
      allowFontScaling={false}
      formatLink={(url) => shortLink ?? prettyUrl(url)}
      onPressLink={opening((url) => openPreviewLink({ url }))}
      onPressHashtag={opening(openHashtag)}
      onPressMention={opening(openProfile)}
      highlightStyle={[styles.marked, { color: linkColor }]}
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 21 },
  marked: { fontFamily: fonts.PoppinsSemiBold, textDecorationLine: 'none' },
});
