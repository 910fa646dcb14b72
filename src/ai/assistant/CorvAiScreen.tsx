/*
 * Shows the assistant's chat: a welcome while it is empty, then the messages, the typing sign and
 * the composer. Messages are read from the `corvAiChat` store, and a question goes to `askCorvAi`
 * whether it was typed, suggested or handed over by the route. The composer and the handed
 * question wait until the stored chat is loaded and no answer is pending.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { extraScreens } from '@/navigation/extraScreens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Chip } from '@/ui/buttons/Chip';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { CorvAiBubble, TypingBubble } from './CorvAiBubble';
import { askCorvAi, corvAiChat, loadCorvAiChat, startNewCorvAiChat } from './corvAiChat';
import { CorvAiComposer } from './CorvAiComposer';
import { corvAiStrings } from './corvAiStrings';
import { CorvAiWelcome } from './CorvAiWelcome';

/** Sends the question that the screen was opened with, once, after the stored chat has come. */
function useHandedQuestion(canAsk: boolean) {
  const { question } = useRouteParams(extraScreens.corvAi);
  const navigation = useNavigation();
  // A ref takes effect at once, so a second run of the effect before the parameter is cleared asks
  // nothing.
  const isTaken = useRef(false);

  useEffect(() => {
    // A question that comes too early is not lost, since the effect runs again when `canAsk` turns
    // true.
    if (!canAsk || !question || isTaken.current) return;
    isTaken.current = true;
    // Otherwise the route would keep the question, and a new mount with the same parameters would
    // ask it again.
    navigation.setParams({ question: undefined });
    void askCorvAi(question);
  }, [canAsk, question, navigation]);
}

export function CorvAiScreen() {
  const strings = usePack(corvAiStrings);
  const { messages, isLoaded, isBusy } = useStore(corvAiChat);
  const list = useRef<ScrollViewInstance>(null);
  // Needed for both events: a new message makes the content longer, and the keyboard makes the
  // list shorter. An empty chat is left at the top, where the welcome begins.
  const showEnd = () => {
    if (messages.length > 0) list.current?.scrollToEnd({ animated: false });
  };

  useEffect(() => void loadCorvAiChat(), []);
  useHandedQuestion(isLoaded && !isBusy);

  return (
    <BrandScreen
      title="CorvAI"
      eyebrow={strings.caiEyebrow}
      scroll={false}
      avoidKeyboard
      right={
        messages.length > 0 && (
          <Chip icon="edit" label={strings.caiNewChat} disabled={isBusy} onPress={startNewCorvAiChat} />
        )
      }
    >
      <>
        <ScrollView
          ref={list}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={showEnd}
          onLayout={showEnd}
          style={styles.fill}
          contentContainerStyle={styles.content}
        >
          {isLoaded && messages.length === 0 && <CorvAiWelcome onAsk={(text) => void askCorvAi(text)} />}
          {messages.map((message) => (
            <CorvAiBubble key={message.id} message={message} />
          ))}
          {isBusy && <TypingBubble />}
        </ScrollView>
        <CorvAiComposer canSend={isLoaded && !isBusy} onSend={(text) => void askCorvAi(text)} />
      </>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, gap: 12, padding: 16 },
});
