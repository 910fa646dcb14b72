import { omit } from 'es-toolkit';
import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ui } from '@/ai/kit/ui';
import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import type { AiStoreStatus } from '@/ai/shop/client/AiStoreStatus';
import { zibboAiError } from '@/ai/shop/client/zibboAiError';
import { invalidateZibboAiStatus } from '@/ai/shop/client/zibboAiStatus';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { usePayment } from '@/core/payment/usePayment';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { toServerLang } from '@/i18n/languages';
import { usePack } from '@/i18n/usePack';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { extraScreens } from '@/navigation/extraScreens';
import { replace } from '@/navigation/navigate';
import { useMoveOn } from '@/navigation/useMoveOn';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';

import { AnswerBubble, BuilderBubble } from './Bubbles';
import { PayToGenerate } from './PayToGenerate';
import { PdfControls } from './PdfControls';
import { PhotoControls } from './PhotoControls';
import { startDraft } from './startDraft';
import { TextControls } from './TextControls';
import { useInterview } from './useInterview';

interface Props {
  mode: AiShopMode;
  status: AiStoreStatus;
  onBack: () => void;
}

/** The builder's questions and the seller's answers, as a chat that ends at the payment. */
export function Interview({ mode, status, onBack }: Props) {
  const strings = usePack(zibboAiStrings);
  const language = useLanguage();
  const moveOn = useMoveOn();
  const { bottom } = useSafeAreaInsets();
  const list = useRef<ScrollViewInstance>(null);
  const talk = useInterview(mode, status);
  const { questions, question, position, answers, photos, pdf, errorText } = talk;
  const payWith = useRef<BalanceToken>(undefined);

  const start = usePayment({
    what: ['ai-store'],
    send: async () => {
      const draft = await startDraft({
        mode,
        lang: toServerLang(language),
        answers: omit(answers, ['url']),
        photoUrls: [...photos],
        url: answers.url,
        pdfKey: pdf?.pdfKey,
        pdfName: pdf?.name,
        payWith: payWith.current,
      });
      invalidateZibboAiStatus();
      return draft;
    },
    // The wizard would offer to pay for the same store again.
    onDone: ({ id }) => moveOn(() => replace(extraScreens.zibboAiDraft, { id })),
  });
  const startFailure = question ? undefined : start.error;
  const failure = errorText ?? (startFailure ? zibboAiError(startFailure, strings, status.pdf) : undefined);

  return (
    <ScrollView
      ref={list}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={() => list.current?.scrollToEnd({ animated: true })}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
    >
      {questions.slice(0, position + 1).map((asked, index) => (
        <View key={asked.key} style={styles.turn}>
          <BuilderBubble
            text={fill(strings[asked.text], { mb: status.pdf.maxMb, pages: status.pdf.maxPages })}
          />
          {index < position && <AnswerBubble question={asked} talk={talk} />}
        </View>
      ))}
      {question ? (
        <>
          {question.key === 'photos' && <PhotoControls talk={talk} />}
          {question.key === 'pdf' && <PdfControls talk={talk} hasPhotos={status.pdf.photos} />}
          {question.key !== 'photos' && question.key !== 'pdf' && (
            <TextControls key={question.key} question={question} onAnswer={talk.answer} />
          )}
        </>
      ) : (
        <>
          <BuilderBubble text={strings.readyToGenerate} />
          <PayToGenerate
            mode={mode}
            status={status}
            busy={start.busy}
            onGenerate={(token) => {
              payWith.current = token;
              start.pay();
            }}
          />
        </>
      )}
      {failure && (
        <Text role="alert" style={ui.err}>
          {failure}
        </Text>
      )}
      <BrandButton
        small
        variant="ghost"
        title={strings.back}
        disabled={start.busy}
        onPress={position > 0 ? talk.back : onBack}
        style={styles.back}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 14, padding: 16 },
  turn: { gap: 14 },
  back: { alignSelf: 'flex-start' },
});
