import { renderHook, waitFor } from '@testing-library/react-native';

import { getRegion } from '@/money/region/regionStore';
import { storage } from '@/platform/storage';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useSignedInDuties } from './useSignedInDuties';

jest.mock('@/platform/appState', () => ({
  ...jest.requireActual<object>('@/platform/appState'),
  whenDrawn: () => new Promise(() => {}),
}));

const sandbox = setUpSandbox();

test('what opens before the first screen is drawn loads for the region of the last time', async () => {
  await signInAs(sandbox);
  const stored = { region: 'EU', currency: 'EUR', country: 'DE', source: 'location', updatedAt: Date.now() };
  await storage.setItem('region:v1', JSON.stringify(stored));

  await renderHook(useSignedInDuties, { wrapper: withStore });
  await waitFor(() => expect(getRegion()).toEqual(stored));
});
