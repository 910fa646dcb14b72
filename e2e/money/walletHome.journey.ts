/*
 * Checks the wallet's home from linking a found wallet to deleting it, then the coin market and
 * the width of some titles. The first test prepares server and phone so that they disagree: the
 * account names another address than the wallet in storage. Linking settles that, and only after
 * it come the claim and the deletion. The other tests need no wallet on the phone.
 */
import { privateKeyToAddress } from 'viem/accounts';

import { button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectAccessible } from '../sweeps/expectAccessible.ts';
import { KEY, PHRASE, seedWallet } from './seedWallet.ts';

test('a member links the wallet on the phone, claims the welcome tokens and deletes it', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.setSwitches({ isOfflineWalletEnabled: false });
  await sandbox.setFlags({ cvrqSharesCard: true, vtokenWithdraw: true });
  // With a euro account, the bank shows the shares.
  await sandbox.run('bank/step', { step: 'none' });
  // The account points to a different address, so the wallet on the phone counts as found and not
  // as linked.
  await sandbox.updateMember('ava', {
    smartAccountAddress: `0x${'12'.repeat(20)}`,
    vcvqClaimedAt: '2026-01-05T10:00:00Z',
  });
  // The app's start makes the first attempt at the welcome claim.
  await sandbox.fail('POST wallet/claim-onboarding-airdrop', { status: 503 });
  await app.start();
  // Kept for the end, when deleting the wallet has to lead back to where the member started.
  const firstScreen = await app.route();
  await seedWallet(page, PHRASE);
  await page.evaluate(() => {
    localStorage.setItem('corvanta.wallet.hasMnemonic.v1', '1');
    // As an earlier version left it: with no word on whose it is.
    localStorage.removeItem('corvanta.wallet.record.v1');
  });
  await app.open('CorvantaPayHome');

  await expect(page.getByText('A wallet is already on this phone')).toBeVisible();
  await expect(page.getByText('TI SERVE POL PER TRANSARE.')).toBeVisible();
  await expect(page.getByText('1,500 CVRQ · $0.82/unità')).toBeVisible();
  await expectAccessible(page, 'CorvantaPayHome');

  await button(page, 'Link this wallet').click();
  await button(page, 'Touch sensor').click();
  await expect(page.getByText('A wallet is already on this phone')).toBeHidden();
  // The array must match in length too, so a second notice of the change would fail.
  await expect
    .poll(() => sandbox.requests('POST user/me/wallet-rotated'))
    .toMatchObject([{ body: { newAddress: privateKeyToAddress(KEY) } }]);

  // The button is there because the attempt at the start was answered with a 503; the member can
  // repeat it by hand.
  await button(page, 'Claim 10 welcome vCVQ').click();
  await expect(page.getByText(/^🎁 10 welcome vCVQ sent to 0x/)).toBeVisible();

  await button(page, 'Corvanta USD-C detail').click();
  await expect(page.getByText('OFF-CHAIN VOUCHER')).toBeVisible();
  await expect(button(page, 'See all activity')).toBeVisible();
  await button(page, 'Send').click();
  await expect(button(page, 'rAVUD')).toHaveAttribute('aria-pressed', 'true');
  // Once out of the send screen and once out of the detail, back to the home with the delete
  // button.
  await app.back();
  await app.back();

  await button(page, 'Delete wallet').click();
  await expect(page.getByRole('alertdialog')).toContainText('the private key and the backup phrase');
  await button(page, 'Delete').click();
  // Deletion asks twice, as the key and the phrase cannot be brought back from the phone
  // afterwards.
  await button(page, 'Yes, delete').click();
  await expect.poll(app.route).toBe(firstScreen);

  // The home is opened again to see that the wallet is really gone and not just left behind.
  await app.open('CorvantaPayHome');
  await expect(page.getByText('No wallet yet')).toBeVisible();
});

test('the coin market charts the chosen range and outlives its price service', async ({
  app,
  page,
  sandbox,
}) => {
  const coinInfo = { id: 'corvanta-coin', name: 'Corvanta', symbol: 'qvr', amount: 12_345 };
  const line = page.getByRole('img', { name: 'Chart' }).locator('path').last();
  await app.start();
  await app.open('Market', { coinInfo });
  await expect(page.getByText('$123.45')).toBeVisible();

  await button(page, '7D').click();
  // One start and exactly seven curves, so eight points, tell the chosen week from another range.
  await expect(line).toHaveAttribute('d', /^M[^C]+(C[^C]+){7}$/);
  await button(page, 'Balance').click();
  // Switching to the balance starts again at 24 hours and does not keep the 7D chosen before.
  await expect(button(page, '24H')).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('tab', { name: 'About currency' }).click();
  await expect(page.getByText('Corvanta (QVR)')).toHaveCount(2);

  // The screen is left before the price routes fail, so that opening it again has to load without
  // them.
  await app.home();
  await sandbox.fail('GET /ext/prices/api/v3/coins/markets');
  await sandbox.fail('GET /ext/prices/api/v3/coins/:id/market_chart');
  await app.open('Market', { coinInfo });
  await expect(page.getByText('Nothing here yet')).toBeVisible();
  await expect(page.getByText('$0', { exact: true })).toHaveCount(2);
});

// The constant types keep each language and screen as a literal, so every row makes a test with
// its own values.
for (const [lang, screen, words] of [
  ['it', 'CorvantaPayHome', /^Guadagnati finora: /],
  ['fr', 'CorvantaBank', 'Partager les coordonnées'],
] as const)
  test(`what stands beside a title of ${screen} keeps to one line on a narrow phone`, async ({
    app,
    page,
  }) => {
    await page.setViewportSize({ width: 360, height: 740 });
    await app.start({ lang });
    await app.open(screen);
    const height = () => page.getByText(words).evaluate((text) => text.getBoundingClientRect().height);
    // A single line stays under 30 pixels, while wrapped text grows past it. The poll allows for a
    // layout that is still settling.
    await expect.poll(height).toBeLessThan(30);
  });
