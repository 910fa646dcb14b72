/*
 * Checks what the input reports to `onChangeText` for different keyboards, and how its length
 * limit follows the value it is given.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { TextInput, type TextInputProps } from './TextInput';

// Digits become Latin only in fields meant for digits. Spaces survive in the phone number but not
// in the one-time code, and plain text and passwords arrive as typed, their digits and last space
// included.
it.each<[field: TextInputProps, typed: string, heard: string]>([
  [{ keyboardType: 'number-pad' }, '٢٠٢٣', '2023'],
  [{ keyboardType: 'numbers-and-punctuation' }, '۲۰۲۳-۰۹', '2023-09'],
  [{ inputMode: 'tel' }, '+९१ २२', '+91 22'],
  // The parsers know this point. As a comma it would count as one that groups thousands.
  [{ inputMode: 'decimal' }, '١٢٫٥', '12٫5'],
  [{ autoComplete: 'one-time-code' }, ' ٣١٨ 148\n', '318148'],
  [{}, 'بيت ٣ ', 'بيت ٣ '],
  [{ secureTextEntry: true, autoComplete: 'current-password' }, 'سر١٢ ', 'سر١٢ '],
])('hears of a field like %j, in which %j stands, %j', async (field, typed, heard) => {
  const onChangeText = jest.fn();
  await render(<TextInput accessibilityLabel="Field" {...field} onChangeText={onChangeText} />);
  const input = screen.getByLabelText('Field');
  // A keyboard that is composing a word would repeat what is changed under it.
  expect(input.props.autoCorrect).toBe(heard === typed ? undefined : false);
  await fireEvent.changeText(input, typed);
  expect(onChangeText).toHaveBeenCalledWith(heard);
});

it('leaves room to correct a text that was longer than its limit, and limits the one after it', async () => {
  const limit = () => screen.getByLabelText('Field').props.maxLength;
  const field = (value: string) => <TextInput accessibilityLabel="Field" maxLength={5} value={value} />;
  const { rerender } = await render(field('Hi'));
  expect(limit()).toBe(5);
  // The order matters, since it is one mounted field throughout. "Good day" has 8 characters
  // against a limit of 5, which lifts the limit. "God" would fit, yet the limit returns only once
  // the field is empty.
  for (const [value, expected] of [
    ['Good day', undefined],
    ['God', undefined],
    ['', 5],
  ] as const) {
    await rerender(field(value));
    expect(limit()).toBe(expected);
  }
});
