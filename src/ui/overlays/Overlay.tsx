import { type ReactNode, useState } from 'react';
import { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { KeyboardAvoidingView } from '@/platform/keyboard';
import { AnimatedView, Modal, Pressable, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { usePresence, type Timing } from './usePresence';

export interface OverlayProps {
  visible: boolean;
  /** Asks the caller to hide it. Without one, neither the backdrop nor the back button closes it. */
  onClose?: () => void;
  /** What the back button does, when that is not `onClose`. */
  onBack?: () => void;
  /** Runs once it has left the screen. */
  onHidden?: () => void;
}

interface Props extends OverlayProps {
  timing: Timing;
  label?: string;
  align?: 'bottom' | 'center';
  backdropColor?: string;
  closeOnBackdrop?: boolean;
  children: (progress: SharedValue<number>) => ReactNode;
}

/** The window and the backdrop under every sheet, dialog and menu. Its content stays above the keyboard. */
export function Overlay(props: Props) {
  // Every row of a list may hold a few, of which hardly one is ever opened.
  const [hasOpened, setHasOpened] = useState(props.visible);
  if (props.visible && !hasOpened) setHasOpened(true);
  return hasOpened ? <OpenedOverlay {...props} /> : null;
}

function OpenedOverlay({
  visible,
  onClose,
  onBack,
  onHidden,
  timing,
  label,
  align = 'bottom',
  backdropColor = P.backdrop,
  closeOnBackdrop = true,
  children,
}: Props) {
  const { isMounted, progress } = usePresence(visible, timing, onHidden);
  if (!isMounted) return null;

  const close = () => {
    if (visible) onClose?.();
  };

  return (
    <Modal transparent aria-label={label} onRequestClose={onBack ?? close}>
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <Backdrop color={backdropColor} progress={progress} onPress={closeOnBackdrop ? close : undefined} />
        <View
          testID={visible ? undefined : 'leaving-overlay'}
          style={[styles.fill, styles[align], visible ? styles.shown : styles.leaving]}
        >
          {children(progress)}
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

function Backdrop({
  color,
  progress,
  onPress,
}: {
  color: string;
  progress: SharedValue<number>;
  onPress?: () => void;
}) {
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  return (
    <AnimatedView style={[StyleSheet.absoluteFill, { backgroundColor: color }, fade]}>
      {/* Screen readers leave by the back gesture, so the backdrop is no stop for them. */}
      <Pressable
        testID="backdrop"
        role="none"
        accessible={false}
        tabIndex={-1}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bottom: { justifyContent: 'flex-end' },
  center: { alignItems: 'center', justifyContent: 'center' },
  shown: { pointerEvents: 'box-none' },
  // A second tap on what is sliding away must not act again.
  leaving: { pointerEvents: 'none' },
});
