/*
 * Checks a post's subtitles from the cache up to the editor hook, against a sandbox in place of
 * the server. There, answers can be held back, lost, failed or written by hand, and `actAs`
 * changes the data as another phone would. The editor tests correct cues through `editCue`, then
 * wait for the cues or for `save.busy` before they look. Tables at the end cover the search for a
 * cue and the limit on length.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { evict } from '@/core/session/evict';
import { notifyAccountChange } from '@/lib/accountChange';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { canSubtitle } from './canSubtitle';
import { findCue } from './findCue';
import {
  loadSubtitles,
  peekSubtitles,
  removeSubtitles,
  requestSubtitles,
  saveSubtitles,
} from './subtitlesApi';
import { useSubtitleEditor } from './useSubtitleEditor';

const sandbox = setUpSandbox();
const POST_ID = '104';
const READ = 'GET post/:id/subtitles';

describe('the cache', () => {
  beforeEach(async () => {
    // The cache belongs to the module and would carry over between tests; a change of account
    // empties it.
    notifyAccountChange();
    await signInAs(sandbox, 'diego');
  });

  it('shares one read, and keeps its answer until the account changes', async () => {
    await Promise.all([loadSubtitles(POST_ID), loadSubtitles(POST_ID)]);
    expect(await loadSubtitles(POST_ID)).toMatchObject({ status: 'ready', mine: true });
    // The first two calls begin before either is answered and share a request. The third is served
    // from what that brought.
    expect(await sandbox.requests(READ)).toHaveLength(1);

    notifyAccountChange();
    expect(peekSubtitles(POST_ID)).toBeUndefined();
  });

  it('does not let an older read bring removed subtitles back', async () => {
    // The removal is only acknowledged, so the held read still finds the old cues.
    await sandbox.answer('DELETE post/:id/subtitles', {});
    // Held until the removal is done, so that the older read is answered last.
    const release = await sandbox.hold(READ);
    const reading = loadSubtitles(POST_ID);
    await removeSubtitles(POST_ID);
    await release();

    // The caller of the older read gets the newer state as well, not the cues in its own answer.
    expect(await reading).toMatchObject({ status: 'none' });
    expect(peekSubtitles(POST_ID)).toMatchObject({ status: 'none' });
  });

  it('holds what was saved, begun anew or removed although the answer was lost', async () => {
    await sandbox.lose('PUT post/:id/subtitles');
    // This must resolve in spite of the lost answer: a rejection would end the test here.
    await saveSubtitles(POST_ID, [{ s: 0, e: 2, t: 'Twelve knots' }]);
    expect(peekSubtitles(POST_ID)).toMatchObject({ cues: [{ t: 'Twelve knots' }] });
    await sandbox.lose('POST post/:id/subtitles');
    await requestSubtitles(POST_ID, true);
    expect(peekSubtitles(POST_ID)).toMatchObject({ status: 'pending' });
    await sandbox.lose('DELETE post/:id/subtitles');
    await removeSubtitles(POST_ID);
    expect(peekSubtitles(POST_ID)).toMatchObject({ status: 'none' });
  });
});

it('keeps the corrections that are typed while others are being saved, also over an expired session', async () => {
  await signInAs(sandbox, 'diego');
  const open = () => renderHook(() => useSubtitleEditor(POST_ID), { wrapper: withStore });
  const { result, unmount } = await open();
  await waitFor(() => expect(result.current.cues).not.toEqual([]));
  // Takes the cues afresh at each call. A missing index corrects nothing instead of throwing, so
  // the cues have to be there first.
  const correct = (index: number, text: string) =>
    act(async () =>
      result.current.cues.slice(index, index + 1).forEach((cue) => result.current.editCue(cue, text)),
    );

  // Blanks alone count as an empty line, which the save drops.
  await correct(0, ' ');
  await correct(1, 'We');
  const release = await sandbox.hold('PUT post/:id/subtitles');
  await act(async () => result.current.save.submit());
  // Typed after "We" was sent and before its answer, which must not overwrite it.
  await correct(1, 'We let');
  await act(release);
  await waitFor(() => expect(result.current.save.busy).toBe(false));
  await unmount();
  // The hook is gone and the session ends, so the correction has to outlive both until the same
  // member returns.
  await act(() => evict('stale_session'));
  await act(() => signInAs(sandbox, 'diego'));
  const { result: reopened } = await open();
  // The emptied line has gone, and moved the others up.
  await waitFor(() => expect(reopened.current.cues[0]?.t).toBe('We let'));
  // "We let" differs from the "We" that was saved, so there is still something to save.
  expect(reopened.current.isChanged).toBe(true);
});

it('saves a correction into what another phone has made of the subtitles', async () => {
  await signInAs(sandbox, 'diego');
  const { result } = await renderHook(() => useSubtitleEditor(POST_ID), { wrapper: withStore });
  await waitFor(() => expect(result.current.cues).toHaveLength(3));
  const correct = (text: string) =>
    act(async () => result.current.cues.slice(0, 1).forEach((cue) => result.current.editCue(cue, text)));
  const save = async () => {
    await act(async () => result.current.save.submit());
    await waitFor(() => expect(result.current.save.busy).toBe(false));
  };
  const path = `/api/post/${POST_ID}/subtitles`;

  await correct('Noon');
  const theirs = result.current.cues.map((cue) => ({ ...cue, t: cue.s === 2 ? 'Sails out' : cue.t }));
  await sandbox.actAs('diego', 'PUT', path, { cues: theirs });
  await save();
  // Both corrections are there: saving the first line has not put back the older text of the
  // second.
  expect(result.current.cues.map(({ t }) => t).slice(0, 2)).toEqual(['Noon', 'Sails out']);

  // A new transcription has put its first line elsewhere.
  await correct('Night');
  // One line now takes the place of all the others, and "Night" was not written for it. The save
  // is expected to drop the correction, say so, and show the new line.
  await sandbox.actAs('diego', 'PUT', path, { cues: [{ s: 0, e: 3, t: 'At noon we sailed' }] });
  await save();
  expect(device.toasts.at(-1)).toContain('Could not save the subtitles');
  expect(result.current.cues.map(({ t }) => t)).toEqual(['At noon we sailed']);

  await correct('Night');
  await sandbox.actAs('diego', 'DELETE', path);
  await save();
  // Still none, so saving a correction has not recreated what was removed.
  expect(await loadSubtitles(POST_ID, true)).toMatchObject({ status: 'none' });
});

it('starts no transcription in place of lines that another phone has made since one failed', async () => {
  await signInAs(sandbox, 'diego');
  // Holds for a single read. The sandbox itself still has three lines, which the next read finds.
  await sandbox.answer(READ, { data: { status: 'failed', cues: [] } });
  const { result } = await renderHook(() => useSubtitleEditor(POST_ID), { wrapper: withStore });
  await waitFor(() => expect(result.current.subtitles?.status).toBe('failed'));
  // Reads once more before it asks for a transcription, finds the lines and shows them instead.
  await act(async () => result.current.generate.submit());
  await waitFor(() => expect(result.current.cues).toHaveLength(3));
  expect(device.toasts).toEqual([expect.stringContaining('changed meanwhile')]);
  expect(await sandbox.requests('POST post/:id/subtitles')).toEqual([]);
});

it('keeps the corrections while the subtitles cannot be read', async () => {
  await signInAs(sandbox, 'diego');
  const open = () => renderHook(() => useSubtitleEditor(POST_ID), { wrapper: withStore });
  const first = await open();
  await waitFor(() => expect(first.result.current.cues).not.toEqual([]));
  await act(async () =>
    first.result.current.cues.slice(0, 1).forEach((cue) => first.result.current.editCue(cue, 'Hi')),
  );
  // Leaves with the correction unsaved.
  await first.unmount();

  await sandbox.fail(READ, { status: 500 });
  const second = await open();
  // It offers no new transcription, which would end them.
  await waitFor(() => expect(second.result.current.failure).toBeDefined());
  expect(second.result.current.subtitles).toBeUndefined();
  await act(second.result.current.reload);
  await waitFor(() => expect(second.result.current.cues[0]?.t).toBe('Hi'));

  // Empty data gives the save no lines to correct, and the correction has to survive that.
  await sandbox.answer(READ, { data: {} });
  await act(async () => second.result.current.save.submit());
  await waitFor(() => expect(second.result.current.save.busy).toBe(false));
  expect(second.result.current.cues[0]?.t).toBe('Hi');
});

// Rows hold the second, the hint and the expected index, over cues of 0–2, 2–4 and 8–10. Second 2
// belongs to cue 1, because ends are exclusive, and is found right after hint 0. Second 4 falls in
// the gap. From hint 2 back to 0.5, and from -1 ahead to 9, neither guess fits and the binary
// search decides.
it.each([
  [2, 0, 1],
  [4, 1, -1],
  [0.5, 2, 0],
  [9, -1, 2],
])('finds the cue at second %d from hint %d', (seconds, hint, found) => {
  const cues = [0, 2, 8].map((s) => ({ s, e: s + 2, t: '' }));
  expect(findCue(cues, seconds, hint)).toBe(found);
});

// The limit of 600 has one second to spare, so 601 passes and 602 does not. 601,000 is above 3600,
// hence taken for milliseconds and divided to 601. The picture in front is skipped, and the
// capitals in the type make no difference.
it.each([
  [601, true],
  [602, false],
  [601_000, true],
  [602_000, false],
])('offers subtitles for a length of %d: %s', (duration, offered) => {
  expect(canSubtitle([{ type: 'image/png' }, { type: 'Video/MP4', duration }])).toBe(offered);
});
