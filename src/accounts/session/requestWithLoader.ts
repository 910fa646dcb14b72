import { watchAdding } from '@/accounts/saved/addAccountMode';
import { type Failure, readFailure } from '@/core/http/readFailure';
import type { AppThunk } from '@/core/store/AppThunk';
import { hideLoader, showLoader } from '@/core/store/slices/loaderSlice';
import { readRecord, type UnknownRecord } from '@/lib/read';

type Outcome = { body: UnknownRecord; failure?: undefined } | { body?: undefined; failure: Failure };

/**
 * Shows a screen's full-screen loader until the request has ended, and answers how it did. It never answers whoever has
 * gone back from adding an account meanwhile: a late sign-in would take them out of the one in use.
 */
export function requestWithLoader(
  screen: string,
  request: () => Promise<unknown>,
): AppThunk<Promise<Outcome>> {
  return async (dispatch) => {
    dispatch(showLoader(screen));
    const hasGoneBack = watchAdding();
    const outcome = await request().then(
      (answer) => ({ body: readRecord(answer) }),
      (error: unknown) => ({ failure: readFailure(error) }),
    );
    dispatch(hideLoader());
    return hasGoneBack() ? new Promise(() => {}) : outcome;
  };
}
