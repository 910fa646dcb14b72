/*
 * Checks that a form opened again after a lost save doesn't undo what others do to its list.
 */
import { act, renderHook } from '@testing-library/react-native';

import { noteUnsent } from '@/lib/typedTexts';

import { useEdits } from './useEdits';

it('leaves to others what they do to a list while a form is open again whose save got no answer', async () => {
  const what = ['palette', 1];
  const open = (colours: string[]) => renderHook(() => useEdits(what, { colours }));
  const left = await open(['red']);
  await act(() => left.result.current.change({ colours: ['red', 'blue'] }));
  // Both come from one render: `hear` finds the try that `merge` adds by the count of tries before
  // it.
  const { form, merge, hear } = left.result.current;
  await act(async () => {
    merge(form, { colours: ['red'] });
    await expect(hear(form, Promise.reject(new Error('timeout')))).rejects.toThrow();
  });
  noteUnsent(what);
  await left.unmount();

  const { result } = await open(['red', 'blue', 'green']);
  await act(async () => {
    // The second list is the newest record, where others swapped green for grey. The form still
    // holds green, which must not return.
    const sent = result.current.merge(result.current.form, { colours: ['red', 'blue', 'grey'] });
    expect(sent).toEqual({ colours: ['red', 'blue', 'grey'] });
  });
});
