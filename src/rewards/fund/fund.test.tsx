/*
 * Tests the bank transfer purchase against the sandbox server, from the opened request to the
 * credited pack. The first two tests call the API functions directly, and the last two render the
 * page and lose an answer on purpose, to check that an unknown outcome is not treated as a
 * failure.
 */
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { FailedLoads } from '@/lib/failedLoads';
import { getV3Vcvq } from '@/rewards/client/getV3Vcvq';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { formStrings } from '@/ui/screen/formStrings';

import { bankRows } from './bankRows';
import { CorvantaFund } from './CorvantaFund';
import { joinCorvantaFund, markFundSent } from './fundApi';
import { fundStrings } from './fundStrings';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

it('credits the pack when the reported transfer arrives', async () => {
  const { balance = 0 } = await getV3Vcvq();
  const request = await joinCorvantaFund();
  // Joining again while a request is open must give the same request, not a second one.
  expect(await joinCorvantaFund()).toEqual(request);
  await markFundSent(request?.requestId ?? '');
  await sandbox.settle('ava', 'The transfer arrives');
  expect((await getV3Vcvq()).balance).toBe(balance + 5500);
});

it('shows the rows that the server fills, and a dash for the ones that are always there', async () => {
  // branchCode and ribKey are left out, so the account row joins just 1 and 3. The account name
  // and intermediary rows disappear, and the domiciliation takes the place of the bank row.
  const bank = { iban: 'FR76', bankCode: '1', accountNumber: '3', bankDomiciliation: 'Paris' };
  await sandbox.answer('POST fund/join', { data: { requestId: 4, bank } });
  const reply = await joinCorvantaFund();
  const rows = reply && bankRows(reply.bank, fundStrings.in('en'));
  // The values are still empty here. The dash is put in by the page when it draws a row.
  expect(rows?.map(({ label, value }) => `${label}: ${value}`)).toEqual([
    'Beneficiary: ',
    'IBAN: FR76',
    'Bank / Branch / Account / Key: 1 / 3',
    'BIC: ',
    'Bank domiciliation: Paris',
    'Beneficiary address: ',
    'Currency: ',
  ]);
});

it('has no second request opened by itself after one whose answer was lost', async () => {
  // The loss is set up before rendering because the page sends its request as soon as it loads.
  await sandbox.lose('POST fund/join');
  const onFailure = jest.fn(() => noop);
  await render(
    <FailedLoads value={onFailure}>
      <CorvantaFund />
    </FailedLoads>,
    { wrapper: onScreen },
  );
  await screen.findByText(/Go back and open this page again/);
  // A load reported here could be run again and open another request.
  expect(onFailure).not.toHaveBeenCalled();
});

it('does not call a report failed whose answer was lost', async () => {
  await render(<CorvantaFund />, { wrapper: onScreen });
  await sandbox.lose('POST fund/mark-sent');
  await userEvent.press(await screen.findByRole('button', { name: 'I have made the transfer' }));
  // The list must hold this one toast, so neither the thanks nor the retry message may appear
  // beside it.
  await waitFor(() => expect(device.toasts).toEqual([formStrings.in('en').maybeSent]));
});
