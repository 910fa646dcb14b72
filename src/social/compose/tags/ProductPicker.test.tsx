import { render, screen } from '@testing-library/react-native';

import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { ProductPicker } from './ProductPicker';

const sandbox = setUpSandbox();

test('a seller whose stores did not load is not told to open one', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('GET stores');
  await render(<ProductPicker visible initial={[]} onClose={jest.fn()} onDone={jest.fn()} />, {
    wrapper: withStore,
  });

  expect(await screen.findByText("Couldn't load products")).toBeOnTheScreen();
});
