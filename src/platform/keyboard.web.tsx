// A browser makes room for its keyboard by itself, so here these are plain views.
import { Fragment } from 'react';
import { ScrollView, TextInput, View, type ViewProps } from 'react-native';

import type {
  focusedField as focusedOnPhone,
  focusField as focusOnPhone,
  focusInNewWindow as focusInNewWindowOnPhone,
  onKeyboardHidden as onKeyboardHiddenOnPhone,
} from './keyboard';

const NO_ROOM = { paddingBottom: 0 };

/** Its padding is the keyboard's height, whatever the style says: a phone has none below it either. */
export const KeyboardAvoidingView = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[style, NO_ROOM]} />
);

export const KeyboardAwareScrollView = ScrollView;
export const KeyboardProvider = Fragment;
export const KeyboardStickyView = View;

export const useKeyboardState = <Value,>(
  select: (keyboard: { isVisible: boolean; height: number }) => Value,
) => select({ isVisible: false, height: 0 });

export const focusField: typeof focusOnPhone = ({ current }) => current?.focus();

/** React Native's browser half has it under the name that Android gave up. */
export const focusedField = () =>
  (TextInput.State as unknown as { currentlyFocusedField: typeof focusedOnPhone }).currentlyFocusedField();

export const focusInNewWindow: typeof focusInNewWindowOnPhone = (field) => {
  focusField(field);
  return () => {};
};

/** A browser's field loses the focus by itself. */
export const onKeyboardHidden: typeof onKeyboardHiddenOnPhone = () => () => {};
