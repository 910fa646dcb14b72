/*
 * Checks when the app's modules load, through mock factories that note the first time each module
 * is required.
 */
import './startUp/prepareProcess';
import { render, waitFor } from '@testing-library/react-native';

import { ThemeBoot } from './ThemeBoot';

/**
 * Jest lifts the mock factories above this line and lets them use outer variables only with the
 * prefix "mock".
 */
const mockLoaded: string[] = [];

jest.mock('@/ui/theme/scaling', () => {
  mockLoaded.push('the size of the window');
  return jest.requireActual('@/ui/theme/scaling');
});
jest.mock('./App', () => {
  mockLoaded.push('the app');
  return { App: () => null };
});

it('loads the app with its first screen, and not when a push starts the script', async () => {
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(mockLoaded).toEqual([]);

  await render(<ThemeBoot />);
  await waitFor(() => expect(mockLoaded).toContain('the app'));
});
