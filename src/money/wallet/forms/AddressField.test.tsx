/*
 * Checks what AddressField reports to its caller after a paste.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { AddressField } from './AddressField';

it('joins an address that was pasted in pieces, and leaves anything else as it is', async () => {
  const onChangeText = jest.fn();
  await render(<AddressField label="To" onChangeText={onChangeText} />);
  // Twenty hex digits, so two halves make a full address of 40. One half alone is no address and
  // keeps its line break.
  const half = 'aB'.repeat(10);
  for (const pasted of [`0x${half}\n ${half}\n`, `0x${half}\n`])
    await fireEvent.changeText(screen.getByLabelText('To'), pasted);
  expect(onChangeText.mock.calls).toEqual([[`0x${half}${half}`], [`0x${half}\n`]]);
});
