/*
 * Plays films through the media catalogue and checks that each stream the server hands out is also
 * given back. Refusals and a stale address are set on the sandbox before Play is pressed, and the
 * recorded play and stop requests show afterwards what the player did with its sessions.
 */
import { expect, test } from '../support/fixture.ts';

test('a refused play says why, a film goes on where the TV stopped, and closing it frees its screen', async ({
  app,
  page,
  sandbox,
}) => {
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
  const onTv = page.getByText('Playing on your TV');
  await expect(onTv).toBeVisible();

  // Another phone stops the film there.
  await sandbox.run('tv', { seconds: 4 });
  await expect(onTv).toBeHidden();
  const film = page.locator('video').last();
  // The TV stopped at 4 seconds. Asking for more than 3.9 leaves room for an inexact seek, yet
  // fails if the film starts from 0.
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(3.9);

  await page.getByTestId('movaro-player-close').click();
  await expect.poll(() => sandbox.requests('POST movaro/play/stop')).toHaveLength(1);
});

test('a film whose address has run out goes on with a new one', async ({ app, page, sandbox, guard }) => {
  // The expired playlist answers 404, which the browser logs as an error; the guard has to be told
  // to expect it.
  guard.allowConsoleError(/404/);
  await app.start();
  await app.open('movaroTitle', { id: '1' });
  const expired = { url: `${sandbox.url}/files/seed/stream/expired.m3u8`, sessionId: 'old' };
  await sandbox.answer('POST movaro/titles/:id/play', { data: expired });
  await page.getByTestId('movaro-play').click();
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  await sandbox.fail('POST movaro/titles/:id/play', { status: 409, code: 'MOVARO_TOO_MANY_STREAMS' });
  await retry.click();
  await expect(page.getByText('You are already watching on the maximum number of screens.')).toBeVisible();
  await retry.click();
  await expect(retry).toBeHidden();
  // Retrying must first release the session of the dead address, or it would go on taking up a
  // screen.
  expect((await sandbox.requests('POST movaro/play/stop'))[0]).toMatchObject({ body: { sessionId: 'old' } });
  // Three plays: the expired address, the refusal, and the one that works.
  await expect.poll(() => sandbox.requests('POST movaro/titles/:id/play')).toHaveLength(3);
});
