/*
 * Lays out the line above a story: the author's picture, name and the story's age, then extra
 * buttons and the close button. The author part can be pressed only when the parent supplies a
 * handler.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { useTimeAgo } from '@/i18n/useTimeAgo';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  name: string;
  picture?: string;
  createdAt?: string;
  onPressAuthor?: () => void;
  onClose: () => void;
  /** Buttons before the close button. */
  children?: ReactNode;
}

export function StoryHeader({ name, picture, createdAt, onPressAuthor, onClose, children }: Props) {
  const strings = useStrings();
  // When no age comes back, the second line is left out and the name stands alone.
  const age = useTimeAgo(createdAt);
  // Built once for both branches below, so the author looks the same with or without a handler.
  const author = (
    <>
      <Avatar uri={picture} size={40} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {age && <Text style={styles.time}>{age}</Text>}
      </View>
    </>
  );

  // Without a handler the author is a plain view, so no button is announced that would do nothing.
  return (
    <View style={styles.header}>
      {onPressAuthor ? (
        <Touchable onPress={onPressAuthor} style={styles.author}>
          {author}
        </Touchable>
      ) : (
        <View style={styles.author}>{author}</View>
      )}
      {children}
      <IconButton icon="x" size={26} label={strings.close} color={P.white} onPress={onClose} />
    </View>
  );
}

/**
 * The author part takes the free width and pushes the buttons to the end. Its texts may shrink, so
 * a long name is cut to one line instead of running past them.
 */
const styles = StyleSheet.create({
  header: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    paddingStart: 15,
    paddingEnd: 6,
  },
  author: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flexShrink: 1 },
  name: { fontFamily: fonts.PoppinsBold, fontSize: 14, color: P.white },
  time: { fontFamily: fonts.PoppinsRegular, fontSize: 12, color: 'rgba(255,255,255,0.75)' },
});
