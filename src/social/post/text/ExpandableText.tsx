import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { ScrollView, StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { PostText, type PostTextProps } from './PostText';
import { collapseText, lengthWithShortLinks } from './textRules';

interface Props extends Omit<PostTextProps, 'children'> {
  limit: number;
  /** Where the whole text has only so much room, the frame that it scrolls in. */
  frameStyle?: StyleProp<ViewStyle>;
  /** The whole text has come into sight, or gone. */
  onWhole?: (isShown: boolean) => void;
}

/** A post's text, cut at `limit` until the member asks for the rest. */
export function ExpandableText({ text, limit, frameStyle, onWhole, ...props }: Props) {
  const strings = useStrings();
  const [isExpanded, setExpanded] = useState(false);
  const tell = useEffectEvent((isShown: boolean) => onWhole?.(isShown));
  useEffect(() => {
    if (!isExpanded) return undefined;
    tell(true);
    return () => tell(false);
  }, [isExpanded]);

  const { shortLink, linkColor = P.redText } = props;
  const length = shortLink ? lengthWithShortLinks(text, shortLink) : text.length;
  const start = collapseText(text, limit, shortLink);
  if (length <= limit || start === text) return <PostText {...props} text={text} />;

  const shown = (
    <PostText {...props} text={isExpanded ? text : start}>
      {' '}
      {/* Of what is pressed inside a text, a screen reader on Android finds only links. */}
      <Text
        role="link"
        onPress={() => setExpanded(!isExpanded)}
        style={[styles.toggle, { color: linkColor }]}
      >
        {isExpanded ? strings.readLess : strings.readMore}
      </Text>
    </PostText>
  );
  if (!isExpanded || !frameStyle) return shown;
  return (
    <ScrollView nestedScrollEnabled style={frameStyle}>
      {shown}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  toggle: { fontFamily: fonts.PoppinsMedium },
});
