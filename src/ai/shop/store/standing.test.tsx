/*
 * Checks what the draft screen and the list of drafts say once a store has changed behind the
 * app's back. Each case signs in, reads the draft's store id, changes the store or the report
 * directly in the sandbox, and then renders. Waiting for the expected text comes first, so that
 * the checks for absent texts run on a loaded screen.
 */
import { render, screen } from '@testing-library/react-native';

import { ZibboAi } from '@/ai/shop/client/ZibboAi';
import { ZibboAiDraft } from '@/ai/shop/draft/ZibboAiDraft';
import { ZibboAiDrafts } from '@/ai/shop/draft/ZibboAiDrafts';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();
const DRAFT = '7005';

// These are the two ways a store can turn out to be gone: its own answer says so, or the request
// for it is refused with 404. The failure has no end, since both screens are rendered in turn.
it.each([
  ['answers that it is deleted', () => undefined],
  ['knows it no more', () => sandbox.fail('GET stores/:id', { status: 404, times: Infinity })],
])('says that a store is gone where the marketplace %s', async (_, prepare) => {
  await signInAs(sandbox, 'sofia');
  const { storeId } = await ZibboAi.draft(DRAFT);
  await sandbox.actAs('sofia', 'DELETE', `/market/stores/${storeId}`);
  await prepare();
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: DRAFT }) });
  expect(await screen.findByText('No longer available')).toBeVisible();
  expect(screen.queryByText(/being reviewed|Your store is here|Make it known/)).toBeNull();
  await settle(sandbox);
  // The first screen shows the same words, so it must go before the list is checked.
  await screen.unmount();
  await render(<ZibboAiDrafts />, { wrapper: onScreen });
  expect(await screen.findByText('No longer available')).toBeVisible();
  expect(screen.queryByText(/Products online|Published/)).toBeNull();
});

it('counts the products that are online although the service was not told of them', async () => {
  await signInAs(sandbox, 'sofia');
  const { storeId, result } = await ZibboAi.draft(DRAFT);
  // The service is told of 0 products, so the right number can only come from the draft's own
  // products.
  const report = { storeId: Number(storeId), productsPublished: 0 };
  await sandbox.actAs('sofia', 'POST', `/api/ai-store/drafts/${DRAFT}/published`, report);
  await render(<ZibboAiDrafts />, { wrapper: onScreen });
  expect(await screen.findByText(new RegExp(`Products online: ${result?.products.length}`))).toBeVisible();
});

it('says that buyers cannot see a store that the seller has closed', async () => {
  await signInAs(sandbox, 'sofia');
  const { storeId } = await ZibboAi.draft(DRAFT);
  // A verified store that is not open stands as "hidden", which is different from being in review
  // or gone.
  await sandbox.actAs('sofia', 'PUT', `/market/stores/${storeId}/close`);
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: DRAFT }) });
  expect(await screen.findByText("Buyers can't see your store right now.")).toBeVisible();
  expect(screen.queryByText(/everybody can see it/)).toBeNull();
});
