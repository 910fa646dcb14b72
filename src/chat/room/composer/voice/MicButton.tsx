/*
 * Turns touches on the microphone into calls to the recorder. A hold starts through onHoldStart,
 * so that the caller can refuse it, while moves, end and lock go to the recorder directly. A short
 * tap just explains that the button wants to be held.
 */
import {
  GestureDetector,
  useExclusiveGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';

import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { hasJustTapped } from '@/lib/lastTap';
import { useStore } from '@/lib/useStore';
import { direction } from '@/platform/direction';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import type { VoiceRecorder } from './createVoiceRecorder';

/**
 * A touch of 100 ms counts as a tap and shows the hint, and one of 200 ms starts a recording.
 */
const HOLD_MS = 160;

export function MicButton({ recorder, onHoldStart }: { recorder: VoiceRecorder; onHoldStart: () => void }) {
  const strings = usePack(roomStrings);
  const isHeld = useStore(recorder.recState) === 'holding';
  const hold = usePanGesture({
    runOnJS: true,
    activateAfterLongPress: HOLD_MS,
    onActivate: () => onHoldStart(),
    // Mirrored for right-to-left, so that a slide towards the start of the row is negative in both
    // directions: 40 to the right arrives as -40 there.
    onUpdate: ({ translationX, translationY }) =>
      recorder.onHoldMove(direction.isRTL ? -translationX : translationX, translationY),
    // The phone takes the touch away when the screen goes off, which is no wish to send.
    onDeactivate: ({ canceled }) => (canceled ? recorder.lock() : recorder.onHoldEnd()),
  });
  const tap = useTapGesture({
    runOnJS: true,
    // It takes the place of "Send", where the second tap of a double tap means nothing.
    onActivate: () => hasJustTapped() || toast.show(strings.chatVoiceHold),
  });
  // The first has priority: the tap counts only once the hold has failed.
  const gesture = useExclusiveGestures(hold, tap);

  // A screen reader's activation has no finger to keep down, so the recording is locked at once.
  // The start has to come before the lock.
  function recordHandsFree() {
    onHoldStart();
    recorder.lock();
  }

  return (
    <View>
      {isHeld && (
        <View style={styles.lockHint}>
          <Icon name="lock" size={16} color={chatTheme.text} />
          <Icon name="chevron-up" size={16} color={chatTheme.mute} />
        </View>
      )}
      <GestureDetector gesture={gesture}>
        <View
          accessible
          role="button"
          aria-label={strings.recordVoice}
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={recordHandsFree}
          style={[styles.button, isHeld && styles.held]}
        >
          <Icon name="mic" size={20} color={isHeld ? P.white : P.onYellow} />
        </View>
      </GestureDetector>
    </View>
  );
}

/**
 * Scaling leaves the layout alone: the held button is drawn 55 high (44 × 1.25) and reaches 5.5
 * past its box, up to 49.5. The hint starts at 62, clear of it, and its absolute position keeps
 * the row from growing.
 */
const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BRAND.yellow,
  },
  held: { backgroundColor: BRAND.red, transform: [{ scale: 1.25 }] },
  lockHint: {
    position: 'absolute',
    bottom: 62,
    alignSelf: 'center',
    gap: 6,
    padding: 9,
    borderRadius: 18,
    backgroundColor: chatTheme.input,
  },
});
