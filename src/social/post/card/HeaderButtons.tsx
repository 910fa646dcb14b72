/*
 * Draws the two controls at the end of a post's heading: a follow button, present only when a
 * handler for it is passed, and a button for more options, drawn either way. No state is kept
 * here, so whoever passes `onFollow` decides whether following is on offer, and withdraws the
 * button by passing undefined.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { postStrings } from '@/social/post/postStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export interface HeaderActions {
  /** Without it there is no follow button. */
  onFollow?: () => void;
  onPressMore?: () => void;
}

/**
 * One `color` paints the follow button's border and label as well as the dots, so a caller that
 * draws over media can change all three together.
 */
export function HeaderButtons({ onFollow, onPressMore, color = P.ink }: HeaderActions & { color?: string }) {
  const common = useStrings();
  const strings = usePack(postStrings);
  return (
    <View style={styles.buttons}>
      {onFollow && (
        <Touchable hitSlop={7} onPress={() => onFollow()} style={[styles.follow, { borderColor: color }]}>
          <Text style={[styles.followLabel, { color }]}>{common.title_follow}</Text>
        </Touchable>
      )}
      <IconButton
        icon="more-horizontal"
        label={strings.moreOptions}
        color={color}
        onPress={() => onPressMore?.()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  follow: { height: 30, justifyContent: 'center', paddingHorizontal: 14, borderWidth: 1, borderRadius: 999 },
  followLabel: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12.5 },
});
