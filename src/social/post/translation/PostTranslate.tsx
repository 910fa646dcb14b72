/*
 * Draws a translate link for a post or comment, with the translation in a box above it and any
 * failure below. `usePostTranslation` owns the request and decides what is shown, so this
 * component just maps its state to views. The translated text goes through `PostText`, which keeps
 * its links, hashtags and mentions pressable.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { postStrings } from '@/social/post/postStrings';
import { PostText, type PostTextProps } from '@/social/post/text/PostText';
import { Touchable } from '@/ui/buttons/Touchable';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { TranslationTarget } from './fetchTranslation';
import { langName } from './langName';
import { usePostTranslation } from './usePostTranslation';

interface Props extends TranslationTarget {
  /**
   * Colours the translation and the line that names its source language. `linkColor` covers the
   * links inside the translation, the button's label and its spinner.
   */
  textColor?: string;
  linkColor?: string;
  /**
   * Reaches the links inside the translation but not the translate button, which opens nothing and
   * so leaves the sheet up.
   */
  closeThen?: PostTextProps['closeThen'];
  style?: StyleProp<ViewStyle>;
}

/** The link under a post or a comment that shows it in the app language. Give it a new `key` for a new text. */
export function PostTranslate({
  postId,
  commentId,
  textColor = P.ink,
  linkColor = P.redText,
  closeThen,
  style,
}: Props) {
  const strings = usePack(postStrings);
  const language = useLanguage();
  // The answer lives in this hook's state and is not cleared when an id or the text changes. A new
  // `key` remounts the component and drops it, as `PostContent` does by passing the text as the
  // key.
  const { shown, busy, isSame, label, errorText, press } = usePostTranslation({ postId, commentId });
  // With neither id there is nothing to ask for. The return comes after the hooks so that their
  // order holds if an id arrives later.
  if (!postId && !commentId) return null;

  // The button is disabled during a request, against a second one, and after an answer of
  // `isSame`, when it stays as a faded note.
  return (
    <View style={style}>
      {shown && (
        <View style={styles.box}>
          <Text style={[styles.source, { color: textColor }]}>
            {fill(strings.ptFrom, { lang: langName(shown.sourceLang, language, strings.ptOther) })}
          </Text>
          <PostText
            text={shown.text}
            linkColor={linkColor}
            closeThen={closeThen}
            style={{ color: textColor }}
          />
        </View>
      )}
      <Touchable
        disabled={busy || isSame}
        hitSlop={10}
        onPress={press}
        style={[styles.link, isSame && styles.faded]}
      >
        {busy && <ActivityIndicator aria-hidden size={14} color={linkColor} />}
        <Typography variant="caption" style={{ color: linkColor }}>
          {label}
        </Typography>
      </Touchable>
      {errorText ? (
        <Typography role="alert" variant="caption" color="danger">
          {errorText}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 2,
    marginTop: 8,
    marginBottom: 2,
    paddingStart: 10,
    borderStartWidth: 3,
    borderColor: P.yellow,
  },
  source: { fontFamily: fonts.Mono, fontSize: 10.5, lineHeight: 16, opacity: 0.7 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, paddingVertical: 3 },
  faded: { opacity: 0.6 },
});
