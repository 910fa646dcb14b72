/*
 * Cuts the connection to the rooms twice, first during a call and then during a meeting, and
 * checks that both pick up again without being joined anew. Cut and restore come in pairs, with
 * the checks of the broken state between them, so that the recovery is seen as a change.
 */
import { answerAlert, button, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectMoving } from '../support/sees.ts';

test('a call and a meeting go on after the line to the room was lost', async ({
  app,
  page,
  otherApp,
  sandbox,
  guard,
}) => {
  // Triples the time limit, since two outages and their recoveries have to fit into one test.
  test.slow();
  // The browser's complaint about whoever was just saying something.
  guard.allowConsoleError(/already in CLOSING or CLOSED/);
  const friend = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'liam' })]);
  await app.open('ChatMessages', { idRoom: '501' });
  await tap(page, 'Video call');
  await tap(friend, 'Answer');
  for (const phone of [page, friend]) await expect(phone.locator('video')).toHaveCount(2);

  // Names one member, yet both phones are expected to fall to a single video and to say that they
  // are connecting.
  await sandbox.run('rooms/cut', { member: 'ava' });
  for (const phone of [page, friend]) {
    await expect(phone.locator('video')).toHaveCount(1);
    await expect(phone.getByText('Connecting…')).toBeVisible();
  }
  await sandbox.run('rooms/restore');
  for (const phone of [page, friend]) {
    await expect(phone.locator('video')).toHaveCount(2);
    await expectMoving(phone.locator('video').first());
    await expect(phone.getByText('Connecting…')).toBeHidden();
  }
  await tap(page, 'End');
  await app.expectRoute('ChatMessages');

  await Promise.all([
    app.open('GroupChatMessage', { idRoom: '510' }),
    otherApp.open('GroupChatMessage', { idRoom: '510' }),
  ]);
  await tap(page, 'Corvanta Meet');
  await answerAlert(page, 'Start');
  await button(friend, 'Join').last().click();
  await tap(friend, 'Hand', 'Chat');
  await tap(page, '2');
  await expect(page.getByText('✋ Liam Carter')).toBeVisible();

  await sandbox.run('rooms/cut');
  await expect(friend.locator('video')).toHaveCount(0);
  await expect(friend.getByLabel('Connection problem')).toHaveCount(2);
  const text = friend.getByPlaceholder('Write a message…');
  await text.fill('Can you hear me?');
  await tap(friend, 'Send');
  await expect(toast(friend, 'Action failed')).toBeVisible();
  // The refused text stays in its field, so the second Send below needs no typing.
  await expect(text).toHaveValue('Can you hear me?');
  await sandbox.run('rooms/restore');
  await expectMoving(friend.locator('video').first());
  await expect(page.getByText('✋ Liam Carter')).toBeVisible();
  await tap(friend, 'Send');
  await app.back();
  // 1 and not 2: the attempt during the outage was not delivered as well.
  await expect(button(page, 'Chat')).toContainText('1');
});
