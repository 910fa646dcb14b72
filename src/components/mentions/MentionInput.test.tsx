/*
 * Tests the mention input together with its field, through a small composer that keeps the markup
 * as a parent would. The input shows plain names while the markup also carries the member's id,
 * and both are compared.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { Text } from '@/ui/primitives';

import { MentionInput } from './MentionInput';
import { useMentionField } from './useMentionField';

/**
 * Offers a suggestion only while a mention is being typed, with the keyword in its label so that
 * the tests can find it.
 */
function Composer() {
  const [markup, setMarkup] = useState('');
  const field = useMentionField(markup, setMarkup);
  return (
    <>
      <MentionInput field={field} placeholder="Comment" />
      {field.mentionKeyword !== undefined && (
        <Text onPress={() => field.pick({ id: 7, name: 'ann' })}>Suggest {field.mentionKeyword}</Text>
      )}
      <Text onPress={() => field.insert('🌊')}>Wave</Text>
      <Text testID="markup">{markup}</Text>
    </>
  );
}

test('a picked member shows by name, and stays in the markup as typing goes on', async () => {
  await render(<Composer />);
  const input = screen.getByPlaceholderText('Comment');

  await fireEvent.changeText(input, 'hi @a');
  await fireEvent.press(screen.getByText('Suggest a'));
  // The input reports only what it shows, so the field has to carry the id over to the new markup
  // by itself.
  await fireEvent.changeText(input, 'hi @ann there');

  expect(input).toHaveTextContent('hi @ann there');
  expect(screen.getByTestId('markup')).toHaveTextContent('hi @[ann](7) there');
  expect(screen.queryByText(/Suggest/)).toBeNull();
});

test('a text and its selection that are told in one go are taken together', async () => {
  await render(<Composer />);
  const input = screen.getByPlaceholderText('Comment');
  await fireEvent.changeText(input, 'see you');

  // Both handlers come from the same render and run inside one `act`, so the selection arrives
  // before the new text has been drawn.
  const type = (text: string, caret: number) =>
    act(() => {
      input.props.onChangeText(text);
      input.props.onSelectionChange({ nativeEvent: { selection: { start: caret, end: caret } } });
    });
  await type('see @ you', 5);
  await type('see @a you', 6);
  await fireEvent.press(screen.getByText('Suggest a'));
  // The pick leaves a space after the name, next to the one already before "you". The caret at 9
  // lies between the two, which is where the wave must go.
  await type('see @ann  you', 9);
  await fireEvent.press(screen.getByText('Wave'));

  expect(screen.getByTestId('markup')).toHaveTextContent('see @[ann](7) 🌊 you');
});
