/*
 * Checks the ways in which a chat does not open: the sandbox refuses the room or answers without
 * one, and the toasts are read in order. A last case makes sure that an empty id sends no request.
 */
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { openCorvInChat } from './openCorvInChat';

const sandbox = setUpSandbox();
const ROUTE = 'POST conversation/private';

beforeEach(() => signInAs(sandbox, 'ava'));

it('says why a chat does not open', async () => {
  await sandbox.fail(ROUTE, { status: 403, code: 'CHAT_BLOCKED' });
  await openCorvInChat('2');
  await sandbox.answer(ROUTE, { data: {} });
  await openCorvInChat('2');
  expect(device.toasts).toEqual([
    'Chat non disponibile con questo utente.',
    'Impossibile aprire la chat. Riprova.',
  ]);
});

it('asks nothing without a member', async () => {
  await openCorvInChat('');
  expect(await sandbox.requests(ROUTE)).toEqual([]);
});
