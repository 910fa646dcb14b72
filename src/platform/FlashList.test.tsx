/*
 * Checks that the wrapped list hands no `maintainVisibleContentPosition` to the view that carries
 * its test id.
 */
import { render, screen } from '@testing-library/react-native';

import { FlashList } from './FlashList';

it('lets what is new at the top stand in view there, and holds no row in place', async () => {
  await render(<FlashList testID="list" data={['new', 'old']} renderItem={() => null} />);
  expect(screen.getByTestId('list').props.maintainVisibleContentPosition).toBeUndefined();
});
