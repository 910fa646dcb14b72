import { use, useEffect, useEffectEvent, useId, useState } from 'react';
import { Modal as NativeModal, type ModalProps, type NativeSyntheticEvent } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { useStore } from '@/lib/useStore';
import { useIsLockCover } from '@/navigation/appLock';
import { openWindows, OwnWindow } from '@/navigation/openWindows';
import { directionProps } from '@/platform/direction';

import { Closing } from './Closing';
import { View } from './views';

const FILL = { flex: 1 };

interface Props extends ModalProps {
  /** It is how its screen shows, so that nobody closes it to open another. */
  isScreen?: boolean;
  /** It is the app lock, which lies over every other window. */
  isLock?: boolean;
}

/** A window of its own, edge to edge. It inherits neither gestures nor the text direction, so both are set up again. */
export function Modal({ children, isScreen, isLock = false, visible = true, ...props }: Props) {
  const id = useId();
  const isBelowLock = useIsLockCover() && !isLock;
  const host = use(OwnWindow);
  const isHostClosed = useStore(
    openWindows,
    (open) => host !== undefined && !open.some((other) => other.id === host),
  );
  const [isOpen, setOpen] = useState(false);
  // The one that opens last lies on top. So it waits while it would lie above the lock, or below the window that it is
  // drawn in. What was open stays as it is.
  if (isOpen !== visible && !(visible && (isBelowLock || isHostClosed))) setOpen(visible);
  const onBack = useEffectEvent(() => props.onRequestClose?.({} as NativeSyntheticEvent<null>));

  useEffect(() => {
    if (!isOpen) return undefined;
    openWindows.update((open) => [...open, { id, isScreen, onBack: () => onBack() }]);
    return () => openWindows.update((open) => open.filter((other) => other.id !== id));
  }, [id, isOpen, isScreen]);

  return (
    <NativeModal statusBarTranslucent navigationBarTranslucent {...props} visible={isOpen}>
      <GestureHandlerRootView style={FILL}>
        <View {...directionProps} aria-hidden={isBelowLock} style={FILL}>
          <OwnWindow value={id}>
            <Closing value={undefined}>{children}</Closing>
          </OwnWindow>
        </View>
      </GestureHandlerRootView>
    </NativeModal>
  );
}
