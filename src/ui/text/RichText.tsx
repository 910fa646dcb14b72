import type { ComponentProps, ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { openWebUrl } from '@/core/openWebUrl';
import { ARABIC_LETTER } from '@/i18n/isolateHandles';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { parseRichText, type RichRun } from './parseRichText';

interface RichTextProps extends ComponentProps<typeof Text> {
  /** What a member wrote, with its markup. Children are drawn after it, as for a "Read more". */
  text: string;
  /** Without its handler, a mention or a hashtag is styled but cannot be pressed. */
  onPressMention?: (userId: string) => void;
  /** Gets the name without its "#". */
  onPressHashtag?: (name: string) => void;
  onPressLink?: (url: string) => void;
  /** What a link reads as, when not as it was typed. */
  formatLink?: (url: string) => string;
  /** Drawn before the text, in the same paragraph. */
  leading?: ReactNode;
  /** For mentions, hashtags and links alike. */
  highlightStyle?: StyleProp<TextStyle>;
}

export function RichText({
  text,
  onPressMention,
  onPressHashtag,
  onPressLink = openWebUrl,
  formatLink,
  leading,
  highlightStyle,
  children,
  ...textProps
}: RichTextProps) {
  function pressOf(run: Exclude<RichRun, { kind: 'plain' }>) {
    if (run.kind === 'mention') return onPressMention && (() => onPressMention(run.id));
    if (run.kind === 'hashtag') return onPressHashtag && (() => onPressHashtag(run.name));
    return () => onPressLink(run.url);
  }

  function draw(run: RichRun, place: number) {
    if (run.kind === 'plain') return run.text;
    const onPress = pressOf(run);
    const shown = run.kind === 'link' && formatLink ? formatLink(run.url) : run.text;
    return (
      <Text key={place} role={onPress && 'link'} onPress={onPress} style={[styles[run.kind], highlightStyle]}>
        {/* In an Arabic sentence, the mark of a Latin "@name" would be drawn behind it. */}
        {ARABIC_LETTER.test(text) ? `\u2068${shown}\u2069` : shown}
      </Text>
    );
  }

  return (
    <Text {...textProps}>
      {leading}
      {parseRichText(text).map(draw)}
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  mention: { color: P.info, fontFamily: fonts.PoppinsSemiBold },
  hashtag: { color: P.info, fontFamily: fonts.PoppinsMedium },
  link: { color: P.info, textDecorationLine: 'underline' },
});
