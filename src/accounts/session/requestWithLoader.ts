import { type Failure, readFailure } from '@/core/http/readFailure';
import type { AppThunk } from '@/core/store/AppThunk';
import { hideLoader, showLoader } from '@/core/store/slices/loaderSlice';
import { readRecord, type UnknownRecord } from '@/lib/read';

type Outcome = { body: UnknownRecord; failure?: undefined } | { body?: undefined; failure: Failure };

/** Shows a screen's full-screen loader until the request has ended, and answers how it did. */
export function requestWithLoader(
  screen: string,
  request: () => Promise<unknown>,
): AppThunk<Promise<Outcome>> {
  return async (dispatch) => {
    dispatch(showLoader(screen));
    try {
      return { body: readRecord(await request()) };
    } catch (error) {
      return { failure: readFailure(error) };
    } finally {
      dispatch(hideLoader());
    }
  };
}
