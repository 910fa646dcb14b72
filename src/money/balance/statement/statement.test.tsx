/*
 * Checks statements from the period rules up to the screen. Pure functions are called directly,
 * while the hook and the screen run against a sandbox service whose answers can be failed,
 * replaced or held back. Results are read where a member would meet them: in the summary, the
 * toasts and the shared file.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { aMove } from '@/testing/aMove';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { generateAndShareStatement } from './generateAndShareStatement';
import { resolvePeriod, selectMoves } from './period';
import { statementStrings } from './statementStrings';
import { statementTable } from './statementTable';
import { toCsv } from './toCsv';
import { useStatement } from './useStatement';
import { WalletStatementScreen } from './WalletStatementScreen';

const sandbox = setUpSandbox();
/**
 * Reads the file shared last, so a test that generates twice sees the newer one.
 */
const sharedFile = () => device.files.read(String(device.shared.at(-1)?.uri)).toString();

it('runs last month to its last millisecond, also across the new year', () => {
  const now = new Date('2026-01-31T12:00');
  // `from` and `to` matter only to a custom period; here they just fill the type.
  const period = resolvePeriod({ period: 'lastMonth', from: now, to: now }, now, statementStrings.in('en'));
  const moves = [
    '2025-11-30T23:59:59.999',
    '2025-12-01T00:00',
    '2025-12-31T23:59:59.999',
    '2026-01-01T00:00',
  ].map((createdAt) => aMove({ createdAt }));

  expect(period.caption).toBe('December 2025');
  // Of the four moves the first and last lie just outside December, one millisecond before it and
  // at the first moment after it.
  expect(selectMoves(moves, period, 'out')).toEqual(moves.slice(1, 3));
  expect(selectMoves(moves, period, 'in')).toEqual([]);
});

it('is named by the month that it covers, also on a phone whose calendar has others', () => {
  // This locale uses the Persian calendar by default, yet the expected caption is Gregorian
  // December in Persian script.
  device.phone.locale = 'fa-IR';
  const now = new Date('2025-12-31T12:00');
  const period = resolvePeriod({ period: 'month', from: now, to: now }, now, statementStrings.in('en'));
  expect(period.caption).toBe('دسامبر ۲۰۲۵');
});

it('lets no label act as a formula or as markup', async () => {
  // The label is both a formula and markup, so one move tests the CSV and the HTML escaping.
  const moves = [aMove({ label: '=SUM("<b>")', amount: 1500, token: 'vCVQ' })];
  const request = { ...statementTable(moves, '01/12/2025 – 15/12/2025'), holder: 'Ava' };

  await generateAndShareStatement({ ...request, format: 'excel' });
  expect(device.shared[0]?.uri).toMatch(/\/Zwiventa-statement-01_12_2025_15_12_2025\.csv$/);
  expect(sharedFile()).toMatch(
    /^\uFEFF"Date",.*"Currency"\r\n".*","Payment","'=SUM\(""<b>""\)","Out","1,500","vCVQ"$/,
  );

  // HTML needs no apostrophe before the equals sign, only the entities for quotes and angle
  // brackets.
  await generateAndShareStatement({ ...request, format: 'pdf' });
  expect(sharedFile()).toContain('<td>=SUM(&quot;&lt;b&gt;&quot;)</td>');
});

it('writes dates that a spreadsheet can read, on an Arabic phone too', () => {
  device.phone.locale = 'ar-AE';
  // The invisible mark stands before the equals sign. It has to be ignored when looking for a
  // formula, or the label would slip through without its apostrophe.
  const table = statementTable([aMove({ label: '\u2066=1+1' })], '');
  expect(toCsv(table)).toMatch(/\n"\d[^\u200E-\u2069]+,"'=1\+1",[^\u200E-\u2069]+$/);
});

it('never takes a failed load for an empty period', async () => {
  await signInAs(sandbox);
  // The first failure meets the page's own load and the second meets the first attempt to
  // generate. The next attempt succeeds.
  await sandbox.fail('wallet-offline/activity', { times: 2 });
  const { result } = await renderHook(useStatement, { wrapper: onScreen });
  async function generate() {
    await act(async () => result.current.generation.submit());
    await waitFor(() => expect(result.current.generation.busy).toBe(false));
  }

  await waitFor(() => expect(result.current.loading).toBe(false));
  await act(async () => result.current.choose({ period: 'all', direction: 'in', format: 'excel' }));
  // No count is shown, since zero transactions would be a false statement about a list that never
  // loaded.
  expect(result.current.summary).toBe('All time');
  await generate();
  expect(device.toasts).toEqual(['Could not generate the statement']);

  await generate();
  // The page's load failed, so this count comes from the moves that generating fetched.
  expect(result.current.summary).toBe('All time · 19 transactions');
  expect(sharedFile().match(/"In"|"Out"/g)).toEqual(Array(19).fill('"In"'));

  // The end in 1970 lies before the start, which is still the first of the current month, so
  // nothing is selected.
  await act(async () => result.current.choose({ period: 'custom', to: new Date(0) }));
  await generate();
  expect(device.toasts.at(-1)).toBe('No transactions in this period');
});

it('says what it lacks of a member who has had more movements than the service tells', async () => {
  const at = (minute: number) => new Date(2026, 2, 10, 12, minute).toISOString();
  // The times run from 300 minutes past noon down to 1 minute past, newest first, so the oldest
  // known move is at 12:01.
  const items = range(300).map((minute) => aMove({ id: String(minute), createdAt: at(300 - minute) }));
  await signInAs(sandbox);
  await sandbox.answer('wallet-offline/activity', { data: { items } }, { times: Infinity });
  const { result } = await renderHook(useStatement, { wrapper: onScreen });
  await act(async () => result.current.choose({ period: 'all' }));
  const lack = /\(without transactions before Mar 10, 2026, 12:01\sPM\)/;
  await waitFor(() => expect(result.current.summary).toMatch(lack));
  await act(async () => result.current.generation.submit());
  await waitFor(() => expect(sharedFile()).toMatch(lack));

  // March 9 lies wholly before the oldest known move. The toast must name the gap and not claim
  // that nothing happened that day.
  const day = { period: 'custom', from: new Date(2026, 2, 9), to: new Date(2026, 2, 9) } as const;
  await act(async () => result.current.choose(day));
  await act(async () => result.current.generation.submit());
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(lack));
  // March 11 begins after the oldest known move, so nothing can be missing and the caption stays
  // plain.
  await act(async () => result.current.choose({ from: new Date(2026, 2, 11), to: new Date(2026, 2, 11) }));
  expect(result.current.summary).toBe('11/03/2026 – 11/03/2026 · 0 transactions');
});

it('holds what has moved while the member was in another app', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(useStatement, { wrapper: onScreen });
  await act(async () => result.current.choose({ period: 'all', direction: 'in' }));
  await waitFor(() => expect(result.current.summary).toBe('All time · 19 transactions'));
  // Going to the background and back is what makes the page load again; the transfer between the
  // two must then be counted.
  await act(async () => device.app.setState('background'));
  const transfer = { toUserId: 1, token: 'vCVQ', amount: 5 };
  await sandbox.actAs('liam', 'POST', '/api/user/me/transfer-internal', transfer);
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(result.current.summary).toBe('All time · 20 transactions'));
});

it('holds what has moved since the page was opened', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(useStatement, { wrapper: onScreen });
  await act(async () => result.current.choose({ period: 'all', direction: 'in', format: 'excel' }));
  await waitFor(() => expect(result.current.summary).toBe('All time · 19 transactions'));
  const transfer = { toUserId: 1, token: 'vCVQ', amount: 5 };
  // The app stays in front this time, so only the fetch made by generating can bring the twentieth
  // move.
  await sandbox.actAs('liam', 'POST', '/api/user/me/transfer-internal', transfer);
  await act(async () => result.current.generation.submit());
  await waitFor(() => expect(sharedFile().match(/"In"/g)).toHaveLength(20));
  expect(result.current.summary).toBe('All time · 20 transactions');
});

it('is not shared over another screen that the member has moved on to', async () => {
  await signInAs(sandbox);
  const { cover } = await renderCoverable(() => <WalletStatementScreen />);
  await settle(sandbox);
  // The answer is held until the page is covered, which puts the move to another screen in the
  // middle of generating.
  const release = await sandbox.hold('wallet-offline/activity');
  await press(/^Generate/);
  await cover();
  await act(async () => release());
  await settle(sandbox);
  // A covered page neither opens the share sheet nor shows a toast.
  expect(device.shared).toEqual([]);
  expect(device.toasts).toEqual([]);
});
