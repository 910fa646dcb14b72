/*
 * Draws a message's text, in which a mention opens a profile and a link goes through
 * openMessageLink.
 */
import { openProfile } from '@/social/post/postNavigation';
import { StyleSheet } from '@/ui/primitives';
import { RichText } from '@/ui/text/RichText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { openMessageLink } from './openMessageLink';

export function BubbleText({ text, isMe }: { text: string; isMe: boolean }) {
  // A photo without a caption comes here with no text, and an empty line would still take up
  // height and the bubble's gap.
  if (!text) return null;
  return (
    <RichText
      text={text}
      allowFontScaling={false}
      onPressMention={openProfile}
      onPressLink={openMessageLink}
      highlightStyle={{ fontFamily: isMe ? fonts.PoppinsRegular : fonts.PoppinsSemiBold }}
      style={styles.text}
    />
  );
}

const styles = StyleSheet.create({ text: { fontSize: 15, lineHeight: 21, color: P.ink } });
