import { act, renderHook, waitFor } from '@testing-library/react-native';

import { createHiddenGroup } from '@/news/groups/store/hiddenGroups';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useGroupChat } from './useGroupChat';

const sandbox = setUpSandbox();

it('takes a message for sent that arrived without an answer, and no other', async () => {
  await signInAs(sandbox);
  const { groupPublicId } = await createHiddenGroup('Pier');
  const { result } = await renderHook(() => useGroupChat(groupPublicId, () => undefined), {
    wrapper: onScreen,
  });
  await waitFor(() => expect(result.current.status).toBe('ready'));
  const say = (text: string) => act(() => result.current.send({ k: 'text', text }));

  await sandbox.lose('POST corvnews/groups/:id/messages');
  await say('one');
  await sandbox.drop('POST corvnews/groups/:id/messages');
  await expect(say('two')).rejects.toThrow();
  expect(result.current.fold.visible.map(({ text }) => text)).toEqual(['one']);
});
