import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ZibboAiDraft } from './draft/ZibboAiDraft';
import { ZibboAiWizard } from './wizard/ZibboAiWizard';

const sandbox = setUpSandbox();
const START = 'POST ai-store/draft';
const NAMES = 'POST ai-store/names';

const press = async (name: string | RegExp, which = 0) =>
  userEvent.press((await screen.findAllByRole('button', { name })).at(which)!);

async function answerAll() {
  await press(/A few questions/);
  await fireEvent.changeText(screen.getByLabelText(/sell/), 'Mugs');
  await press('Send');
  for (let count = 0; count < 5; count++) await press('Skip');
  await settle(sandbox);
}

it('shows a refused start at the payment only, and what the next one costs after one that was left', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiWizard />, { wrapper: onScreen });
  await settle(sandbox);
  await answerAll();
  await sandbox.fail(START, { status: 429, code: 'AIS_LIMIT' });
  await press(/Create it for free/);
  expect(await screen.findByRole('alert')).toBeOnTheScreen();
  await press('Back', -1);
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Skip');

  const release = await sandbox.hold(START);
  await press(/Create it for free/);
  await waitFor(async () => expect(await sandbox.requests(START)).toHaveLength(2));
  await press('Back');
  await act(() => release());
  await settle(sandbox);
  await answerAll();
  expect(screen.getByRole('button', { name: /Pay .+ rAVUD and create/ })).toBeOnTheScreen();
});

it('keeps a name that is typed while another one is checked', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  const type = (name: string) => fireEvent.changeText(screen.getByLabelText('A name of your own'), name);
  await type('Blue House');
  const release = await sandbox.hold(NAMES);
  await press('Check');
  await waitFor(async () => expect(await sandbox.requests(NAMES)).toHaveLength(1));
  await type('Green House');
  await act(() => release());
  expect(await screen.findByText('Blue House')).toBeOnTheScreen();
  expect(screen.getByDisplayValue('Green House')).toBeOnTheScreen();
});

it('says nothing of an approval that could not be read', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('GET /market/stores');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7005' }) });
  await settle(sandbox);
  expect(screen.getByText(/Your store is here/)).toBeOnTheScreen();
  expect(screen.queryByText(/being reviewed/)).toBeNull();
});
