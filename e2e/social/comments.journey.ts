/*
 * Follows comments from the box where they are written to the rows, the counts and the other
 * screens that show them. The tests find rows by their text or by the id the sandbox gave them,
 * new ones here starting at 100001. Where the wording on the wire matters, the requests recorded
 * by the sandbox are compared too. Long threads are filled through the API before the app starts,
 * so that scrolling can be tested on rows of uneven height.
 */
import type { Page } from '@playwright/test';

import { button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

const sheetOf = (page: Page) => page.getByRole('dialog', { name: 'Comments' });
/**
 * The text matches as a substring without regard to case, so it must be unique on the page unless
 * several rows are meant.
 */
const rowWith = (page: Page, text: string) => page.getByTestId(/^comment-/).filter({ hasText: text });

test('a member comments with a mention, replies, reacts, edits and deletes, and the count follows', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('PostDetail', { postId: '101' });
  // Several elements can carry this label. The filter keeps those whose whole text is a number
  // with at most one other character before it.
  const count = page.getByLabel('Comments', { exact: true }).filter({ hasText: /^\D?\d+$/ });
  const box = page.getByPlaceholder('Add a comment...');
  // Waits for the row and then for the empty box. Without the second wait, the next text could be
  // filled in while the box is still being cleared.
  const send = async (text: string) => {
    await box.fill(text);
    await button(page, 'Send').click();
    await expect(rowWith(page, text)).toBeVisible();
    await expect(box).toHaveValue('');
  };

  await button(page, 'Add comment...').click();
  await box.pressSequentially('Look @li');
  await page.getByRole('button', { name: '@liam' }).click();
  await expect(box).toHaveValue('Look @liam ');
  await button(page, 'Send').click();
  await expect(rowWith(page, 'Look @liam')).toBeVisible();

  await button(rowWith(page, 'Look @liam'), 'Reply').click();
  await send('First answer');
  await button(rowWith(page, 'First answer'), 'Reply').click();
  await send('Second answer');
  // A mention travels as the name with the member's id, and the space after it stays. The second
  // answer replies to the first one, yet both name 100001 as their parent: threads are one level
  // deep.
  expect((await sandbox.requests('POST post/:id/comment')).map(({ body }) => body)).toEqual([
    { content: 'Look @[liam](2) ' },
    { content: 'First answer', replyToCommentId: '100001', replyUserId: '1' },
    { content: 'Second answer', replyToCommentId: '100001', replyUserId: '1' },
  ]);
  await expect(count).toContainText('12');

  await button(rowWith(page, 'Look @liam'), 'Like comment').click();
  await expect(button(rowWith(page, 'Look @liam'), 'Like comment')).toContainText('1');

  await button(rowWith(page, 'Look @liam'), 'More').click();
  await button(page, 'Edit').click();
  // Edit reuses the same box, so the helper serves here too; the row is then found by its new
  // text.
  await send('On second thought');

  await button(rowWith(page, 'On second thought'), 'More').click();
  await button(page, 'Delete').click();
  await button(page.getByRole('alertdialog'), 'Delete').click();
  // "answer" matches both replies. Deleting their parent takes them along, so the count falls by
  // three, from 12 to 9.
  await expect(rowWith(page, 'answer')).toHaveCount(0);
  await expect(count).toContainText('9');

  await button(rowWith(page, 'sketchbook'), 'More').click();
  // Report is awaited first, so that the missing Delete is read from an open menu and not from one
  // still on its way.
  await expect(button(page, 'Report')).toBeVisible();
  await expect(button(page, 'Delete')).toHaveCount(0);
});

for (const route of ['PostDetail', 'Comments'] as const)
  test(`whoever writes far down a long thread sees an answer under its comment, and a new comment at the top: ${route}`, async ({
    app,
    page,
    sandbox,
  }) => {
    const { id } = await sandbox.run<{ id: number }>('posts', {
      author: 'liam',
      content: 'Who comes along?',
    });
    // The list has to measure rows of different heights on its way.
    for (let n = 1; n <= 20; n++) {
      // The number of repeats jumps about: 7 for n = 1, 1 for n = 2, none for n = 13. The full
      // stop after the number keeps "Answer 2." from matching "Answer 20.".
      const content = `Answer ${n}. ${'Long text of many words. '.repeat((n * 7) % 13)}`;
      await sandbox.actAs('maya', 'POST', `/api/post/${id}/comment`, { content });
    }
    await app.start();
    // One set of parameters serves both routes: elsewhere here PostDetail is opened with postId,
    // and Comments with item.
    await app.open(route, { postId: String(id), openComments: true, item: { id: String(id) } });
    // The wheel scrolls whatever lies under the pointer, so the pointer is first put on the list.
    await rowWith(page, 'Answer 20.').hover();
    const row = rowWith(page, 'Answer 8.');
    // Each turn scrolls 200 pixels and gives the row 300 ms to be wholly in view. A single long
    // scroll could overshoot while rows are still being measured.
    await expect(async () => {
      await page.mouse.wheel(0, 200);
      await expect(row).toBeInViewport({ ratio: 1, timeout: 300 });
    }).toPass({ intervals: [50] });

    await button(row, 'Reply').click();
    await page.getByPlaceholder('Add a comment...').fill('With you');
    await button(page, 'Send').click();
    await expect(rowWith(page, 'With you')).toBeInViewport({ ratio: 1 });
    // Without a ratio, any visible part is enough: the comment answered may be partly pushed out,
    // but not lost from sight.
    await expect(row).toBeInViewport();

    await page.getByPlaceholder('Add a comment...').fill('And I drive');
    await button(page, 'Send').click();
    await expect(rowWith(page, 'And I drive')).toBeInViewport({ ratio: 1 });
  });

test('the list under a post follows what is written in the sheet over it, and on another page', async ({
  app,
  page,
}) => {
  await app.start();
  await app.open('Comments', { item: { id: '321' } });
  await button(page, 'Comments').click();
  await sheetOf(page).getByPlaceholder('Add a comment...').fill('Save me a seat');
  await button(sheetOf(page), 'Send').click();
  await expect(sheetOf(page).getByTestId('comment-100001')).toBeVisible();

  await app.back();
  await expect(sheetOf(page)).toBeHidden();
  await expect(rowWith(page, 'Save me a seat')).toBeVisible();

  await app.open('PostDetail', { postId: '321', openComments: true });
  await sheetOf(page).getByPlaceholder('Add a comment...').fill('And one for Liam');
  await button(sheetOf(page), 'Send').click();
  await expect(sheetOf(page).getByTestId('comment-100002')).toBeVisible();
  // The first Back closes the sheet and the second leaves the post, which uncovers the Comments
  // screen opened earlier. Its list must show the new comment without being opened again.
  await app.back();
  await app.back();
  await app.expectRoute('Comments');
  await expect(rowWith(page, 'And one for Liam')).toBeVisible();
  await expect(button(page, 'Comments')).toContainText('6');
});

test('a notification leads to its reply, and a GIF and a recording become comments', async ({
  app,
  page,
}) => {
  await app.start();
  await app.open('PostDetail', { postId: '101', openComments: true, commentId: 3, replyToCommentId: 1 });
  await expect(rowWith(page, 'the way to do it')).toBeInViewport();

  await button(page, 'Add a GIF').click();
  await expect(button(page, 'WOW')).toBeVisible();
  await page.getByPlaceholder('Search GIFs').fill('thanks');
  // WOW was seen before the search, so its absence now shows that the results were narrowed.
  await expect(button(page, 'WOW')).toBeHidden();
  await button(page, 'THANKS').click();
  await expect(page.getByTestId('comment-100001')).toContainText('GIF');

  await button(page, 'Record a voice comment').click();
  // Holds on until the timer has passed 0:00 and 0:01, so that about two seconds are recorded
  // before sending.
  await expect(sheetOf(page).getByRole('timer')).not.toHaveText(/0:0[01]/);
  await button(page, 'Send voice comment').click();
  await expect(page.getByTestId('comment-100002').getByRole('button', { name: 'Play' })).toBeInViewport();
});
