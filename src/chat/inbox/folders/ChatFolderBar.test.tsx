/*
 * Tests the folder bar and its editor together with the real folder store. Requests sent through
 * sandbox.actAs play the part of the member's other phone, while the rendered bar is this one. The
 * first test merges edits from both sides, and the second covers the question before a deletion.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { SocketUtil } from '@/core/socket/SocketUtil';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import type { ChatFolder } from './ChatFolder';
import { ChatFolderBar } from './ChatFolderBar';
import { useChatFolders } from './folderStore';

const sandbox = setUpSandbox();
const PATH = '/api/conversation/folders';
const WORK: ChatFolder = { id: 'work', name: 'Work', emoji: '💼', conversationIds: ['501'] };

/**
 * Reads the folders from the store, so a change from either side redraws the chips. The editor
 * gets no rooms to offer, which these tests do not need.
 */
const Bar = () => (
  <ChatFolderBar folders={useChatFolders()} rooms={[]} selected={null} onSelect={noop} savedLabel="Saved" />
);

it('keeps the chats that another phone has put into a folder while it is renamed here, and says when it has gone', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [WORK] });
  // Without the socket, the changes of the other phone would not reach the open editor.
  await SocketUtil.connect();
  await render(<Bar />, { wrapper: onScreen });
  await fireEvent(await screen.findByText('💼 Work'), 'longPress');
  await sandbox.actAs('ava', 'PUT', PATH, {
    folders: [{ ...WORK, emoji: '🔥', conversationIds: ['501', '502'], includeTypes: ['UNREAD'] }],
  });
  // Waiting for the new emoji proves that the news has arrived before the rename is saved. The
  // chip lies behind the open sheet, hence the hidden elements.
  await screen.findByText('🔥 Work', { includeHiddenElements: true });

  await fireEvent.changeText(screen.getByDisplayValue('Work'), 'Office');
  await fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  await settle(sandbox);
  const { data } = await sandbox.actAs<{ data: object }>('ava', 'GET', PATH);
  // Only the name comes from this phone. The emoji, chat 502 and the unread rule were set
  // elsewhere and must survive the save.
  expect(data).toMatchObject({
    folders: [{ name: 'Office', emoji: '🔥', conversationIds: ['501', '502'], includeTypes: ['UNREAD'] }],
  });

  await fireEvent(screen.getByText('🔥 Office'), 'longPress');
  // The folder goes while its editor is open, so saving finds no target and has to say so.
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [] });
  await waitFor(() => expect(screen.queryByText('🔥 Office', { includeHiddenElements: true })).toBeNull());
  await fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(device.toasts).toEqual(['No longer available']));
  SocketUtil.disconnect();
});

it('deletes a folder only once the member has agreed', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'PUT', PATH, { folders: [WORK] });
  await render(<Bar />, { wrapper: onScreen });
  await fireEvent(await screen.findByText('💼 Work'), 'longPress');
  // The check at the top of the second round proves that "Cancel" kept the folder.
  for (const answer of ['Cancel', 'Delete']) {
    expect(screen.getByText('💼 Work', { includeHiddenElements: true })).toBeTruthy();
    await fireEvent.press(screen.getByRole('button', { name: 'Delete' }));
    await act(async () => device.alerts.press(answer));
  }
  await waitFor(() => expect(screen.queryByText('💼 Work')).toBeNull());
  await settle(sandbox);
});
