/*
 * Runs the screens of the ads manager against a sandbox server and checks what the member sees
 * when things go wrong: failed loads, lost answers, requests still under way when a screen is
 * left. Each test signs in, renders a screen and then steers single requests by their method and
 * path. One that fails is not carried out, one whose answer is lost is, and one that is held waits
 * until the test releases it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { AdsManager } from './AdsManager';
import { adsStrings } from './adsStrings';
import { campaignChanges } from './campaignChanges';
import { EMPTY_DRAFT, toCampaign } from './create/campaignDraft';
import { CreateCampaignScreen } from './create/CreateCampaignScreen';
import { DemographicsScreen } from './demographics/DemographicsScreen';
import { DemographicsApi } from './DemographicsApi';
import { AdsManagerScreen } from './home/AdsManagerScreen';
import { CampaignDetailScreen } from './report/CampaignDetailScreen';

const sandbox = setUpSandbox();
const en = adsStrings.in('en');
/**
 * 62 hex digits. With 0x and two more, such as 0x11, they make a full hash, and each test takes
 * its own two, so that no deposit repeats another.
 */
const HASH = 'ab'.repeat(31);

const sendButton = () => screen.getByRole('button', { name: 'Send for review' });
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

it('tells a failed load from a member without an account, who gets one and tops it up', async () => {
  await signInAs(sandbox);
  // Has to be set before the render, as the screen loads at once.
  await sandbox.fail('GET ads/me/accounts');
  await render(<AdsManagerScreen />, { wrapper: onScreen });
  await screen.findByText('Try again');
  // The offer of an account must not show here: the member may have one that could not be loaded.
  expect(screen.queryByText(en.adsPromote)).toBeNull();

  await press('Try again');
  await screen.findByText(en.adsPromote);
  // The account is made but the answer never arrives, so StartCard has to find it by asking for
  // the accounts.
  await sandbox.lose('POST ads/me/accounts');
  await press(en.adsCreateAccount);
  await screen.findByText('0.00 USDC');

  await press(en.adsTopUp);
  // The first is too short and never reaches the server. The others are 64 digits long, four of
  // them replaced to choose the answer, and the space in front must be trimmed.
  for (const [hash, answer] of [
    ['0xabc', en.adsTxInvalid],
    [` 0x0000${HASH.slice(2)}`, 'Waiting for confirmation (2/5). Try again in a minute.'],
    [`0xdead${HASH.slice(2)}`, 'Top-up not valid: No USDC transfer found'],
  ] as const) {
    await type(en.adsTxHash, hash);
    await press(en.adsVerifyTopUp);
    expect(await screen.findByText(answer)).toBeTruthy();
  }
  await type(en.adsTxHash, `0x11${HASH}`);
  await press(en.adsVerifyTopUp);
  await screen.findByText('50.00 USDC');
  await settle(sandbox);
  // One toast in all: the three tries before were answered in the sheet.
  expect(device.toasts).toEqual(['Top-up confirmed: 50.00 USDC']);

  // The answer is lost, and the next try is refused as a repeat.
  await sandbox.lose('POST ads/me/accounts/:id/deposits');
  await press(en.adsTopUp);
  // The confirmed hash was cleared, although the sheet stayed mounted.
  expect(screen.getByLabelText(en.adsTxHash)).toHaveDisplayValue('');
  await type(en.adsTxHash, `0x22${HASH}`);
  await press(en.adsVerifyTopUp);
  await screen.findByText(/^Waiting for confirmation/);
  // The refusal credits 0 but still reloads, and so the 50 from the lost try turn up and make 100.
  await press(en.adsVerifyTopUp);
  await screen.findByText('100.00 USDC');
  await settle(sandbox);
});

it('shows what was paid in and what was paused also when it cannot load again', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<AdsManagerScreen />, { wrapper: onScreen });
  await screen.findByText('Cups for the autumn');
  // Notes the change without any request, so the word on the card can come from campaignChanges
  // alone.
  await act(() => campaignChanges.attempt('2', { status: 'paused' }, async () => undefined));
  expect(screen.getByText('Paused')).toBeOnTheScreen();
  // Puts the status back, since the changes are kept outside the screen.
  await act(async () => campaignChanges.note('2', { status: 'active' }));

  // The pattern matches the balance and not the spending, whose line begins with a label. A comma
  // between thousands is dropped before parsing.
  const balanceOf = () =>
    Number.parseFloat(String(screen.getByText(/^[\d.,]+ USDC$/).props.children).replace(',', ''));
  const before = balanceOf();
  await press(en.adsTopUp);
  await type(en.adsTxHash, `0x33${HASH}`);
  // Set after the first load, so that it hits the reload that follows the deposit.
  await sandbox.fail('GET ads/me/accounts/:id', { status: 500 });
  await press(en.adsVerifyTopUp);
  await screen.findByText('This may be out of date');
  // The 50 were added on the phone, as the reload brought nothing.
  expect(balanceOf()).toBe(before + 50);
});

it('shows the new balance to a member who left while a top-up was checked, and came back', async () => {
  await signInAs(sandbox, 'sofia');
  const first = await render(<AdsManagerScreen />, { wrapper: onScreen });
  await screen.findByText('Cups for the autumn');
  const release = await sandbox.hold('POST ads/me/accounts/:id/deposits');
  await press(en.adsTopUp);
  await type(en.adsTxHash, `0x44${HASH}`);
  await press(en.adsVerifyTopUp);
  // The request must have left before the screen goes, or there would be no check to come back to.
  await waitFor(async () =>
    expect(await sandbox.requests('POST ads/me/accounts/:id/deposits')).toHaveLength(1),
  );
  await first.unmount();
  await render(<AdsManagerScreen />, { wrapper: onScreen });
  await screen.findByText('Cups for the autumn');
  // Read while the deposit is held, so it is the balance without the new amount.
  const before = screen.getByText(/^[\d.,]+ USDC$/).props.children;
  await release();
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  // The new screen did not send the deposit itself, so the old number goes only if it reloads when
  // the check ends.
  expect(screen.queryByText(String(before))).toBeNull();
});

it('finds out that a new campaign was started when only that went unanswered', async () => {
  await signInAs(sandbox, 'sofia');
  const promotePost = {
    id: '101',
    text: 'Cups',
    media: [{ url: 'https://example.com/a.jpg', mimetype: 'image/jpeg' }],
  };
  await render(<CreateCampaignScreen />, { wrapper: onScreenWith({ promotePost }) });
  await screen.findByLabelText('Campaign name');
  await type('Campaign name', 'Spring');
  // A comma is typed as the decimal sign.
  await type('Budget (USDC)', '12,5');
  await press('Next');
  await type('Bid (USDC)', '2');
  await press('Next');

  // The phone's back button leaves the step and not the form, and a picture that is fetched or uploaded is waited for.
  const release = await sandbox.hold('PUT *');
  // The picture arrives when fetched is called, and its upload then waits for release. Sending has
  // to stay disabled through both.
  const fetched = device.pickers.chooseLate('new.jpg');
  await press('Choose pictures or videos');
  await waitFor(() => expect(sendButton()).toBeDisabled());
  await act(async () => fetched());
  await act(() => void device.app.pressBack());
  // Back on the step with the bid, and what was typed there is kept.
  expect(screen.getByDisplayValue('2')).toBeTruthy();
  await press('Next');
  expect(sendButton()).toBeDisabled();
  await act(release);
  await waitFor(() => expect(sendButton()).toBeEnabled());

  // Only the answer to the start is lost. The campaign itself was created before with an answer.
  await sandbox.lose('PATCH ads/me/campaigns/:id');
  await press('Send for review');

  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Sent for review' }]));
  // A second request would mean a second campaign.
  expect(await sandbox.requests('POST ads/me/campaigns')).toHaveLength(1);
});

it('shows what became of a switch also after another span was chosen', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<CampaignDetailScreen />, { wrapper: onScreenWith({ campaignId: '2' }) });
  await screen.findByText('Cups for the autumn');
  const release = await sandbox.hold('PATCH ads/me/campaigns/:id');
  // The campaign's button stands above those of the ads, so it is the first with this name.
  const [pause] = screen.getAllByRole('button', { name: en.adsPause });
  if (pause) await fireEvent.press(pause);
  await fireEvent.press(screen.getByText('30 days'));
  // Until the new span is there, the old one stays.
  expect(screen.getByText('Cups for the autumn')).toBeOnTheScreen();
  await act(release);
  await settle(sandbox);
  // The switch was pressed in the 7 day report, yet the reload after it has to reach the one for
  // 30 days.
  expect(screen.getByText('Paused')).toBeTruthy();
});

it('stops a campaign that was being started when the report was left', async () => {
  const PATCH = 'PATCH ads/me/campaigns/:id';
  await signInAs(sandbox, 'sofia');
  // Makes sure that the button offers to start the campaign. This request counts too, hence the
  // two below.
  await AdsManager.updateCampaign('2', { status: 'paused' });
  const show = () => render(<CampaignDetailScreen />, { wrapper: onScreenWith({ campaignId: '2' }) });
  const first = await show();
  const release = await sandbox.hold(PATCH);
  await press(en.adsActivate);
  await waitFor(async () => expect(await sandbox.requests(PATCH)).toHaveLength(2));
  await first.unmount();

  await show();
  // Pause is offered while the start is still held, because the attempt is remembered after the
  // first screen has gone.
  await fireEvent.press((await screen.findAllByRole('button', { name: en.adsPause }))[0]!);
  // The start is let go only now, after the pause was pressed. Whatever order the answers take,
  // the later wish must win.
  await Promise.all([release(), settle(sandbox)]);
  await settle(sandbox);
  // Asks the server, not the screen, for what it ended up with.
  expect((await AdsManager.campaign('2')).campaign.status).toBe('paused');
});

it('says that nobody sees a campaign whose ad was refused', async () => {
  await signInAs(sandbox, 'sofia');
  const adAccountId = (await AdsManager.accounts())[0]?.id ?? '';
  // Creates the campaign alone, without an ad, as it is left when the ad is refused.
  const campaignId = await AdsManager.createCampaign(
    toCampaign({ ...EMPTY_DRAFT, budget: '5' }, adAccountId),
  );
  await render(<CampaignDetailScreen />, { wrapper: onScreenWith({ campaignId }) });
  expect(await screen.findByText(en.adsNoAd)).toBeOnTheScreen();
});

it('calls an ad paused although the answer got lost', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<CampaignDetailScreen />, { wrapper: onScreenWith({ campaignId: '2' }) });
  await screen.findByText('Cups for the autumn');
  await sandbox.lose('PATCH ads/me/ads/:id');
  // The last button with this name belongs to an ad, as the ads stand below the budget.
  const pause = screen.getAllByRole('button', { name: en.adsPause }).at(-1);
  if (pause) await fireEvent.press(pause);
  await screen.findByRole('button', { name: en.adsResume });
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
});

it('shows no form to save over data that could not be read', async () => {
  await signInAs(sandbox);
  await sandbox.fail('GET user/me/demographics');
  await render(<DemographicsScreen />, { wrapper: onScreen });
  await screen.findByText('Try again');
  // A form shown now would be empty, and saving it could wipe what is stored.
  expect(screen.queryByText('Save')).toBeNull();

  await press('Try again');
  await screen.findByText('Save');
  // A child under 13: the toast comes from the check on the phone, and no request may leave.
  await type('Date of birth', '20150101');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Enter a valid date of birth (13–120 years).']));
  expect(await sandbox.requests('PUT user/me/demographics')).toEqual([]);
});

it('keeps what another phone has deleted about the member deleted, whatever is saved here', async () => {
  await signInAs(sandbox);
  await DemographicsApi.update({ birthDate: '1990-05-05', gender: 'female' });
  await render(<DemographicsScreen />, { wrapper: onScreen });
  await screen.findByText('Save');
  // Stands for the other phone. The open form still holds the old birth date.
  await DemographicsApi.update({ birthDate: null, gender: null });
  await press('Other');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Data saved']));
  // Only the gender was changed here, so the old birth date must not be written back with it.
  expect(await DemographicsApi.get()).toEqual({ birthDate: null, gender: 'other' });
});
