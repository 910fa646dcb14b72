import dayjs from 'dayjs';

import type { AppThunk } from '@/core/store/AppThunk';
import { setAnalytics, setSellerInfo } from '@/core/store/slices/appActions';

import { Analytics } from './Analytics';
import { Home } from './Home';

/** The month of `day`, to its last millisecond. */
export function fetchMonth(day: Date) {
  const month = dayjs(day);
  return Analytics.getGraphData(month.startOf('month').toISOString(), month.endOf('month').toISOString());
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
