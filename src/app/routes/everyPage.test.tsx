import { act, fireEvent, screen } from '@testing-library/react-native';
import { escapeRegExp } from 'es-toolkit';

import { testHandle } from '@/app/sandbox/testHandle';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { groupByStart, readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

const BACK_END = ['api', 'market', 'rewards', 'ext'];
/** What these call empty is kept on the phone, or waits for the member. */
const EMPTY_BY_THEMSELVES = ['CorvEat', 'Discover', 'Drafts'];

const sandbox = setUpSandbox();
const routesWithPages = readSampledRoutes(require).filter(({ pages }) => pages.length > 0);

const press = (label: string) =>
  fireEvent.press(
    screen.queryAllByRole('tab', { name: new RegExp(escapeRegExp(label)) }).at(-1) ??
      screen.getByRole('button', { name: label }),
  );

// Each load that fails here on purpose is logged, and would fill pages.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

// The other pages can't be reached unless the screen has loaded, so the back end breaks after that.
it.each(groupByStart(routesWithPages))(
  'calls no page of $title empty that failed to load',
  async ({ member, routes }) => {
    await renderApp(sandbox, member);

    for (const { name, params, pages } of routes) {
      await openAndSettle(sandbox, name, params);
      await Promise.all(BACK_END.map((base) => sandbox.fail(`/${base}/*`, { times: Infinity })));
      for (const labels of pages) {
        for (const label of labels) await press(label);
        await settle(sandbox, name);
        const shows = (testId: string) => screen.queryByTestId(testId) !== null;
        const page = labels.at(-1) ?? '';
        expect({ page, crashed: shows('screen-error') }).toEqual({ page, crashed: false });
        if (!EMPTY_BY_THEMSELVES.includes(page))
          expect({ page, isCalledEmpty: shows('empty-state') }).toEqual({ page, isCalledEmpty: false });
      }
      await act(async () => testHandle.home());
      await act(() => sandbox.restore());
    }
    await settle(sandbox);
  },
);
