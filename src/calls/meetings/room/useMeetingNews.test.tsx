/*
 * Runs the hook against the sandbox service and makes each change while the socket is down, so the
 * recording and the end can reach it only through the reading that follows a connection.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { getMeeting } from '@/calls/meetings/meetingApi';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useMeetingNews } from './useMeetingNews';

const sandbox = setUpSandbox();

it('catches up with a recording that began, and an end that came, while the line was lost', async () => {
  await signInAs(sandbox);
  const entered = await getMeeting('ABC123');
  const onEnded = jest.fn();
  const { result } = await renderHook(() => useMeetingNews(entered, onEnded));

  await sandbox.actAs('maya', 'POST', '/api/meeting/1/record/start');
  void SocketUtil.connect();
  await waitFor(() => expect(result.current.recording).toMatch(/starting|on/));

  SocketUtil.disconnect();
  await sandbox.actAs('maya', 'POST', '/api/meeting/1/end');
  // Two readings fail after the line is back, so the end is told only if the hook goes on asking.
  await sandbox.drop('GET meeting/:code', { times: 2 });
  void SocketUtil.connect();
  await waitFor(() => expect(onEnded).toHaveBeenCalledTimes(1));
  SocketUtil.disconnect();
});
