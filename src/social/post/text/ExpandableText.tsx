import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { PostText, type PostTextProps } from './PostText';
import { collapseText, lengthWithShortLinks } from './textRules';

/** A post's text, cut at `limit` until the member asks for the rest. */
export function ExpandableText({
  text,
  limit,
  ...props
}: Omit<PostTextProps, 'children'> & { limit: number }) {
  const strings = useStrings();
  const [isExpanded, setExpanded] = useState(false);
  const { shortLink } = props;
  const length = shortLink ? lengthWithShortLinks(text, shortLink) : text.length;
  const start = collapseText(text, limit, shortLink);
  if (length <= limit || start === text) return <PostText {...props} text={text} />;

  return (
    <PostText {...props} text={isExpanded ? text : start}>
      {' '}
      {/* Of what is pressed inside a text, a screen reader on Android finds only links. */}
      <Text role="link" onPress={() => setExpanded(!isExpanded)} style={styles.toggle}>
        {isExpanded ? strings.readLess : strings.readMore}
      </Text>
    </PostText>
  );
}

const styles = StyleSheet.create({
  toggle: { fontFamily: fonts.PoppinsMedium, color: P.redText },
});
