/*
 * Answers the product search with generated cups and expects the results to count and reach every
 * one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { SearchResults } from './SearchResults';

const sandbox = setUpSandbox();

it('shows every product that it has counted', async () => {
  await signInAs(sandbox, 'ava');
  // `range` leaves out its end, so the ids run from 1 to 31, and the last cup is `Cup 31`.
  const items = range(1, 32).map((id) => ({ id, name: `Cup ${id}` }));
  await sandbox.answer('GET products', { items });
  await render(<SearchResults query="cup" />, { wrapper: onScreen });
  await screen.findByText('31 found');
  await fireEvent.press(screen.getByRole('button', { name: 'More' }));
  await screen.findByText('Cup 31');
});
