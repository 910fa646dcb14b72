import type { TextInputInstance } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

import { focusField } from './keyboard';

// React Native drops the request of a field that has the cursor, so the keyboard would stay away.
it.each([
  { isFocused: true, isVisible: false, commands: ['blur', 'focus'] },
  { isFocused: true, isVisible: true, commands: ['focus'] },
  { isFocused: false, isVisible: false, commands: ['focus'] },
])('opens the keyboard that Back had hidden: $commands', ({ isFocused, isVisible, commands }) => {
  jest.mocked(KeyboardController.isVisible).mockReturnValue(isVisible);
  const sent: string[] = [];
  const field = {
    isFocused: () => isFocused,
    blur: () => sent.push('blur'),
    focus: () => sent.push('focus'),
  } as unknown as TextInputInstance;
  focusField({ current: field });
  expect(sent).toEqual(commands);
});
