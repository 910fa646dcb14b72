import type { StyleProp, ViewStyle } from 'react-native';

import { getURLFromString } from '@/core/links/getURLFromString';
import type { LinkPreview } from '@/social/post/LinkPreview';
import { LinkPreviewCard } from '@/social/post/links/LinkPreviewCard';
import { PostTranslate } from '@/social/post/translation/PostTranslate';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { parseRichText } from '@/ui/text/parseRichText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { ExpandableText } from './ExpandableText';
import { HOME_TEXT_LIMIT, musicLinkOf, TEXT_LIMIT, withoutAddress } from './textRules';

const BEGINS_IN_ARABIC = /^\P{L}*(?=\p{L})[\u0600-\u08FF]/u;
const RIGHT_TO_LEFT = '\u200F';

/** Without mentions, hashtags and links, which say nothing about the language of the sentence. */
const wordsOf = (text: string) =>
  parseRichText(text)
    .map((run) => (run.kind === 'plain' ? run.text : ' '))
    .join('');

interface Props {
  content: string;
  dataPreview?: LinkPreview;
  /** The text may end in a preview card, which then replaces its address. */
  shouldShow?: boolean;
  hideSpotify?: boolean;
  isHomepage?: boolean;
  /** `content` is a placeholder, which keeps the card's height and is not meant to be read. */
  isEmptyContent?: boolean;
  /** Offers a translation. */
  postId?: string;
  authorName?: string;
  onPressAuthor?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The text of a post, with its translation link and the card of its link. */
export function PostContent({
  content,
  dataPreview,
  shouldShow,
  hideSpotify,
  isHomepage,
  isEmptyContent,
  postId,
  authorName,
  onPressAuthor,
  style,
}: Props) {
  const musicLink = hideSpotify ? undefined : musicLinkOf(content, dataPreview);
  const cardLink = musicLink ?? (shouldShow ? getURLFromString(content) : '');
  const text = shouldShow ? withoutAddress(content, cardLink) : content;

  // The first letter decides how a paragraph reads, and a Latin name would put the words after it out of order.
  const direction = BEGINS_IN_ARABIC.test(wordsOf(text)) ? RIGHT_TO_LEFT : '';
  const caption = authorName ? (
    <Text
      role={onPressAuthor && 'link'}
      onPress={onPressAuthor}
      style={styles.author}
    >{`${direction}${authorName} `}</Text>
  ) : null;

  return (
    <View style={[styles.block, style]}>
      {text ? (
        <View key={postId}>
          <ExpandableText
            text={text}
            limit={isHomepage ? HOME_TEXT_LIMIT : TEXT_LIMIT}
            leading={caption}
            style={isHomepage && isEmptyContent && styles.placeholder}
          />
          <PostTranslate key={text} postId={postId} />
        </View>
      ) : null}
      {cardLink ? <LinkPreviewCard url={cardLink} saved={musicLink ? undefined : dataPreview} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6 },
  author: { fontFamily: fonts.PoppinsSemiBold },
  placeholder: { color: P.bg },
});
