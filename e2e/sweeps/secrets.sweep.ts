/*
 * Takes one member through setting a PIN, making a wallet, showing card details, connecting a shop
 * and sending to a group, then searches what the app left behind for the secrets handled on the
 * way. Some requests are made to fail, so that error paths run while secrets are in play. Patterns
 * known in advance are joined by ones built from the phone's secure store, which can only be read
 * once the app has filled it.
 */
import { escapeRegExp } from 'es-toolkit';

import { button, field, tap } from '../support/controls.ts';
import { SEEDED_PASSWORD } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';
import { readGroupKeys } from './readGroupKeys.ts';
import { readWalletSecret } from './readWalletSecret.ts';

const PIN = ['2', '5', '8', '0'];
/**
 * The PIN counts only after a quote or a space and up to a word boundary, so "2580" matches but
 * 12580 and 25801 do not.
 */
const SECRET_SHAPES = {
  invite: /CVRQ1\.[\w-]{20}/,
  token: /eyJ[\w-]+\.[\w-]+\.[\w-]+/,
  password: new RegExp(SEEDED_PASSWORD),
  'card number': /4532\W*0155\W*7788\W*4201/,
  'shop key': /c[ks]_lantern/,
  PIN: new RegExp(`["' ]${PIN.join('')}\\b`),
};

test('no secret reaches plain storage, crash reports, analytics or the console', async ({
  app,
  page,
  sandbox,
}) => {
  const logged: string[] = [];
  // Listening starts before the app does, so that messages from its start and the sign-in are kept
  // too.
  page.on('console', (message) => logged.push(message.text()));
  await page.clock.install();
  await sandbox.setSwitches({ isOfflineWalletEnabled: false });
  await app.start({ member: null });
  await app.signIn('ava');

  await app.open('security-flow');
  await tap(page, 'Cancel', ...PIN, 'Next', ...PIN, 'Confirm');
  await expect(page.getByText('Pin was saved successfully.')).toBeVisible();
  await expect(button(page, 'Create your wallet')).toBeVisible();

  // Failures are what writes reports, so the set-up meets a lost session and a server error.
  await sandbox.expireTokens('ava');
  await app.home();
  await expect.poll(() => sandbox.calls('crashReporter')).not.toEqual([]);
  await app.idle();
  await sandbox.fail('PUT user/me/smart-account', { status: 503 });
  await app.open('WalletOnboardingWelcome');
  await tap(page, 'Create your wallet');
  await expect(page.getByRole('listitem')).toHaveCount(12, { timeout: 30_000 });
  // An empty list would pass the final search without proving anything, hence the wait for
  // analytics to arrive.
  await page.clock.fastForward(20_000);
  await expect.poll(() => sandbox.read<unknown[]>('analytics')).not.toEqual([]);
  await app.open('CorvantaBank');
  await tap(page, 'Cards', 'Show card details');
  await expect(page.getByText('739', { exact: true })).toBeVisible();

  await app.open('ShopConnectorSetup', { storeId: '1', kind: 'WOOCOMMERCE', maxFeedMb: 20 });
  await field(page, 'Site address').fill('fjord.example');
  await field(page, 'Consumer key').fill('ck_lantern');
  await field(page, 'Consumer secret').fill('cs_lantern');
  await sandbox.fail('POST shop-connectors/*', { status: 503 });
  await tap(page, 'Connect');
  await expect(page.getByText('Corvanta is updating or unreachable.')).toBeVisible();

  await app.open('CorvNewsGroups');
  await tap(page, 'New group');
  await field(page, 'Group name').fill('Pier');
  await tap(page, 'Create');
  await sandbox.fail('POST corvnews/groups/:id/messages');
  await field(page, 'Message').fill('Hello');
  await tap(page, 'Send', 'OK', 'Invite');
  const [groupKey = ''] = await readGroupKeys(page);

  // The wallet key is sought without its first two characters and in either case. Three words of
  // the phrase suffice, whether spaces or JSON quotes and commas part them. An empty value would
  // give a pattern that matches everything, and so fail.
  const secrets = {
    ...SECRET_SHAPES,
    key: new RegExp((await readWalletSecret(page, 'key')).slice(2), 'i'),
    'group key': new RegExp(escapeRegExp(groupKey)),
    phrase: new RegExp((await readWalletSecret(page, 'mnemonic')).split(' ').slice(0, 3).join('\\W+')),
  };
  expect(groupKey).toHaveLength(44);
  const places = {
    'plain storage': await app.plainStorage(),
    'crash reports': await sandbox.calls('crashReporter'),
    analytics: await sandbox.read('analytics'),
    'the console': logged,
  };
  for (const [place, held] of Object.entries(places)) {
    // Turned into JSON, nested values are searched as one text.
    for (const [secret, shape] of Object.entries(secrets))
      expect(JSON.stringify(held), `${secret} in ${place}`).not.toMatch(shape);
  }
});
