/*
 * Drives the useImport hook with preview calls that the test settles by hand, so that a link can
 * be changed while an answer is still on its way.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { ImportPreview } from '@/social/import/ImportPreview';
import { SocialImport } from '@/social/import/SocialImport';
import { deferredCalls } from '@/testing/deferred';

import { useImport } from './useImport';

const OLD: ImportPreview = {
  importId: 1,
  platform: 'x',
  author: 'ava',
  authorMismatch: false,
  caption: '',
  media: [],
};

test('neither a preview nor its failure appears under a link that was changed meanwhile', async () => {
  const previews = deferredCalls<ImportPreview>();
  jest.spyOn(SocialImport, 'preview').mockImplementation(previews.fn);
  const { result } = await renderHook(() => useImport('https://x.example/@ava/1', jest.fn()));

  // The request for /1 is left pending while the link becomes /2, so its late answer must not be
  // shown.
  await act(() => result.current.doPreview.submit());
  await act(() => result.current.typeLink('https://x.example/@ava/2'));
  await act(async () => previews.calls[0]?.resolve(OLD));
  expect(result.current.preview).toBeUndefined();

  // The same order with a rejection: calls[1] fails after the link has moved to /3.
  await act(() => result.current.doPreview.submit());
  await act(() => result.current.typeLink('https://x.example/@ava/3'));
  await act(async () => previews.calls[1]?.reject(new Error('SOCIAL_NO_MEDIA')));
  expect(result.current.errorText).toBeUndefined();

  // With no change in between the answer does appear, so the checks above did not pass merely
  // because nothing is ever shown; typing /4 then clears it.
  await act(() => result.current.doPreview.submit());
  await act(async () => previews.calls[2]?.resolve(OLD));
  expect(result.current.preview).toBe(OLD);
  await act(() => result.current.typeLink('https://x.example/@ava/4'));
  expect(result.current.preview).toBeUndefined();
});
