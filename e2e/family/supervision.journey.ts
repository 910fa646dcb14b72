/*
 * Covers how a parent and a child are linked and what the parent can then read. In the first test
 * a code drawn on the parent's page is photographed and fed to the camera of the child's page,
 * after which both pages have to change. The second fills a conversation through the sandbox and
 * reads it page by page from the parent's side.
 */
import type { Page } from '@playwright/test';

import { button, field, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

/** Holds a picture before the phone's camera. */
const showToCamera = (page: Page, picture: Buffer) =>
  page.evaluate(
    async (source) => {
      const image = Object.assign(new Image(), { src: source });
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 });
      const context = canvas.getContext('2d');
      const draw = () => {
        // Centres the 300 pixel square on the 640 by 480 canvas: (640 - 300) / 2 = 170 and (480 -
        // 300) / 2 = 90.
        context?.drawImage(image, 170, 90, 300, 300);
        // A canvas stream delivers frames as the canvas is painted, so a single drawing could
        // leave the scanner without new ones.
        requestAnimationFrame(draw);
      };
      draw();
      // Replaces the camera of this page, so it has to run before the app asks for one.
      navigator.mediaDevices.getUserMedia = async () => canvas.captureStream();
    },
    `data:image/png;base64,${picture.toString('base64')}`,
  );

test('a child scans the QR of a parent, who supervises them once verified', async ({
  app,
  page,
  otherApp,
  sandbox,
}) => {
  await app.start({ member: 'liam' });
  await app.open('Family');
  await tap(page, 'Choose the date');
  // An adult's birth date, which has to be refused when the code is created.
  await field(page, 'Date').fill('1990-05-01');
  await tap(page, 'OK');
  await page.getByRole('checkbox').click();
  await tap(page, 'Create the code');
  await expect(toast(page, 'You can link only children under 18.')).toBeVisible();
  // The button now bears the chosen date, so it is found by that.
  await tap(page, '1990-05-01');
  await field(page, 'Date').fill('2013-03-05');
  await tap(page, 'OK', 'Create the code');
  const code = page.getByRole('img', { name: 'Code for your child' });
  await expect(code).toBeVisible();

  const child = otherApp.page;
  await otherApp.start({ member: 'leo' });
  await otherApp.open('Family');
  // The picture is taken while the code is still shown, and is in front of the camera before the
  // scan begins.
  await showToCamera(child, await code.screenshot());
  await tap(child, 'Scan the QR');
  await expect(child.getByText(/^Your account is supervised by/)).toBeVisible();
  await expect(field(child, 'Code')).toHaveValue('');
  // The parent's phone hears of it, and makes way for the next child.
  await expect(code).toBeHidden();
  await expect(button(page, 'Choose the date')).toBeVisible();
  await expect(page.getByRole('checkbox')).not.toBeChecked();

  // The link exists already, but the parent has to be verified first. Opening Family anew then
  // shows the child as a row that can be opened.
  await sandbox.settle('liam', 'Verify the parent');
  await app.home();
  await app.open('Family');
  await tap(page, /^@leo/);
  await app.expectRoute('FamilyChild');
  await tap(page, 'End the link', 'Confirm');
  await expect(page.getByText('No child linked yet.')).toBeVisible();
  await expect(button(page, /^@leo/)).toBeHidden();
});

test('a parent reads a child’s chat from its newest message up', async ({ app, page, sandbox }) => {
  const { data } = await sandbox.actAs<{ data: { id: number }[] }>(
    'ava',
    'GET',
    '/api/family/children/16/conversations',
  );
  // Sent one after another, so the numbers follow the order in the chat, each with a `clientId` of
  // its own.
  for (let number = 1; number <= 60; number++) {
    const message = { content: `message ${number}`, mediaType: 'Text', clientId: `${number}` };
    await sandbox.actAs('zoe', 'POST', `/api/conversation/${data[0]?.id}/message`, message);
  }
  await app.start();
  await app.open('Family');
  await tap(page, /^@zoe/, 'Chats', '@hana');
  await expect(page.getByText('message 60', { exact: true })).toBeInViewport();
  const older = button(page, 'Older messages');
  // The chat opens at its newest end, so the button at the top is still out of view.
  await expect(older).not.toBeInViewport();
  await page.getByTestId('messages').hover();
  await expect(async () => {
    await page.mouse.wheel(0, -1200);
    await expect(older).toBeInViewport({ timeout: 200 });
  }).toPass();
  // Of 60 messages the first page holds 50, numbers 11 to 60. Message 10 comes only with the older
  // ones.
  await expect(page.getByText('message 11', { exact: true })).toBeInViewport();
  await older.click();
  await expect(page.getByText('message 10', { exact: true })).toBeInViewport();
});
