import { act, render, screen } from '@testing-library/react-native';

import { withStore } from '@/testing/withStore';

import { readHighlight } from './Highlight';
import { HighlightViewer } from './HighlightViewer';

afterEach(() => void jest.useRealTimers());

test('a highlight plays on by itself', async () => {
  jest.useFakeTimers();
  const highlight = readHighlight({
    id: 1,
    title: 'Dunes',
    stories: [
      { id: 1, content: 'Day one' },
      { id: 2, content: 'Day two' },
    ],
  })!;
  await render(
    <HighlightViewer highlight={highlight} isOwn={false} onClose={jest.fn()} onEdit={jest.fn()} />,
    {
      wrapper: withStore,
    },
  );
  expect(screen.getByText('Day one')).toBeOnTheScreen();
  await act(async () => jest.advanceTimersByTime(5000));
  expect(screen.getByText('Day two')).toBeOnTheScreen();
});
