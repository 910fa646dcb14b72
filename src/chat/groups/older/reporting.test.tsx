/*
 * Runs one check on two ways of reporting, a member through the safety sheet and a group through
 * its own. When the answer is lost, the toast must say that the report may have arrived.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { readRoomDetail } from '@/chat/room/history/RoomDetail';
import { SafetySheet } from '@/social/safety/SafetySheet';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { ReportGroupBottomSheet } from './ReportGroupBottomSheet';

const sandbox = setUpSandbox();

const member = <SafetySheet target={{ kind: 'user', id: '2' }} onClose={noop} />;
const group = <ReportGroupBottomSheet isVisible room={readRoomDetail({ id: 12 })!} onClose={noop} />;

// Each row lists the texts to press in turn. A group is reported with a single press, a member
// with three.
it.each([
  { whom: 'member', sheet: member, steps: ['Report', 'Spam', 'Send report'] },
  { whom: 'group', sheet: group, steps: ['Is spam'] },
])('a report of a $whom whose answer was lost is not called failed', async ({ sheet, steps }) => {
  await signInAs(sandbox);
  // Set before the sheet is rendered, so that the report is sure to meet it.
  await sandbox.lose('POST report/*');
  await render(sheet, { wrapper: onScreen });
  for (const step of steps) await fireEvent.press(screen.getByText(step));
  await waitFor(() => expect(device.toasts).toEqual(['No answer came, so this may have gone through.']));
});
