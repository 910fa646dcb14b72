/*
 * Draws two ads at once, one on the page and one in an open modal, then compares the tokens of the
 * events that the sandbox received. Only the ad in the modal may be counted while the modal is
 * open, and the page's ad follows once it is closed.
 */
import { render, waitFor } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import type { ViewInstance } from 'react-native';

import type { AdItem } from '@/ads/delivery/AdItem';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { Modal } from '@/ui/primitives';

import { useImpression } from './useImpression';

const sandbox = setUpSandbox();
const ADS = { page: { id: '1', token: 'page' } as AdItem, window: { id: '2', token: 'window' } as AdItem };

/** An ad that fills a part of the phone's window. */
function Ad({ ad }: { ad: AdItem }) {
  const view = useImpression(ad);
  // Both ads report the same rectangle, so being covered is the only thing that can tell them
  // apart.
  const measureInWindow = (note: (...rect: number[]) => void) => note(0, 0, 100, 100);
  // The component draws nothing, so the hook's reference is filled by hand with the one method
  // that the hook calls.
  useImperativeHandle(view, () => ({ measureInWindow }) as ViewInstance);
  return null;
}

it('counts an ad once it is seen, which it is not under another window', async () => {
  await signInAs(sandbox);
  const counted = async () =>
    (await sandbox.requests('POST ads/events')).map(({ body }) => (body as { token: string }).token);
  const page = (isOpen: boolean) => (
    <>
      <Ad ad={ADS.page} />
      <Modal visible={isOpen}>
        <Ad ad={ADS.window} />
      </Modal>
    </>
  );
  const view = await render(page(true), { wrapper: onScreen });
  await waitFor(async () => expect(await counted()).toEqual(['window']));
  await view.rerender(page(false));
  // The list must grow by one: a second 'window' would mean that a serving was counted twice.
  await waitFor(async () => expect(await counted()).toEqual(['window', 'page']));
});
