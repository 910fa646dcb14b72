import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { AdminGroupRows } from './AdminGroupRows';

const sandbox = setUpSandbox();

it('offers a quiet group of one’s own, however many chats have had news since', async () => {
  await signInAs(sandbox, 'ava');
  const page = (...list: object[]) => ({ data: { list, pagination: { lastPage: 2 } } });
  await sandbox.answer('GET conversation', page({ id: 1, type: 'GROUP', name: 'Neighbours', ownerId: 2 }));
  await sandbox.answer('GET conversation', page({ id: 2, type: 'GROUP', name: 'Book club', ownerId: 1 }));
  await render(<AdminGroupRows userId="1" onPick={jest.fn()} />, { wrapper: onScreen });
  await screen.findByText('Book club');
});
