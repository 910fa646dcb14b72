/*
 * Checks that a reader which has already read a chat starts over when the phone's keys for the
 * group change.
 */
import { apiCreateInvite, apiPostMessage, apiRotateKey } from '@/news/groups/store/groupApi';
import { buildInviteCode, encryptForGroup, genGroupKey } from '@/news/groups/store/groupCrypto';
import {
  createHiddenGroup,
  joinWithInviteCode,
  leaveGroup,
  sendGroupPayload,
} from '@/news/groups/store/hiddenGroups';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createGroupReader } from './createGroupReader';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

it('opens what was sealed once the phone gets the key', async () => {
  const { groupPublicId: g, memberToken } = await createHiddenGroup('Rota');
  await sendGroupPayload(g, { k: 'text', text: 'before', re: null });
  // The key is rotated on the server alone, so the phone still holds the old one and cannot open
  // the next message.
  const keyEpoch = await apiRotateKey(g, memberToken);
  const key = genGroupKey();
  await apiPostMessage(g, memberToken, { ciphertext: encryptForGroup(key, { text: 'after' }), keyEpoch });

  const { state, read } = createGroupReader(g);
  await read();
  expect(state.get().messages.map(({ text }) => text)).toEqual(['before', '']);
  // The invite is made while still in the group. Leaving drops the first key, so after rejoining
  // it is 'before' that stays sealed.
  const t = await apiCreateInvite(g, memberToken);
  await leaveGroup(g);
  await joinWithInviteCode(buildInviteCode({ g, k: key, t, e: keyEpoch }));
  await read();
  expect(state.get().messages.map(({ text }) => text)).toEqual(['', 'after']);
});
