/*
 * Shows a code as a button that copies it, or another text given in its place, and confirms this
 * with a toast.
 */
import { usePack } from '@/i18n/usePack';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { copyWithToast } from '@/ui/copyWithToast';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  code: string;
  /** What is copied, where that is not the code. */
  copied?: string;
  confirmation?: string;
}

/**
 * `copied` falls back to `code`, so a caller can show a short code and copy a whole link. Without
 * a `confirmation` the toast uses the translated standard text.
 */
export function CodeButton({ code, copied = code, confirmation }: Props) {
  const s = usePack(giftStrings);
  return (
    <Touchable
      accessibilityLabel={code}
      onPress={() => copyWithToast(copied, confirmation ?? s.gcbCodeCopied)}
      style={styles.button}
    >
      <Text style={styles.code}>{code}</Text>
      <Icon name="copy" size={15} color={P.mute} />
    </Touchable>
  );
}

/**
 * The fixed writing direction keeps the groups of a code in order in right-to-left languages, and
 * a long code shrinks to leave room for the icon.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  code: { flexShrink: 1, fontFamily: fonts.Mono, fontSize: 13, color: P.ink, writingDirection: 'ltr' },
});
