/*
 * Talks to the assistant from the help center and from its own screen, and follows the buttons in
 * its answers to other screens. It also checks what outlasts a refused question, a relaunch and a
 * step back. The sandbox's flags and failures are set just ahead of the step that should meet
 * them.
 */
import { answerAlert, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('the help center hands a question to the assistant, which opens a screen', async ({
  app,
  page,
  sandbox,
}) => {
  // Gift cards are switched off before the start, so the answer must not offer them although the
  // question asks for them.
  await sandbox.setFlags({ giftCards: false });
  await app.start();
  await app.open('Helpcenter');
  await page.getByRole('searchbox', { name: 'Search a question' }).fill('gift cards for a friend');
  await tap(page, 'Ask CorvAI: “gift cards for a friend”');

  // Waiting for this button first makes sure that the answer is there before the next line looks
  // for a missing one.
  await expect(page.getByRole('button', { name: 'Open the wallet' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Gift cards', exact: true })).toHaveCount(0);
  await expect.poll(() => sandbox.requests('POST corvai/chat')).toHaveLength(1);

  // The next question is refused with status 429, and the screen has to say so and offer a way to
  // report it.
  await sandbox.fail('POST corvai/chat', { status: 429, code: 'CORVAI_LIMIT' });
  await page.getByRole('textbox', { name: 'Ask CorvAI…' }).fill('And for me?');
  await tap(page, 'Send');
  await expect(page.getByText("You've reached today's limit of questions.")).toBeVisible();
  await tap(page, 'Report a problem');
  await app.expectRoute('Getintouch');

  await app.launch();
  await app.open('CorvAI');
  // The refused question is still in the conversation after the relaunch.
  await expect(page.getByText('And for me?')).toBeVisible();
  await tap(page, 'New chat');
  const question = page.getByRole('textbox', { name: 'Ask CorvAI…' });
  // A draft that was never sent must survive leaving the screen.
  await question.fill('Not sent yet');
  await app.back();
  await app.open('CorvAI');
  await expect(question).toHaveValue('Not sent yet');
  await tap(page, 'Where do I change my password?');
  await tap(page, 'Change password');
  await app.expectRoute('EditPassword');
});

test('the assistant leads to a new group, which opens in place of its form', async ({ app, page }) => {
  await app.start();
  await app.open('CorvAI');
  await page.getByRole('textbox', { name: 'Ask CorvAI…' }).fill('How do I start a meeting?');
  await tap(page, 'Send', 'Create a group');
  await page.getByPlaceholder('Group name').fill('Climbers');
  await page.getByPlaceholder('What is this group about?').fill('Tuesdays');
  // Going back from a half-filled form asks first, and staying must keep the name and the text.
  await app.back();
  await answerAlert(page, 'Stay');
  for (const username of ['liam', 'jonas']) {
    await page.getByRole('searchbox').fill(username);
    await page.getByRole('checkbox', { name: new RegExp(`@${username}`) }).click();
  }
  await tap(page, 'Create');
  await app.expectRoute('GroupChatMessage');
  await expect(page.getByText('Climbers', { exact: true })).toBeVisible();
  // The form is no longer on the way back, because the new group took its place.
  await app.back();
  await app.expectRoute('CorvAI');
});
