/*
 * Lets a passenger and a driver share one ride, each in an app of their own. Control passes back
 * and forth: the passenger requests, the driver accepts and arrives, the passenger's code starts
 * the ride, and the driver's meter reading returns to the passenger to confirm. Every step needs
 * the one before it.
 */
import { standAt } from '../maps/standAt.ts';
import { answerAlert, field, tap, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a passenger and a driver see one taxi ride, and the passenger confirms its meter', async ({
  app,
  otherApp,
  page,
  sandbox,
}) => {
  const driver = otherApp.page;
  await sandbox.run('services/hold');
  await app.start();
  await app.open('CorvXHome');
  await tap(page, 'Choose the pickup point');
  await topButton(page, /^Via Solferino 12/).click();
  await topButton(page, /^Drop-off/).click();
  await page.getByPlaceholder('Search street, number, city').last().fill('Stazione Nord');
  await topButton(page, /^Stazione Nord/).click();
  await sandbox.fail('POST corvx/rides', { status: 400 });
  await topButton(page, /^Request a ride · €/).click();
  await expect(page.getByText("Couldn't request the ride.")).toBeInViewport();
  // The refused request must leave both addresses in place, since they aren't chosen again.
  await topButton(page, /^Request a ride · €/).click();
  await expect(page.getByText('Looking for a driver').first()).toBeVisible();

  await otherApp.start({ member: 'marco' });
  // At the other end of the town.
  await standAt(driver, 45.452, 9.165);
  await otherApp.open('DriverHome');
  await tap(driver, /^You're offline/, 'Accept', "I'm on my way", "I've arrived");
  await expect(page.frameLocator('iframe').getByText('Marco')).toBeInViewport();
  // The code is read from its label, where blanks part the digits: "4 0 7 1" is typed as "4071".
  const code = await page.getByRole('img', { name: /^\d( \d){3}$/ }).getAttribute('aria-label');
  await field(driver, "Enter the passenger's code").fill(code?.replaceAll(' ', '') ?? '');
  await tap(driver, 'Start the ride');
  await field(driver, 'What the meter shows, in euros').fill('40');
  await tap(driver, 'Complete the ride');
  await answerAlert(driver, 'Continue');

  // The price becomes final once the passenger agrees to the meter, and the question then goes
  // away.
  await tap(page, "Yes, it's right");
  await expect(page.getByText('The meter shows €40.00', { exact: true })).toBeHidden();
  await expect(page.getByText('Final price')).toBeVisible();
});
