import { createContext, use, useEffect, useId } from 'react';
import { Modal as NativeModal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { directionProps } from '@/platform/direction';

import { Closing } from './Closing';
import { View } from './views';

const FILL = { flex: 1 };

/** The open windows, the one on top last. */
const openWindows = createStore<readonly string[]>([]);
const OwnWindow = createContext<string | undefined>(undefined);

/** Whether a window stands over the component: a sheet, a dialog, or a page of its own. */
export const useIsCovered = () => useStore(openWindows, (ids) => ids.at(-1)) !== use(OwnWindow);

/** A window of its own, edge to edge. It inherits neither gestures nor the text direction, so both are set up again. */
export function Modal({ children, ...props }: ModalProps) {
  const id = useId();
  const isOpen = props.visible !== false;

  useEffect(() => {
    if (!isOpen) return undefined;
    openWindows.update((ids) => [...ids, id]);
    return () => openWindows.update((ids) => ids.filter((other) => other !== id));
  }, [id, isOpen]);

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
