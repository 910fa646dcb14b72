/*
 * Loads the seller's summary and a month's figures and puts them into the app store.
 * `fetchSellerInfo` runs both requests through `home`, whose callback does the storing.
 */
import dayjs from 'dayjs';

import type { AppThunk } from '@/core/store/AppThunk';
import { setAnalytics, setSellerInfo } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { createNewest } from '@/lib/createNewest';

import { Analytics } from './Analytics';
import { Home } from './Home';
import type { SellerAnalytics } from './SellerInfo';

export const monthOf = (day: Date) => dayjs(day).format('YYYY-MM');

/** The month of `day`, to its last millisecond. */
export async function fetchMonth(day: Date): Promise<SellerAnalytics> {
  const month = dayjs(day);
  // The month is cut in local time and sent in UTC. Any day of February 2025 gives 1 February
  // 00:00 to 28 February 23:59:59.999, local time.
  const ends = [month.startOf('month').toISOString(), month.endOf('month').toISOString()] as const;
  return { ...(await Analytics.getGraphData(...ends)), month: monthOf(day) };
}

/**
 * The requests run one after the other, and if either fails there is no pair to store.
 */
async function fetchHome(day: Date) {
  const info = await Home.getsellerhome();
  return { info, figures: await fetchMonth(day) };
}

const home = createNewest<Awaited<ReturnType<typeof fetchHome>>>(({ info, figures }) => {
  store.dispatch(setSellerInfo(info));
  store.dispatch(setAnalytics(figures));
});

/** Loads the seller's summary and the figures of the month of `day`. Stores both or neither. */
export const fetchSellerInfo =
  (day: Date): AppThunk =>
  async () => {
    try {
      await home.look(() => fetchHome(day));
    } catch (error) {
      // The error ends here, so the thunk still resolves and `useHomeLoads` can take its loader
      // away.
      console.warn('Error getsellerhome details:', error);
    }
  };
