/*
 * Checks that the panel stays on its category when the first emoji ever picked turns up among the
 * recent ones.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';

import { EmojiPanel } from './EmojiPanel';

it('leaves whoever comes back after their first emoji among those that they picked from', async () => {
  const news = createEmitter();
  await render(
    <RecordNews value={news.subscribe}>
      <EmojiPanel onPick={jest.fn()} />
    </RecordNews>,
  );
  await fireEvent.press(await screen.findByText('😀'));
  // With a recent emoji now stored, a panel still on its default would move to the recent tab,
  // which lacks 😃.
  await act(async () => news.emit());
  expect(screen.getByText('😃')).toBeOnTheScreen();
});
