import { act, renderHook, waitFor } from '@testing-library/react-native';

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
  const picked = Promise.withResolvers<picking.IdentityFile>();
  jest.spyOn(picking, 'pickIdentityFile').mockReturnValue(picked.promise);
  const { result, unmount } = await renderHook(useIdentityCheck);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  await act(async () => result.current.add('front', 'camera'));
  await unmount();
  picked.resolve({ uri, type: 'image/png', name: 'front.png', size: 7, isPdf: false });
  await waitFor(async () => expect(await files.sizeOf(uri)).toBeNull());
});
