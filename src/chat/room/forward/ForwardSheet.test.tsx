import { fireEvent, render, screen } from '@testing-library/react-native';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { ForwardSheet } from './ForwardSheet';

const sandbox = setUpSandbox();

it('keeps whom a double tap has chosen', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ForwardSheet meId="1" message={{ id: '1' } as ChatMessage} onClose={jest.fn()} />, {
    wrapper: onScreen,
  });
  const row = await screen.findByRole('button', { name: /@liam/ });
  for (const timestamp of [1000, 1200])
    await fireEvent.press(row, { nativeEvent: { pageX: 100, pageY: 300, timestamp } });
  expect(screen.getByRole('button', { name: 'Send' })).toBeEnabled();
  expect(row).toBeSelected();
});
