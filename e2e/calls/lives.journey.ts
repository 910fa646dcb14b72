/*
 * Follows live streams from both ends. The first test lets a host stream while a follower chats,
 * gives a gift and is removed; the second catches the audio element behind a live and reads its
 * volume while a notification covers it with a chat. Both need two browsers, and the live must be
 * started by one before the other looks for it in the feed.
 */
import { alert, answerAlert, button, field, tap, tapNotification } from '../support/controls.ts';
import { quickTaps } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';
import { expectMoving, expectPushesReach } from '../support/sees.ts';

test('a follower finds a live, chats and gives, and is sent away by its host', async ({
  app,
  page,
  otherApp,
  sandbox,
}) => {
  await app.start();
  await app.open('GoLive');
  await field(page, 'Title (optional)').fill('First light over the ridge');
  await tap(page, 'Start live');
  await expectMoving(page.locator('video'));

  const viewer = otherApp.page;
  await otherApp.start({ member: 'liam' });
  await otherApp.open('Fennik');
  await button(viewer, /LIVE\s*@ava$/).click();
  await expect(viewer.getByText('First light over the ridge')).toBeVisible();
  // The feed beneath has films of its own.
  await expectMoving(viewer.locator('video').last());

  await field(viewer, 'Say something…').fill('Good morning from the valley');
  await tap(viewer, 'Send');
  await expect(page.getByText('Good morning from the valley')).toBeVisible();

  await tap(viewer, 'Gift', /Pizza/);
  await sandbox.delay('POST live/:id/gift', 200);
  // A gift shows for a moment only, so each page looks for it by itself, at every frame.
  const findGift = () =>
    [...document.querySelectorAll('[role="status"]')].some(
      (burst) => burst.checkVisibility() && burst.textContent.includes('@liam · Pizza'),
    );
  // Both waits are begun before the first tap, so a brief burst is not missed. The function is
  // sent to the browser as source text, which is why it reads the document itself and uses nothing
  // from the test around it.
  await Promise.all([
    ...[page, viewer].map((phone) => phone.waitForFunction(findGift)),
    quickTaps(button(viewer, /^Send 🍕/), 5),
  ]);
  await expect(page.getByText('Earned 8 vCVQ')).toBeVisible();

  await tap(page, /watching$/);
  await button(page, /Liam Carter/).click();
  await tap(page, 'Remove');
  await answerAlert(page, 'Remove');
  await expect(viewer.getByText('You were removed from this live')).toBeVisible();
  await expect(page.getByText('Nobody is watching yet.')).toBeVisible();

  // Leaves the list of viewers, so that End can be pressed.
  await app.back();
  await tap(page, 'End');
  await expect(alert(page)).toBeVisible();
  await answerAlert(page, 'End');
  await expect(page.getByText('Great live!')).toBeVisible();
  await expect(page.getByText('@liam')).toBeVisible();
  await expect(page.locator('video')).toHaveCount(0);
});

test('a live is silent beneath the chat that a notification opens, and heard again after it', async ({
  app,
  page,
  otherApp,
  sandbox,
}) => {
  // What sounds there is on no page.
  await page.addInitScript(() => {
    // The original method is kept and called with the same element, so playback goes on as before;
    // the wrapper just notes the audio element last played. The script has to be added before the
    // app is started, since it runs when a page loads.
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      if (this instanceof HTMLAudioElement) Object.assign(globalThis, { live: this });
      return play.call(this);
    };
  });
  // Undefined until some audio has been played, which keeps the first poll below waiting.
  const volume = () => page.evaluate(() => (globalThis as { live?: HTMLAudioElement }).live?.volume);

  await otherApp.start({ member: 'liam' });
  await otherApp.open('GoLive');
  await tap(otherApp.page, 'Start live');
  await app.start();
  await app.open('Fennik');
  await button(page, /LIVE\s*@liam$/).click();
  await expect.poll(volume).toBe(1);

  await expectPushesReach(sandbox, 2);
  await sandbox.push(
    { notification: { title: 'From Sofia' }, data: { type: 'chat', link: 'single/503' } },
    'ava',
  );
  await tapNotification(page, 'From Sofia');
  await app.expectRoute('ChatMessages');
  await expect.poll(volume).toBe(0);
  await app.back();
  await expect.poll(volume).toBe(1);
});
