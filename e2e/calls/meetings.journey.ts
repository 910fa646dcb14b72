/*
 * Drives two meetings, each with a host and a guest in separate browsers. In the first, the guest
 * joins from a group's chat, raises a hand and is given the floor; in the second, the host invites
 * by name, locks the room and removes the guest. Both end with the host closing the meeting for
 * everyone, and the missing video or the request for the end shows that it is over.
 */
import { alert, answerAlert, button, tap, toast, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectMoving } from '../support/sees.ts';

test('a group meets: a guest joins from the card, asks to speak, and the host records and ends it', async ({
  app,
  page,
  otherApp,
}) => {
  const guest = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'liam' })]);
  await Promise.all([
    app.open('GroupChatMessage', { idRoom: '510' }),
    otherApp.open('GroupChatMessage', { idRoom: '510' }),
  ]);
  await tap(page, 'Corvanta Meet');
  await answerAlert(page, 'Start');
  await expectMoving(page.locator('video').first());

  await button(guest, 'Join').last().click();
  // A guest comes in unheard and unseen.
  await expect(guest.locator('video')).toHaveCount(1);
  await expectMoving(guest.locator('video'));

  await tap(guest, 'Hand', 'React', '🎉', 'Chat');
  await guest.getByPlaceholder('Write a message…').fill('Can I say something?');
  await tap(guest, 'Send');
  await otherApp.back();
  // The host has not opened the chat yet, so the guest's message is counted on its button.
  await expect(button(page, 'Chat')).toContainText('1');
  await tap(page, '2');
  await expect(page.getByText('✋ Liam Carter')).toBeVisible();
  await tap(page, 'Give the floor');
  // Giving the floor does not open the microphone by itself: the guest has to agree first.
  await answerAlert(guest, 'Turn on mic');
  await expect(button(page, 'Mute')).toBeVisible();
  await app.back();

  await tap(page, 'More', 'Start recording');
  await answerAlert(page, 'Record');
  await expect(guest.getByText('REC', { exact: true })).toBeVisible();
  // The toast is awaited from before the meeting ends, as it may be gone soon after.
  await Promise.all([
    toast(guest, 'The host ended the meeting').waitFor(),
    tap(page, 'More', 'End for everyone'),
  ]);
  await otherApp.expectRoute('GroupChatMessage');
  await expect(guest.getByText('Meeting ended')).toBeVisible();
  await expect(guest.locator('video')).toHaveCount(0);
});

test('an open room invites by link and by name, and a locked one keeps others out', async ({
  app,
  page,
  otherApp,
  sandbox,
}) => {
  const guest = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'liam' })]);
  await app.open('MenuTab');
  await tap(page, 'Meeting rooms', 'Create room');
  await expect(toast(page, 'Room created, link copied')).toBeVisible();
  await tap(page, 'Enter', 'Add people');
  await page.getByText('Liam Carter').click();
  await tap(page, 'Invite (1)');
  await tap(guest, 'Join');
  await expect(guest.getByText('2 people')).toBeVisible();

  await tap(page, 'More', 'Lock the meeting');
  await expect(guest.getByLabel('Locked')).toBeVisible();
  // Being inside does not help the guest: the lock leaves inviting to the host.
  await tap(guest, 'Add people');
  await expect(toast(guest, 'The meeting is locked: only the host can add people')).toBeVisible();

  await tap(page, '2', 'Remove');
  await answerAlert(page, 'Remove');
  // The function itself is passed, so each try asks for the route anew; any route other than the
  // meeting will do.
  await expect.poll(otherApp.route).not.toBe('Meeting');
  await app.back();
  await tap(page, 'Leave');
  await expect(alert(page)).toBeVisible();
  await answerAlert(page, 'End for everyone');
  await expect.poll(app.route).not.toBe('Meeting');
  await expect.poll(() => sandbox.requests('POST meeting/:code/end')).toHaveLength(1);
  await expect(topButton(page, 'Leave')).toHaveCount(0);
});
