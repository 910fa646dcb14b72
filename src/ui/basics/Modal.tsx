import { Modal as NativeModal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { directionProps } from '@/platform/direction';

import { View } from './views';

const FILL = { flex: 1 };

/** A window of its own, edge to edge. It inherits neither gestures nor the text direction, so both are set up again. */
export function Modal({ children, ...props }: ModalProps) {
  return (
    <NativeModal statusBarTranslucent navigationBarTranslucent {...props}>
      <GestureHandlerRootView style={FILL}>
        <View {...directionProps} style={FILL}>
          {children}
        </View>
      </GestureHandlerRootView>
    </NativeModal>
  );
}
