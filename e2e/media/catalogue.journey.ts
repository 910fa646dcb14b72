import { expect, test } from '../support/fixture.ts';

test('a refused play says why, and closing the player frees its screen', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('movaroHome');
  await page.getByRole('button', { name: 'The Long Tack' }).first().click();

  await sandbox.fail('POST movaro/titles/:id/play', { status: 409, code: 'MOVARO_TOO_MANY_STREAMS' });
  await page.getByTestId('movaro-play').click();
  await expect(page.getByText('You are already watching on the maximum number of screens.')).toBeVisible();

  await page.getByTestId('movaro-play').click();
  await app.expectRoute('movaroPlayer');
  await page.getByRole('button', { name: 'Chromecast' }).last().click();
  await page.getByRole('button', { name: 'Connect' }).click();
  await expect(page.getByText('Playing on your TV')).toBeVisible();

  await page.getByTestId('movaro-player-close').click();
  await expect.poll(() => sandbox.requests('POST movaro/play/stop')).toHaveLength(1);
});
