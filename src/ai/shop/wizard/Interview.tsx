/*
 * Runs one mode of the wizard as a chat: the questions asked so far, the answers given, the
 * controls for the open question and, at the end, the payment. useInterview holds the position and
 * the answers, and the child controls act on them through `talk`. Once no question is left, a
 * press on the payment card puts the token into a ref and calls start.pay(), which leads to the
 * price check and to the start of the draft. A started draft replaces the wizard's screen, while a
 * start whose outcome is unknown leaves a notice from which it can be repeated.
 */
import { omit } from 'es-toolkit';
import { useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ui } from '@/ai/kit/ui';
import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import { type AiStoreStatus, quotesFor } from '@/ai/shop/client/AiStoreStatus';
import { zibboAiError } from '@/ai/shop/client/zibboAiError';
import { invalidateZibboAiStatus } from '@/ai/shop/client/zibboAiStatus';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { costsNoMore } from '@/core/payment/costsNoMore';
import { usePayment } from '@/core/payment/usePayment';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { toServerLang } from '@/i18n/languages';
import { usePack } from '@/i18n/usePack';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { extraScreens } from '@/navigation/extraScreens';
import { replace } from '@/navigation/navigate';
import { useBackButton } from '@/navigation/useBackButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import type { BrandHeaderProps } from '@/ui/screen/BrandHeader';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { leaveForm } from '@/ui/screen/leaveForm';
import { Notice } from '@/ui/states/Notice';

import { AnswerBubble, BuilderBubble } from './Bubbles';
import { keepAnswers, NEW_STORE } from './keptAnswers';
import { PayToGenerate } from './PayToGenerate';
import { PdfControls } from './PdfControls';
import { PhotoControls } from './PhotoControls';
import { startDraft } from './startDraft';
import { TextControls } from './TextControls';
import { useInterview } from './useInterview';

interface Props {
  header: BrandHeaderProps;
  mode: AiShopMode;
  status: AiStoreStatus;
  /** Reads the prices of this moment, which then show here. */
  readStatus: () => Promise<AiStoreStatus>;
  onBack: () => void;
}

/** The builder's questions and the seller's answers, as a chat that ends at the payment. */
export function Interview({ header, mode, status, readStatus, onBack }: Props) {
  const strings = usePack(zibboAiStrings);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  // The chat grows at its end, so each change of the content's size scrolls down to the newest
  // question through this ref.
  const list = useRef<ScrollViewInstance>(null);
  const talk = useInterview(mode, status);
  const { questions, question, position, answers, photos, pdf, errorText } = talk;
  // A ref and not state, because onGenerate sets the token and calls start.pay() in the same
  // press: state would still show the old token to the functions of this render. It stays
  // undefined for a free start, and a retry reuses what it holds.
  const payWith = useRef<BalanceToken>(undefined);
  // True after a start whose outcome is unknown. The payment card then gives way to a notice with
  // a retry, so that no other token can be picked for a store that may exist already.
  const [isUnsure, setUnsure] = useState(false);
  const isFree = status.unlimited || status.freeAvailable;

  /** The answers take their time. */
  async function isAsShown() {
    const token = payWith.current;
    // A repeat is for the same store.
    if (!token || isUnsure) return true;
    // `shown` comes from the status that this render was drawn with, and `read` fetches the price
    // again for the same mode and token. readStatus also hands the fresh status to the wizard, so
    // a changed price appears on the card.
    return costsNoMore({
      shown: quotesFor(mode, status)[token],
      isByRate: true,
      read: async () => quotesFor(mode, await readStatus())[token],
    });
  }

  const start = usePayment({
    what: NEW_STORE,
    confirm: isAsShown,
    // The url has a field of its own and is therefore taken out of the answers. If startDraft
    // throws, the lines after it do not run, and the answers stay filed as those of a store not
    // begun.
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
      // Moves the answers from the entry of the mode to one under the draft's id, from where they
      // can be given back if the generation fails.
      keepAnswers(draft.id, { mode, answers, photos, pdf });
      invalidateZibboAiStatus();
      return draft;
    },
    toldAs:
      isFree || isUnsure
        ? { done: strings.genTitle, refused: strings.genFailed, unknown: strings.startUnsure }
        : undefined,
    // The wizard would offer to pay for the same store again.
    onDone: ({ id }) => replace(extraScreens.zibboAiDraft, { id }),
    // A clear refusal ends the doubt, and the payment card comes back with its choice of token.
    onRefused: () => setUnsure(false),
    // By now the free one may be used up.
    onUnknown: () => setUnsure(true),
  });
  // Leaving the mode forgets the answers. A start that is under way keeps them.
  const goBack = position > 0 ? talk.back : () => leaveForm(start, onBack);
  // During a start, back leaves the mode at once, without the steps through earlier questions and
  // without leaveForm. The phone's back button and the arrow in the header share this.
  const leave = start.busy ? onBack : goBack;
  useBackButton(leave);

  // An error of the start belongs to the payment step, so it is hidden while the seller is back at
  // a question.
  const startFailure = question ? undefined : start.error;
  const failure = errorText ?? (startFailure ? zibboAiError(startFailure, strings, status.pdf) : undefined);

  // At position 2 the first three questions show, with answers under the first two and the
  // controls for the third below. TextControls is keyed by the question, because it remembers the
  // text it was mounted with.
  return (
    <BrandScreen {...header} scroll={false} avoidKeyboard sending={start} onBack={leave}>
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
              <TextControls
                key={question.key}
                question={question}
                text={answers[question.key] ?? ''}
                onType={talk.type}
                onAnswer={talk.answer}
              />
            )}
          </>
        ) : (
          <>
            <BuilderBubble text={strings.readyToGenerate} />
            {isUnsure ? (
              <Notice tone="warning" message={strings.startUnsure}>
                <BrandButton small title={strings.retry} loading={start.busy} onPress={start.pay} />
              </Notice>
            ) : (
              <PayToGenerate
                mode={mode}
                status={status}
                busy={start.busy}
                onGenerate={(token) => {
                  // Must come before start.pay(), which would otherwise go with the token of an
                  // earlier press.
                  payWith.current = token;
                  start.pay();
                }}
              />
            )}
          </>
        )}
        {failure && (
          <Text role="alert" style={ui.err}>
            {failure}
          </Text>
        )}
        <BrandButton small variant="ghost" title={strings.back} onPress={goBack} style={styles.back} />
      </ScrollView>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 14, padding: 16 },
  turn: { gap: 14 },
  back: { alignSelf: 'flex-start' },
});
