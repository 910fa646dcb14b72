import { use, useEffect, useEffectEvent, useId } from 'react';
import { Modal as NativeModal, type ModalProps, type NativeSyntheticEvent } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { useStore } from '@/lib/useStore';
import { openWindows, OwnWindow } from '@/navigation/openWindows';
import { directionProps } from '@/platform/direction';

import { Closing } from './Closing';
import { View } from './views';

const FILL = { flex: 1 };

interface Props extends ModalProps {
  /** It is how its screen shows, so that nobody closes it to open another. */
  isScreen?: boolean;
}

/** Whether a window stands over the component: a sheet, a dialog, or a page of its own. */
export const useIsCovered = () => useStore(openWindows, (open) => open.at(-1)?.id) !== use(OwnWindow);

/** A window of its own, edge to edge. It inherits neither gestures nor the text direction, so both are set up again. */
export function Modal({ children, isScreen, ...props }: Props) {
  const id = useId();
  const isOpen = props.visible !== false;
  const onBack = useEffectEvent(() => props.onRequestClose?.({} as NativeSyntheticEvent<null>));

  useEffect(() => {
    if (!isOpen) return undefined;
    openWindows.update((open) => [...open, { id, isScreen, onBack: () => onBack() }]);
    return () => openWindows.update((open) => open.filter((other) => other.id !== id));
  }, [id, isOpen, isScreen]);

  return (
    <NativeModal statusBarTranslucent navigationBarTranslucent {...props}>
      <GestureHandlerRootView style={FILL}>
        <View {...directionProps} style={FILL}>
          <OwnWindow value={id}>
            <Closing value={undefined}>{children}</Closing>
          </OwnWindow>
        </View>
      </GestureHandlerRootView>
    </NativeModal>
  );
}
