import dayjs from 'dayjs';

import type { AppThunk } from '@/core/store/AppThunk';
import { setAnalytics, setSellerInfo } from '@/core/store/slices/appActions';

import { Analytics } from './Analytics';
import { Home } from './Home';

/** Loads the seller's summary and the figures of the month of `day`, to its last millisecond. Stores both or neither. */
export const fetchSellerInfo =
  (day: Date): AppThunk =>
  async (dispatch) => {
    try {
      const info = await Home.getsellerhome();
      const month = dayjs(day);
      const figures = await Analytics.getGraphData(
        month.startOf('month').toISOString(),
        month.endOf('month').toISOString(),
      );
      dispatch(setSellerInfo(info));
      dispatch(setAnalytics(figures));
    } catch (error) {
      console.warn('Error getsellerhome details:', error);
    }
  };
