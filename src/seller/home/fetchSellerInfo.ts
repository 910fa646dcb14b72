import dayjs from 'dayjs';

import type { AppThunk } from '@/core/store/AppThunk';
import { setAnalytics, setSellerInfo } from '@/core/store/slices/appActions';

import { Analytics } from './Analytics';
import { Home } from './Home';
import type { SellerAnalytics } from './SellerInfo';

export const monthOf = (day: Date) => dayjs(day).format('YYYY-MM');

/** The month of `day`, to its last millisecond. */
export async function fetchMonth(day: Date): Promise<SellerAnalytics> {
  const month = dayjs(day);
  const ends = [month.startOf('month').toISOString(), month.endOf('month').toISOString()] as const;
  return { ...(await Analytics.getGraphData(...ends)), month: monthOf(day) };
}

/** Loads the seller's summary and the figures of the month of `day`. Stores both or neither. */
export const fetchSellerInfo =
  (day: Date): AppThunk =>
  async (dispatch) => {
    try {
      const info = await Home.getsellerhome();
      const figures = await fetchMonth(day);
      dispatch(setSellerInfo(info));
      dispatch(setAnalytics(figures));
    } catch (error) {
      console.warn('Error getsellerhome details:', error);
    }
  };
