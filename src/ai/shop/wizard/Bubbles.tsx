/*
 * Draws the two sides of the interview as chat bubbles: the builder's text under the assistant's
 * name, and the seller's answer to a question. The question's key decides whether the answer is
 * shown as photos, as a file name or as plain text.
 */
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { usePack } from '@/i18n/usePack';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { Question } from './questions';
import type { InterviewState } from './useInterview';

export function BuilderBubble({ text }: { text: string }) {
  const { assistant } = usePack(zibboAiStrings);
  return (
    <View style={[styles.bubble, styles.builder]}>
      <Text style={styles.sender}>{assistant}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

interface AnswerProps {
  question: Question;
  /**
   * Just the parts of the interview that a bubble reads, so it can be drawn without the rest of
   * the state.
   */
  talk: Pick<InterviewState, 'answers' | 'photos' | 'pdf'>;
}

/**
 * Photos use their address as key, so each should be listed once. A PDF without a name shows as
 * "PDF", and a missing or empty answer as a dash.
 */
export function AnswerBubble({ question: { key }, talk: { answers, photos, pdf } }: AnswerProps) {
  return (
    <View testID="bubble" style={[styles.bubble, styles.seller]}>
      {key === 'photos' ? (
        <View style={styles.photos}>
          {photos.map((uri) => (
            <UIImage key={uri} standIn="picture" source={{ uri }} style={styles.photo} />
          ))}
        </View>
      ) : (
        <Text style={[styles.text, { color: P.onYellow }]}>
          {key === 'pdf' ? `📄 ${pdf?.name ?? 'PDF'}` : answers[key] || '—'}
        </Text>
      )}
    </View>
  );
}

/**
 * Sides and the small corner are given as start and end, so both bubbles swap sides in a
 * right-to-left layout.
 */
const styles = StyleSheet.create({
  bubble: { maxWidth: '86%', paddingHorizontal: 14, paddingVertical: 10, borderRadius: 18 },
  builder: {
    alignSelf: 'flex-start',
    borderTopStartRadius: 6,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  seller: { alignSelf: 'flex-end', borderBottomEndRadius: 6, backgroundColor: P.yellow },
  sender: { fontFamily: fonts.Mono, fontSize: 10, color: P.mute, textTransform: 'uppercase' },
  text: { fontSize: 15, lineHeight: 22, color: P.ink },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  photo: { width: 48, height: 48, borderRadius: 8 },
});
