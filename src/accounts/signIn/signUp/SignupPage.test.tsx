/*
 * Renders the whole sign-up page against the sandbox server and follows an invite from both
 * sources: a link opened while the page shows, and words typed into the field.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { captureRefCodeFromUrl } from '@/core/referral/pendingRefCode';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';

import { SignupPage } from './SignupPage';

const sandbox = setUpSandbox();

it('credits the invite whose link was opened with the page already there', async () => {
  await render(<SignupPage />, { wrapper: onScreen });
  // Lets the page finish starting, so that the link arrives after the field's first look at the
  // pending code.
  await settle(sandbox);
  await act(() => captureRefCodeFromUrl('https://corvanta.example/r/liam'));
  await screen.findByText(/Invited by Liam/, undefined, PATIENCE);
  await fireEvent.changeText(screen.getByPlaceholderText(/@.*\./), 'new@corvanta.example');
  await fireEvent.press(screen.getByRole('checkbox'));
  await press('Send magic link');
  await settle(sandbox);
  // Nothing was typed into the invite field, so this code can only come from the link.
  expect(await sandbox.requests('POST auth/magic-link/request')).toMatchObject([{ body: { ref: 'liam' } }]);
});

it('says so when the inviter is named in words that hold no code', async () => {
  await render(<SignupPage />, { wrapper: onScreen });
  // Two words hold no code, yet the page must answer rather than stay silent.
  await fireEvent.changeText(screen.getByLabelText(/Who invited you/), 'Liam Carter');
  expect(await screen.findByText('Code not found', undefined, PATIENCE)).toBeOnTheScreen();
});
