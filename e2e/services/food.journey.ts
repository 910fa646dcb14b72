/*
 * Orders food from the choice of an address to the delivery. The first half fills a cart and tests
 * that it outlasts a second restaurant and a new launch. The second half moves the order on by
 * hand through the sandbox, so that each status can be read before the next one replaces it.
 */
import { answerAlert, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a member finds food near home, orders it and follows it to the door', async ({
  app,
  page,
  sandbox,
}) => {
  // Screens left behind can still hold the same words, so hidden matches are dropped and the last
  // visible one is taken.
  const text = (words: string | RegExp) => page.getByText(words).filter({ visible: true }).last();
  const addDish = async (dish: string, note: string) => {
    await topButton(page, new RegExp(`^${dish}`)).click();
    await page.getByPlaceholder(/^Note for the kitchen/).fill(note);
    await topButton(page, /^Add 1/).click();
  };
  await sandbox.run('services/hold');
  await app.start();
  await app.open('ZibboHome');
  await page.getByRole('tab', { name: 'CorvEat' }).click();
  await topButton(page, 'Choose a delivery address').last().click();
  await topButton(page, /Via Solferino 12/).click();
  await expect(text('Restaurants near you')).toBeVisible();
  await topButton(page, 'Pizza').click();
  await expect(topButton(page, /Trattoria del Cortile/)).toBeHidden();

  await topButton(page, /Pizza Isola/).click();
  await addDish('Margherita', 'No basil');
  // The same dish with another note. It must not replace or swallow the first, and "Well done" is
  // looked for in the cart later.
  await addDish('Margherita', 'Well done');
  await app.back();
  await topButton(page, 'All').click();
  await topButton(page, /Gelato Luna/).click();
  await addDish('Tiramisù', '');
  // A cart belongs to one restaurant. Cancelling keeps the pizzas and leaves the dessert out.
  await answerAlert(page, 'Cancel');
  await app.back();

  // The cart and the address have to come back after a new launch.
  await app.launch();
  await app.open('CorvEatHome');
  await expect(text('Via Solferino 12, Milano')).toBeVisible();
  await topButton(page, /View cart · Pizza Isola/).click();
  await expect(text('Well done')).toBeVisible();
  await topButton(page, /^Order · €/).click();

  await expect(text(/^Order #/)).toBeVisible();
  await expect(text('Delivery code')).toBeVisible();
  for (const status of ['Accepted by the restaurant', 'Being prepared', "We're looking for a courier"]) {
    await sandbox.settle('ava', 'Take the order on');
    await expect(text(new RegExp(`^${status}`))).toBeVisible();
  }
  await sandbox.settle('ava', 'Take the order on');
  await expect(text('Your courier')).toBeVisible();
  // Four steps led to the courier, and three more finish the order. The courier and the code then
  // go away.
  for (let step = 0; step < 3; step++) await sandbox.settle('ava', 'Take the order on');
  await expect(text('Your courier')).toBeHidden();
  await expect(text('Delivery code')).toBeHidden();
});
