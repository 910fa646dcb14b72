/*
 * Draws one chat message, or the sign that an answer is on its way. A question is a bubble at the
 * end side of the screen; an answer stands beside the avatar, its text first and then a pill for
 * each action. `AnswerRow` gives answers and the typing sign the same avatar and column, so an
 * answer appears where the sign stood.
 */
import type { ReactNode } from 'react';

import { CorvAiIcon } from '@/ai/embed/CorvAiIcon';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { openCorvAiAction } from './corvAiActions';
import type { CorvAiAction, CorvAiMessage } from './CorvAiMessage';
import { corvAiStrings } from './corvAiStrings';

export function CorvAiBubble({ message }: { message: CorvAiMessage }) {
  const { role, content, actions = [], error } = message;
  // Questions return early, so actions or an error on such a message would not be drawn.
  if (role === 'user') {
    return (
      <View testID="bubble" style={[styles.bubble, styles.question]}>
        <Text selectable style={[styles.text, styles.questionText]}>
          {content}
        </Text>
      </View>
    );
  }
  // An answer may have text, actions or both. Without the check, an empty text would leave an
  // empty bordered box above the pills.
  return (
    <AnswerRow>
      {content !== '' && (
        <View style={[styles.bubble, styles.answer, error && styles.failed]}>
          <Text selectable style={styles.text}>
            {content}
          </Text>
        </View>
      )}
      {actions.length > 0 && (
        <View style={styles.actions}>
          {actions.map((action) => (
            <ActionPill key={action.id} action={action} />
          ))}
        </View>
      )}
    </AnswerRow>
  );
}

/**
 * `aria-live` has a screen reader announce the waiting without moving its focus. The spinner is
 * hidden from it, as the text says the same.
 */
export function TypingBubble() {
  const { caiTyping } = usePack(corvAiStrings);
  return (
    <AnswerRow>
      <View aria-live="polite" style={[styles.bubble, styles.answer, styles.typing]}>
        <ActivityIndicator aria-hidden size="small" color={P.mute} />
        <Text style={[styles.text, { color: P.mute }]}>{caiTyping}</Text>
      </View>
    </AnswerRow>
  );
}

/**
 * The column takes what the avatar leaves, and an answer's 92% is measured against it. In a row
 * 328 wide, 32 for the avatar and 8 for the gap leave 288, so a bubble grows to about 265.
 */
function AnswerRow({ children }: { children: ReactNode }) {
  return (
    <View style={styles.row}>
      <View style={styles.avatar}>
        <CorvAiIcon size={20} />
      </View>
      <View style={styles.column}>{children}</View>
    </View>
  );
}

/**
 * Only the id decides where the pill leads. The label is just shown and read aloud, and is empty
 * if the service sent none.
 */
function ActionPill({ action: { id, label } }: { action: CorvAiAction }) {
  return (
    <Touchable accessibilityLabel={label} onPress={() => void openCorvAiAction(id)} style={styles.action}>
      <Text numberOfLines={1} style={styles.actionText}>
        {label}
      </Text>
      <Icon name="arrow-up-right" size={15} color={P.onYellow} />
    </Touchable>
  );
}

/**
 * Order matters where these are combined: `answer` follows `bubble` and replaces its 82% with 92%,
 * and `failed` follows `answer` to change the border colour. The start and end corners swap sides
 * in languages written from right to left.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  column: { flex: 1, alignItems: 'flex-start', gap: 8 },
  avatar: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  bubble: { maxWidth: '82%', paddingHorizontal: 14, paddingVertical: 10, borderRadius: 18 },
  question: { alignSelf: 'flex-end', borderBottomEndRadius: 6, backgroundColor: P.inkBg },
  answer: {
    maxWidth: '92%',
    borderTopStartRadius: 6,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  failed: { borderColor: P.red },
  typing: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { fontFamily: fonts.PoppinsRegular, fontSize: 15, lineHeight: 22, color: P.ink },
  questionText: { color: P.onInkBg },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  action: {
    maxWidth: 260,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: P.yellow,
  },
  actionText: { flexShrink: 1, fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: P.onYellow },
});
