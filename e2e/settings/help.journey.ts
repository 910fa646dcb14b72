/*
 * Goes from a question in the help centre to a ticket for support. The ticket is sent three times:
 * the upload fails first, then the mail is refused, and the third try succeeds. Nothing is filled
 * in again between them, so the ticket read from the sandbox at the end also proves that the form
 * kept its contents.
 */
import { tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a search leads to an answer, and a ticket survives two failures', async ({ app, page, sandbox }) => {
  const expectText = (text: string) => expect(page.getByText(text).last()).toBeVisible();

  await app.start();
  await app.open('Helpcenter');
  await page.getByRole('searchbox', { name: 'Search a question' }).fill('approval');
  await tap(page, 'How do I make my account private?');
  await tap(page, 'Open settings');
  await app.expectRoute('Settings');
  await app.back();
  await tap(page, 'Can I use another language?');
  // The first answer must be gone once another question is open.
  await expect(page.getByText('need your approval')).toBeHidden();

  await tap(page, 'Contact support');
  await tap(page, 'Contact us');
  await expectText('Please fill this in');
  await page.getByRole('textbox', { name: 'Topic' }).fill(' Lost parcel ');
  await page.getByRole('textbox', { name: 'Message' }).fill('It never came.');
  await tap(page, 'Attach');
  // Listening starts before the tap, or the chooser could open unnoticed. It is awaited further
  // down.
  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'File');
  await (
    await chooser
  ).setFiles([
    { name: 'door.png', mimeType: 'image/png', buffer: Buffer.from('png') },
    { name: 'receipt.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') },
  ]);
  await expectText('receipt.pdf');

  // An answer without an error that names no stored file must still count as a failed upload.
  await sandbox.answer('PUT user/file-upload-help', { data: {} });
  await tap(page, 'Contact us');
  await expectText("We couldn't upload an attachment.");
  await sandbox.fail('POST user/help-center-mail', { status: 429, code: 'TOO_MANY_REQUESTS' });
  await tap(page, 'Contact us');
  await expectText('Too many requests');
  await tap(page, 'Contact us');
  await expectText('Ticket CV-1001');

  const png = expect.stringMatching(/\.png$/);
  // The list must match in length too, so three tries made one ticket. The blanks around the topic
  // are gone, and the first attachment appears both alone and in the list.
  await expect
    .poll(() => sandbox.read('tickets'))
    .toMatchObject([{ topic: 'Lost parcel', file: png, files: [png, expect.stringMatching(/\.pdf$/)] }]);
});
