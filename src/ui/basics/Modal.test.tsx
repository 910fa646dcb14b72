/*
 * Checks that of two nested windows mounted together the inner one registers last in
 * `openWindows`, where the back action is looked up.
 */
import { render } from '@testing-library/react-native';

import { openWindows } from '@/navigation/openWindows';

import { Modal } from './Modal';

it('opens above the window that it is drawn in, also when both open at once', async () => {
  const onBack = jest.fn();
  await render(
    <Modal onRequestClose={() => onBack('outer')}>
      <Modal onRequestClose={() => onBack('inner')} />
    </Modal>,
  );
  // React runs a child's effects before its parent's.
  openWindows.get().at(-1)?.onBack?.();
  expect(onBack.mock.calls).toEqual([['inner']]);
});
