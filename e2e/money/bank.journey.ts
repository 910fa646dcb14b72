import { button, pickPicture, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a newcomer opens a euro account, signs the new terms and pays for it from the wallet', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start({ member: 'liam' });
  await app.open('CorvantaBank');
  const fill = (label: string, text: string) => page.getByRole('textbox', { name: label }).fill(text);
  await fill('Date of birth', '1990-05-21');
  await fill('Nationality', 'kingd');
  await button(page, /^United Kingdom/).click();
  await fill('Address', 'Via Roma 1');
  await fill('City', 'Milano');
  await fill('Postal code', '20121');

  await button(page, 'Passport').click();
  for (const side of ['Front of the document', 'Selfie holding the document']) {
    await pickPicture(page, `${side}, Choose file`);
    await expect(page.getByRole('group', { name: side })).toContainText('Uploaded');
  }

  const ticks = page.getByRole('switch');
  const tickAll = async () => {
    for (const tick of await ticks.all()) await tick.click();
  };
  await tickAll();
  await sandbox.run('bank/document', { kind: 'terms' });
  await tap(page, 'Open my account');
  await expect(page.getByRole('alert')).toContainText('The General Terms have changed');
  await expect(page.getByRole('switch', { checked: true })).toHaveCount(0);
  await expect(page.getByText(/CorvantaPay account \(v4,/)).toBeVisible();
  await tickAll();
  await tap(page, 'Open my account');
  await expect(page.getByText("We're verifying your identity")).toBeVisible();

  await app.home();
  await sandbox.run('ledger/balance', { username: 'liam', token: 'rAVUD', amount: 4 });
  await sandbox.settle('liam', 'Accept it');
  await app.open('CorvantaBank');
  await tap(page, 'Top up Wallet');
  await expect.poll(app.route).toBe('CorvantaPayHome');
  await sandbox.run('ledger/balance', { username: 'liam', token: 'rAVUD', amount: 40 });
  await app.back();
  await tap(page, 'Pay 10,00 € from Wallet');
  await expect(page.getByRole('group', { name: 'CorvantaPay Infinite' })).toContainText('LIAM CARTER');
});
