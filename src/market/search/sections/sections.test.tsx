/*
 * Renders the search sections against a sandboxed server and the app's real state store. Each test
 * starts signed in, and some then make a request fail or hold it back to reach states that pass
 * too quickly otherwise.
 */
import { NavigationContainer } from '@react-navigation/native';
import { render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { store } from '@/core/store/store';
import { getProductsList } from '@/market/catalogue/productActions';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { ProductsAndServicesSection } from './ProductsAndServicesSection';
import { SearchBarResults } from './SearchBarResults';
import { StoresSection } from './StoresSection';
import { TopSellers } from './TopSellers';
import { TrendingCategories } from './TrendingCategories';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

/**
 * The safe area provider renders its children only once it has measurements, and no native side
 * delivers them in a test.
 */
const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
/**
 * Waits for the text to appear, so it serves for content that arrives after a request.
 */
const find = (text: string | RegExp) => screen.findByText(text);

const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={METRICS}>
    <Provider store={store}>
      <NavigationContainer>{children}</NavigationContainer>
    </Provider>
  </SafeAreaProvider>
);

// The first result must be on screen before the failure is set up; otherwise the final check would
// pass without anything having been dropped.
it('says so when the search for a new text fails, and drops the earlier results', async () => {
  await render(<ProductsAndServicesSection searchText="mug" />, { wrapper });
  await find('Stoneware mug');
  await sandbox.fail('GET products');
  await screen.rerender(<ProductsAndServicesSection searchText="lamp" />);

  expect(await find('Try again')).toBeOnTheScreen();
  expect(screen.queryByText('Stoneware mug')).toBeNull();
});

// The request is released only after the searching text has gone, which proves that emptying the
// text ended the search and not the answer.
it('stops searching when the text is emptied during a request', async () => {
  const release = await sandbox.hold('GET stores/search');
  await render(<StoresSection searchText="a" />, { wrapper });
  await find('Searching stores...');
  await screen.rerender(<StoresSection searchText="" />);
  await waitFor(() => expect(screen.queryByText('Searching stores...')).toBeNull());
  await release();
});

// The products are loaded before the render. Each of the three texts is then awaited in turn.
it('fills the browse rows from the state store', async () => {
  await store.dispatch(getProductsList());
  await render(
    <>
      <SearchBarResults />
      <TopSellers />
      <TrendingCategories />
    </>,
    { wrapper },
  );

  for (const text of ['Stoneware mug', 'Terra Ceramics', 'Kitchen'])
    expect(await find(text)).toBeOnTheScreen();
});
