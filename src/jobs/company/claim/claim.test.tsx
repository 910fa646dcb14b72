/*
 * Checks the claim of a company page in two layers. The first tests call stepFor, claimProblems
 * and claimBody directly with hand-made values. The later ones sign in to a sandbox server, render
 * the company screen and press through the claim as a member would, with some steps done straight
 * through CorvIn to set a starting point or to play a second phone. The sandbox has to be told to
 * stall or shorten an answer before the button that sends the request is pressed.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import type { CompanyClaim } from '@/jobs/client/CompanyClaim';
import { CorvIn } from '@/jobs/client/CorvIn';
import { CorvInCompanyScreen } from '@/jobs/company/CorvInCompanyScreen';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { claimBody, claimProblems, emptyClaim } from './claimForm';
import { stepFor } from './claimStep';

const sandbox = setUpSandbox();
const NOTHING = { registry: false, identity: false, proxy: false };
/**
 * On its own this claim stands at 'docs': it is pending and verified, but has no papers. Each
 * expectation below changes only the part it is about.
 */
const confirmed: CompanyClaim = {
  status: 'pending',
  emailVerified: true,
  emailKind: 'domain',
  documents: NOTHING,
};

it('goes on where the claim stands', () => {
  const stepAt = (claim: Partial<CompanyClaim>, withoutExtract?: boolean) =>
    stepFor({ ...confirmed, ...claim }, withoutExtract);
  // The status is looked at first, so these claims return to the form although their address is
  // already verified.
  expect([stepAt({ status: 'withdrawn' }), stepAt({ status: 'needs_info' })]).toEqual(['form', 'form']);
  expect(stepAt({ emailVerified: false })).toBe('code');
  // Identity alone gives 'docs', because a claim at the domain also needs the registry extract or
  // the proxy.
  expect(stepAt({ documents: { ...NOTHING, identity: true } })).toBe('docs');
  expect(stepAt({ documents: { ...NOTHING, identity: true, proxy: true } })).toBe('done');
  // For a manual claim only the extract counts. Without it the step is 'docs', unless the member
  // has chosen to finish without it.
  expect([stepAt({ emailKind: 'pec' }), stepAt({ emailKind: 'pec' }, true)]).toEqual(['docs', 'done']);
  expect(stepAt({ emailKind: 'other', documents: { ...NOTHING, registry: true } })).toBe('done');
});

it('asks for the organisation’s data only when the address is not at its domain', () => {
  // 'it' has the shape of a country code, so emptyClaim takes it over as the tax country. The
  // legal name is filled in although the address is at the domain, to show below that it is not
  // sent.
  const typed = { ...emptyClaim('it'), role: 'Owner', workEmail: ' Me@Acme.example ', legalName: 'Acme' };
  expect(claimProblems(typed)).toEqual({});
  expect(claimBody(typed)).toEqual({ role: 'Owner', workEmail: 'me@acme.example', emailKind: 'domain' });
  const manual = { ...typed, emailKind: 'pec', taxId: '1', phone: '2' } as const;
  // 'ita' fails for having three letters, and sources made of blanks and a line break count as no
  // source at all.
  expect(claimProblems({ ...manual, taxCountry: 'ita', sources: ' \n' })).toEqual({
    taxCountry: 'CIN_CLAIM_COUNTRY_REQUIRED',
    sources: 'CIN_CLAIM_SOURCES_REQUIRED',
  });
  // The 'it' from emptyClaim goes out as 'IT', the blank line between the sources is dropped and
  // the second one loses its spaces.
  expect(claimBody({ ...manual, sources: 'a.example\n\n b.example ' })).toMatchObject({
    taxCountry: 'IT',
    sourceUrls: ['a.example', 'b.example'],
  });
  // The part after the @ needs a dot with something on either side of it.
  expect(claimProblems({ ...typed, workEmail: 'me@acme' })).toEqual({ workEmail: 'CIN_CLAIM_EMAIL_INVALID' });
});

/**
 * Waits for the button to appear, so a press can directly follow a step that is still loading.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

it('keeps a claim that failed after its writer had closed it', async () => {
  await signInAs(sandbox, 'ava');
  await render(<CorvInCompanyScreen />, { wrapper: onScreenWith({ companyId: '4' }) });
  await press('Manage this page');
  await userEvent.type(screen.getByLabelText('Your role'), 'Owner');
  await userEvent.type(screen.getByLabelText('Work e-mail'), 'me@dailyroast.example');
  // The request is held open, so that the form can be closed while it is under way. Only the later
  // call of fail() ends it.
  const fail = await sandbox.stall('POST corvin/companies/:id/claim');
  await press('Continue');
  await press('Close');
  await fail();
  await settle(sandbox);
  await press('Manage this page');
  // The typed text has to outlive the closed form, or the member would have to write the claim
  // again after the failure.
  expect(screen.getByLabelText('Your role')).toHaveDisplayValue('Owner');
});

it('goes on to the code where the server says no more than that the claim was sent', async () => {
  await signInAs(sandbox, 'ava');
  await render(<CorvInCompanyScreen />, { wrapper: onScreenWith({ companyId: '4' }) });
  await press('Manage this page');
  await userEvent.type(screen.getByLabelText('Your role'), 'Owner');
  await userEvent.type(screen.getByLabelText('Work e-mail'), 'me@dailyroast.example');
  await sandbox.shorten('POST corvin/companies/:id/claim');
  await press('Continue');
  // The role field belongs to the form, so its absence shows that the claim has moved on from that
  // step.
  await waitFor(() => expect(screen.queryByLabelText('Your role')).toBeNull());
});

it('takes the register extract also after the member has finished without it', async () => {
  await signInAs(sandbox, 'ava');
  const manual = {
    ...emptyClaim('IT'),
    role: 'Owner',
    workEmail: 'me@mail.example',
    emailKind: 'other',
  } as const;
  // The claim is sent and verified through the client before the screen is rendered, so the page
  // opens on a claim that lacks nothing but its extract.
  await CorvIn.submitClaim(
    '4',
    claimBody({ ...manual, legalName: 'Roast', taxId: '1', phone: '2', sources: 'x' }),
  );
  const [mail] = await sandbox.mailbox('me@mail.example');
  await CorvIn.verifyClaim('4', mail!.code!);
  await render(<CorvInCompanyScreen />, { wrapper: onScreenWith({ companyId: '4' }) });

  await press('Add the register extract');
  // This choice is not stored with the claim. Its registry document is still missing afterwards,
  // which is why the page goes on offering the extract.
  await press('Finish without it');
  expect(await screen.findAllByText('Under review')).toHaveLength(2);
  await userEvent.press(screen.getAllByRole('button', { name: 'Close' })[0]!);
  await press('Add the register extract');
  // The file is lined up before the press that opens the picker.
  device.pickers.choose('extract.pdf');
  await press('Company register extract: File');
  await press('Send documents');
  await waitFor(() => expect(screen.getAllByText('Under review')).toHaveLength(2));
  // With the extract stored, the claim is complete without the member's choice, and there is
  // nothing left to add.
  expect(screen.queryByRole('button', { name: 'Add the register extract' })).not.toBeOnTheScreen();
});

it('throws away the documents that were picked for a claim only once the member has agreed', async () => {
  await signInAs(sandbox, 'ava');
  const typed = { ...emptyClaim('IT'), role: 'Owner', workEmail: 'me@dailyroast.example' };
  await CorvIn.submitClaim('4', claimBody(typed));
  const [mail] = await sandbox.mailbox('me@dailyroast.example');
  await CorvIn.verifyClaim('4', mail!.code!);
  await render(<CorvInCompanyScreen />, { wrapper: onScreenWith({ companyId: '4' }) });
  await press('Continue');
  for (const name of ['Your identity document', 'Authority to act']) {
    device.pickers.choose('paper.pdf');
    await press(`${name}: File`);
    // A pick adds to the papers of the latest render, so the first has to be in place before the
    // second begins.
    await settle(sandbox);
  }
  await press('Close');
  // Papers that were picked and not sent are at stake, so Close asks first instead of closing.
  expect(device.alerts.open).toHaveLength(1);
  await act(async () => device.alerts.press('Leave'));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Send documents' })).toBeNull());
});

it('neither begins a claim anew that another phone has taken further, nor withdraws an approved one', async () => {
  await signInAs(sandbox, 'ava');
  await render(<CorvInCompanyScreen />, { wrapper: onScreenWith({ companyId: '4' }) });
  await press('Manage this page');
  await userEvent.type(screen.getByLabelText('Your role'), 'Owner');
  await userEvent.type(screen.getByLabelText('Work e-mail'), 'me@dailyroast.example');
  const typed = { ...emptyClaim('IT'), role: 'Owner', workEmail: 'me@dailyroast.example' };
  // This plays the other phone: the claim is made and verified on the server while the screen here
  // still holds an unsent form and knows of no claim.
  await CorvIn.submitClaim('4', claimBody(typed));
  const [mail] = await sandbox.mailbox('me@dailyroast.example');
  await CorvIn.verifyClaim('4', mail!.code!);
  // Submitting reads the claim first. It finds one past the code step that differs from what this
  // screen has seen, and shows that one instead of sending the form.
  await press('Continue');
  expect(await screen.findByRole('button', { name: 'Send documents' })).toBeOnTheScreen();
  // A claim made anew would have to be verified again, so a verified one proves that nothing was
  // replaced.
  expect(await CorvIn.myClaim('4')).toMatchObject({ emailVerified: true });

  await press('Close');
  // The approval happens on the server only. The screen still shows the pending claim and with it
  // the button to withdraw.
  await sandbox.settle('ava', 'Approve the claim');
  await press('Withdraw the request');
  await act(async () => device.alerts.press('Withdraw the request'));
  await settle(sandbox);
  expect(await CorvIn.myClaim('4')).toMatchObject({ status: 'approved' });
  expect(device.toasts).toHaveLength(2);
});
