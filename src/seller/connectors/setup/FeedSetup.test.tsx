/*
 * Runs the feed setup against a sandboxed server and device, from choosing a source to importing
 * it. The tests look at what is hard to see by hand: late answers, lost answers and a seller who
 * leaves midway. They steer the timing by losing, stalling or holding a request, then check the
 * screen, the toasts or the number of requests sent.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { FeedSetup } from './FeedSetup';

const sandbox = setUpSandbox();

/**
 * Waits for the button to appear, so a step can follow one that is still loading.
 */
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

/**
 * Brings a test to the file source with no file chosen yet.
 */
async function openForFile() {
  await signInAs(sandbox, 'sofia');
  await render(<FeedSetup />, { wrapper: onScreenWith({ storeId: '1', kind: 'FEED', maxFeedMb: 20 }) });
  await press('Upload a file');
}

// Covers both directions: an error about missing input goes when a file arrives, and one about a
// file type goes when the source changes to an address.
it('forgets what was wrong with one source once another is chosen', async () => {
  await openForFile();
  await press('Preview');
  await screen.findByText('Fill in all the fields.');
  device.pickers.choose('cups.csv');
  await press('Choose a file');
  await screen.findByText('cups.csv');
  expect(screen.queryByText('Fill in all the fields.')).toBeNull();

  device.pickers.choose('cups.pdf');
  await press('Change file');
  await screen.findByText('Choose a CSV, TSV, XML or XLSX file.');
  await press('Feed URL');
  expect(screen.queryByText('Choose a CSV, TSV, XML or XLSX file.')).toBeNull();
});

// Were the preview to go out now, it would describe the old file while the new one takes its
// place.
it('reads no file while another is on its way, whose columns may differ', async () => {
  await openForFile();
  device.pickers.choose('cups.csv');
  await press('Choose a file');
  await screen.findByText('cups.csv');

  let finish = () => {};
  // Queues a picker answer that stays open until `finish` is called, so that Preview is pressed
  // while the picker is still pending. It ends empty, as if no file had been picked.
  device.pickers.answers.push(new Promise((resolve) => (finish = () => resolve([]))));
  await press('Change file');
  await press('Preview');
  // Inside `act`, so that state changes caused by the picker's answer are applied before the
  // check.
  await act(async () => finish());
  expect(await sandbox.requests('POST shop-connectors/*')).toEqual([]);
});

it('connects a feed once although the answer gets lost', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<FeedSetup />, { wrapper: onScreenWith({ storeId: '1', kind: 'FEED', maxFeedMb: 20 }) });
  await fireEvent.changeText(screen.getByLabelText('Feed URL'), 'https://feeds.example/feed.xml');
  await press('Preview');
  // Set after the preview and before the import, so only the import's answer is lost.
  await sandbox.lose('POST shop-connectors/stores/:id/feed');
  await press('Import 2 products');
  // The alert marks the end of the import; counting requests before it could miss a second one
  // sent later.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  expect(await sandbox.requests('POST shop-connectors/stores/:id/feed')).toHaveLength(1);
});

// The form is gone when the failure arrives, so the address has to outlive the component for the
// second opening to show it.
it('keeps the address of a feed that was not imported after its seller had left', async () => {
  await signInAs(sandbox, 'sofia');
  const open = () =>
    render(<FeedSetup />, { wrapper: onScreenWith({ storeId: '1', kind: 'FEED', maxFeedMb: 20 }) });
  const { unmount } = await open();
  await fireEvent.changeText(screen.getByLabelText('Feed URL'), 'https://feeds.example/feed.xml');
  await press('Preview');
  const fail = await sandbox.stall('POST shop-connectors/stores/:id/feed');
  await press('Import 2 products');
  // The request must be out before the form is unmounted, or the test would not cover an import
  // under way.
  await waitFor(async () =>
    expect(await sandbox.requests('POST shop-connectors/stores/:id/feed')).toHaveLength(1),
  );
  await unmount();
  await fail();
  // The toast shows that the failure has been dealt with, so the form is opened again only after
  // that.
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await open();
  expect(screen.getByLabelText('Feed URL')).toHaveDisplayValue('https://feeds.example/feed.xml');
});

// The first preview is still held when the second is asked for, so a lock that outlived the form
// would block it.
it('lets a seller who has left a slow preview try another address at once', async () => {
  await signInAs(sandbox, 'sofia');
  const open = () =>
    render(<FeedSetup />, { wrapper: onScreenWith({ storeId: '1', kind: 'FEED', maxFeedMb: 20 }) });
  const { unmount } = await open();
  await fireEvent.changeText(screen.getByLabelText('Feed URL'), 'https://slow.example/feed.xml');
  const release = await sandbox.hold('POST shop-connectors/stores/:id/feed/preview');
  await press('Preview');
  await unmount();

  await open();
  await fireEvent.changeText(screen.getByLabelText('Feed URL'), 'https://feeds.example/feed.xml');
  await press('Preview');
  // Found before the release below, which proves that the second preview didn't wait for the
  // first.
  await screen.findByRole('button', { name: 'Import 2 products' });
  await release();
});
