/*
 * Runs the address screen against the sandbox and holds back the geo answer, to see what the form
 * does with edits made in the meantime.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { Address } from './Address';

const sandbox = setUpSandbox();

it('fills in the position, unless another place was picked while it was looked for', async () => {
  await signInAs(sandbox);
  await render(<Address />, { wrapper: onScreenWith({}) });
  const street = await screen.findByLabelText('Street and number');
  let answer = await sandbox.hold('geo/address');
  await fireEvent.press(screen.getByText(/^Use my location/));
  // A name is not part of the place, so typing one must not keep the late answer from filling in
  // the street.
  await fireEvent.changeText(screen.getByLabelText('First name'), 'Eva');
  await act(answer);
  await settle(sandbox);
  expect(street).toHaveDisplayValue(/Brera/);

  // The second round picks a saved address while the answer is held. That is another place, so
  // Solferino has to survive the answer that arrives after it.
  answer = await sandbox.hold('geo/address');
  await fireEvent.press(screen.getByText(/^Use my location/));
  await fireEvent.press(await screen.findByRole('radio', { name: /Via Solferino/ }));
  await act(answer);
  await settle(sandbox);
  expect(street).toHaveDisplayValue(/Solferino/);
});
