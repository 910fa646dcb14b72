/*
 * Runs the courier form against a sandbox server to show that papers survive a detour: a scooter's
 * form is sent as a bike while answers are lost, then sent as a scooter again.
 */
import { act, renderHook } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { courierFields, startForm } from './courierForm';
import { DriverApi } from './DriverApi';
import { useCourierForm } from './useCourierForm';

const sandbox = setUpSandbox();

it('applies with the papers of a scooter that is taken back after a try without an answer', async () => {
  await signInAs(sandbox, 'kenji');
  const papers = { licenseNumber: 'B1', plate: 'AB 123', insuranceDeclared: true };
  const LICENSE = { uri: device.files.add('licence.jpg', 'photo'), name: 'licence.jpg', type: 'image/jpeg' };
  const cyclist = startForm((await DriverApi.me())!, null);
  const fields = courierFields({ ...cyclist, acceptTerms: true });
  // The server gets a scooter with papers first, so that the form below opens with them.
  await DriverApi.apply({ ...fields, ...papers, vehicle: 'SCOOTER' }, { LICENSE });
  const driver = (await DriverApi.me())!;

  const { result } = await renderHook(() => useCourierForm(driver), { wrapper: onScreen });
  // Each form starts without the terms agreed to, and the check would stop the sending.
  await act(async () => result.current.change({ acceptTerms: true }));
  await sandbox.lose('POST driver/apply', { times: 2 });
  for (const vehicle of ['BIKE', 'SCOOTER']) {
    await act(async () => result.current.change({ vehicle }));
    await act(async () => result.current.sending.submit());
    await settle(sandbox);
  }
  // Papers emptied for the bike must not have replaced the typed ones.
  expect(await DriverApi.me()).toMatchObject({ ...papers, vehicle: 'SCOOTER' });
});
