/*
 * Runs `useIdentityCheck` against the sandbox with the picker replaced by a mock. The cases are
 * about timing: a file that is ready after the form has gone, answers that come in the wrong
 * order, and uploads whose outcome the form never hears. Each test waits for the first load to end
 * before it adds a document.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { KycKind } from '@/money/bank/client/BankKyc';
import { files } from '@/platform/files';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import * as picking from './pickIdentityFile';
import { useIdentityCheck } from './useIdentityCheck';

const sandbox = setUpSandbox();

it('keeps no identity document on the phone that was ready only after the member had left', async () => {
  await signInAs(sandbox, 'liam');
  const uri = files.uriIn('cache', 'front.png');
  await files.write(uri, 'picture');
  // Left unresolved, so that the picker is still open when the form goes away.
  const picked = Promise.withResolvers<picking.IdentityFile>();
  jest.spyOn(picking, 'pickIdentityFile').mockReturnValue(picked.promise);
  const { result, unmount } = await renderHook(useIdentityCheck);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  await act(async () => result.current.add('front', 'camera'));
  await unmount();
  // The file arrives after the unmount, so the hook has to remove it by itself. A size of null
  // then shows that it is gone.
  picked.resolve({ uri, type: 'image/png', name: 'front.png', size: 7, isPdf: false });
  await waitFor(async () => expect(await files.sizeOf(uri)).toBeNull());
});

async function openCheck() {
  const check = await renderHook(useIdentityCheck);
  await waitFor(() => expect(check.result.current.isLoading).toBe(false));
  return check;
}

/**
 * Writes a real file for the side and makes the picker return it. `add` hands back no promise, so
 * the tests watch `uploading` or the documents to learn that an upload has ended.
 */
async function add({ result }: Awaited<ReturnType<typeof openCheck>>, kind: KycKind) {
  const uri = files.uriIn('cache', `${kind}.png`);
  await files.write(uri, 'picture');
  const file = { uri, type: 'image/png', name: `${kind}.png`, size: 7, isPdf: false };
  jest.spyOn(picking, 'pickIdentityFile').mockResolvedValue(file);
  await act(async () => result.current.add(kind, 'camera'));
}

it('knows of both sides, whichever upload is answered first', async () => {
  await signInAs(sandbox, 'liam');
  const check = await openCheck();
  const { result } = check;
  const release = await sandbox.holdAnswer('POST bank/kyc/documents');
  await add(check, 'front');
  // The back is added once the front's request has arrived, which makes the held answer the
  // front's.
  await waitFor(async () => expect(await sandbox.requests('POST bank/kyc/documents')).toHaveLength(1));
  await add(check, 'back');
  // The back finishes while the front still waits. The front's answer then comes last, and must
  // not wipe out the back.
  await waitFor(() => expect(result.current.uploading.back).toBe(false));
  await act(async () => release());
  await waitFor(() => expect(result.current.uploading.front).toBe(false));
  // Sorted, because the order of the documents does not matter here.
  expect(result.current.kyc?.documents.map(({ kind }) => kind).sort()).toEqual(['back', 'front']);
});

it('knows of what was sent from an earlier form, and of what arrived without an answer', async () => {
  await signInAs(sandbox, 'liam');
  const first = await openCheck();
  const release = await sandbox.hold('POST bank/kyc/documents');
  await add(first, 'front');
  await first.unmount();
  const second = await openCheck();
  const documents = () => second.result.current.kyc?.documents.map(({ kind }) => kind).sort();
  // The second form never started this upload. It sees the flag because the store of uploads
  // outlives the first form.
  expect(second.result.current.uploading.front).toBe(true);
  await act(async () => release());
  // The answer went to the form that has gone, so the document shows up here through the reload
  // that follows the end of the uploads.
  await waitFor(() => expect(documents()).toEqual(['front']));

  // Now the answer is lost: the upload fails on the phone, yet the bank has the document, and the
  // same reload brings it in.
  await sandbox.lose('POST bank/kyc/documents');
  await add(second, 'back');
  await waitFor(() => expect(documents()).toEqual(['back', 'front']));
});
