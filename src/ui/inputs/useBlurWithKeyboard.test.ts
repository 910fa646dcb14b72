/*
 * Calls the registered keyboard listeners by hand to see that hiding the keyboard blurs the field.
 */
import { renderHook } from '@testing-library/react-native';
import type { TextInputInstance } from 'react-native';
import { KeyboardEvents } from 'react-native-keyboard-controller';

import { useBlurWithKeyboard } from './useBlurWithKeyboard';

it('takes the focus from a field when the keyboard hides, also in a modal', async () => {
  const { result } = await renderHook(useBlurWithKeyboard);
  const blur = jest.fn();
  // The ref is filled after the effect has subscribed, so the listener must read it when the event
  // comes.
  result.current.current = { blur } as unknown as TextInputInstance;

  // React Native tells of the main window's keyboard alone.
  for (const [event, tell] of jest.mocked(KeyboardEvents.addListener).mock.calls)
    if (event === 'keyboardDidHide') tell({} as Parameters<typeof tell>[0]);
  expect(blur).toHaveBeenCalledTimes(1);
});
