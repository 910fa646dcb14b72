/*
 * Walks one new member through the app in a single test: sign-up, first post, wallet top-up,
 * purchase and transfer. The steps share one page and one sandbox, so each begins with the
 * account, the screen and the balance that the step before left behind, and their order matters.
 * Controls are found by role and accessible name, as a user would meet them. The sandbox plays the
 * world outside: it hands over the sign-in mail and lets another member comment.
 */
import { expect, test } from '../support/fixture.ts';

test('a newcomer joins, posts, tops up, buys and sends money, by taps alone', async ({
  app,
  page,
  sandbox,
}) => {
  // With several matches, last() takes the one latest in the document, where a bare locator would
  // fail the click. The exact flag applies to string names; a regular expression matches as
  // written.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const openTab = (name: string) => page.getByRole('tab', { name, exact: true }).last().click();
  const card = page.getByRole('group', { name: 'Zwiventa Black card' });
  // Clicks in the order given, and each click waits for its button to appear, so one call can run
  // across several screens.
  async function tap(...names: (string | RegExp)[]) {
    for (const name of names) await button(name).click();
  }
  async function fillIn(texts: Record<string, string>) {
    for (const [name, text] of Object.entries(texts)) await field(name).fill(text);
  }

  await test.step('join', async () => {
    await app.launch();
    await tap('No thanks', 'JOIN ZWIIIIIP');
    await fillIn({ Email: 'robin@example.org' });
    await page.getByRole('checkbox').click();
    await tap('Send magic link');
    await app.expectRoute('CheckInbox');
    const [mail] = await sandbox.mailbox('robin@example.org');
    await sandbox.openLink(mail?.link ?? '');

    await fillIn({ 'Full name': 'Robin Vale', Username: 'robin' });
    // The wait is set up before the tap, because the event fires during it. Awaiting it right here
    // would hang: nothing has opened the chooser yet.
    const chooser = page.waitForEvent('filechooser');
    await tap('Tap to add a photo');
    await (await chooser).setFiles('sandbox/media/files/photos/latte.jpg');
    await expect(button('Tap to change')).toBeVisible();
    await tap('Continue');
  });

  await test.step('post', async () => {
    await openTab('Fennik');
    // The pattern accepts a name that starts with the word Post, but neither "Posts" nor the "Post
    // options" button of a card.
    await tap('Skip', 'Create', /^Post\b(?! options)/, 'Photo 10', 'Done');
    await fillIn({ 'Post text': 'Hello, everyone' });
    await tap('Preview', 'Post');
    await expect(page.getByTestId('post-1001')).toContainText('Hello, everyone');

    await sandbox.actAs('liam', 'POST', '/api/post/1001/comment', { content: 'Welcome!' });
    await tap(/^Notifications/);
    await expect(page.getByText(/commented/).first()).toBeVisible();
    await tap('Back');
  });

  await test.step('top up', async () => {
    await openTab('Profile');
    await tap('Wallet', 'Top up', '25 USDC', 'Continue', 'Got it: USDC on Polygon', /Paste the hash/);
    // Repeating "ab" 32 times gives 64 hex digits after 0x, the length of a 32-byte transaction
    // hash.
    await fillIn({ 'Transaction hash': `0x${'ab'.repeat(32)}` });
    await tap('Verify');
    await expect(card).toContainText('25.00');
    await tap('Back');
  });

  await test.step('buy', async () => {
    await openTab('Zibbo');
    await tap(/^Alpine lake, framed print/, 'Add to cart');
    await expect(button('Cart')).toHaveText(/1/);
    await tap('Cart', 'Checkout');
    await fillIn({
      'First name': 'Robin',
      'Last name': 'Vale',
      'Street and number': 'Via Roma 1',
      City: 'Milano',
      'ZIP code': '20121',
      'Phone number': '333 123 4567',
    });
    await tap('Country', 'Italy', 'Region', 'Lombardia', 'Continue to payment');
    await tap('Pay 22.00 rAVUD', 'Confirm and pay', 'Keep shopping');
  });

  await test.step('send money', async () => {
    const sheet = page.getByRole('dialog');
    await openTab('Profile');
    await tap('Wallet');
    // The top-up of 25.00 less the purchase of 22.00 leaves 3.00; sending 2 below brings the card
    // to 1.00.
    await expect(card).toContainText('3.00');
    await tap('Send');
    await sheet.getByLabel('@username').fill('@li');
    await tap(/@liam/);
    await sheet.getByText('rAVUD', { exact: true }).click();
    await sheet.getByLabel('Amount').fill('2');
    await tap('Send');
    // The first Send belongs to the sheet and the second confirms it, so this one is looked up
    // inside the alert dialog.
    await page.getByRole('alertdialog').getByRole('button', { name: 'Send' }).click();
    await expect(page.getByText('To @liam')).toBeVisible();
    await expect(card).toContainText('1.00');
  });
});
