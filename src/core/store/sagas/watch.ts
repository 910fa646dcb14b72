/*
 * Turns list and profile requests into loads and puts their outcome back into the store. watch
 * runs watchLists until a reset; watchLists starts the watchers, and these fork workers that call
 * a loader and put a success or failure action. The watchers decide which earlier loads to cancel,
 * so the workers need not check whether their answer is still wanted.
 */
import type { Action } from '@reduxjs/toolkit';
import type { SagaIterator, Task } from 'redux-saga';
import { call, cancel, fork, put, race, take, takeLatest } from 'redux-saga/effects';

import { ACCOUNT_SWITCH_RESET } from '@/core/session/accountEpoch';
import { resetData } from '@/core/store/resetData';
import * as chatUsers from '@/core/store/slices/chatUserSlice';
import * as social from '@/core/store/slices/fennikUserActions';
import { asksForFirstPage, type PageRequest } from '@/core/store/slices/pageNumbers';
import type { Member } from '@/core/user/Member';
import { getStrings } from '@/i18n/useStrings';
import { type Id, sameId } from '@/lib/sameId';
import { goBack } from '@/navigation/navigate';
import { showAlert } from '@/platform/alert';

import * as api from './socialListsApi';

type Request<Data> = Action & { data: Data };
type Worker<Data> = (request: Request<Data>) => SagaIterator;

/** A failure is told by its action alone: the list shows it. */
function worker<Data, Answer>(
  load: (data: Data) => Promise<Answer>,
  succeeded: (answer: Answer) => Action,
  failed: (() => Action) | ((error: unknown) => Action),
): Worker<Data> {
  return function* ({ data }) {
    try {
      // A cancel stops the saga at this call, so the answer is never put. The promise itself is
      // not aborted and runs to its end.
      yield put(succeeded(yield call(() => load(data))));
    } catch (error) {
      // Reached when succeeded throws too, not just when the load fails.
      yield put(failed(error));
    }
  };
}

/**
 * Takes the place of a success creator, yet a deactivated member ends as a failure, which carries
 * undefined instead of an error.
 */
function showProfile(profile: { user: Member }): Action {
  if (!profile.user.isDeactivated) return social.getUserProfileByIdSuccess(profile);
  goBack();
  showAlert({ title: getStrings().profileDisabledTitle, message: getStrings().profileDisabled });
  return social.getUserProfileByIdFailed(undefined);
}

const getUserProfile = worker(api.fetchProfile, showProfile, social.getUserProfileByIdFailed);
const getProfileMeSaga = worker(api.fetchOwnProfile, social.getProfileMeSuccess, () =>
  social.getUserProfileByIdFailed(undefined),
);
const getFollowerByUserId = worker(
  api.fetchFollowers,
  social.getFollowersByUserIDSuccess,
  social.getFollowersByUserIDFailed,
);
const getFollowingByUserId = worker(
  api.fetchFollowings,
  social.getFollowingByUserIDSuccess,
  social.getFollowingByUserIDFailed,
);
const getChatUserCall = worker(
  api.fetchChatUsers,
  chatUsers.getChatUserListSuccess,
  chatUsers.getChatUserListFailed,
);
const loadMedia = worker(api.fetchMedia, social.getFennikMediaSuccess, social.getFennikMediaFailed);

function* getFennikMedia(request: Request<social.MediaRequest>): SagaIterator {
  // The worker catches its own failures, so the flag below is cleared after a failed load too,
  // though not after a cancelled one.
  yield call(loadMedia, request);
  if (request.data.callback) yield put(social.setLoadingGetMedia(false));
}

/** A first page starts the list anew, so what is still on its way belongs to another member or search. */
function* watchPages<Data extends PageRequest>(type: string, work: Worker<Data>): SagaIterator {
  const started: Task[] = [];
  while (true) {
    const request: Request<Data> = yield take(type);
    // splice(0) empties the array and hands its tasks to cancel. Later pages run side by side:
    // pages 2 and 3 may load together, and a new page 1 ends both. Finished tasks stay in the
    // array until then, and cancelling them does nothing.
    if (asksForFirstPage(request.data)) yield cancel(started.splice(0));
    // fork does not wait for the load, so the loop is back at take in time for the next request.
    started.push(yield fork(work, request));
  }
}

/** The latest profile wins, and one whose screen has closed is dropped. */
function* watchProfile(): SagaIterator {
  let latest: { userId: Id; task: Task } | undefined;
  while (true) {
    const request: Request<{ user_id: Id }> = yield take([
      social.getUserProfileById.type,
      social.dropUserProfileLoad.type,
    ]);
    const userId = request.data.user_id;
    const isDrop = request.type === social.dropUserProfileLoad.type;
    // A new request cancels the load before it, whichever member that was for. A drop must name
    // the same member: with 2 loading, a drop of 3 changes nothing.
    if (latest && (!isDrop || sameId(latest.userId, userId))) yield cancel(latest.task);
    if (!isDrop) latest = { userId, task: yield fork(getUserProfile, request) };
  }
}

/**
 * The forks are attached and loop without end, so watchLists does not finish by itself, and
 * cancelling it cancels the watchers with their loads.
 */
function* watchLists(): SagaIterator {
  yield fork(watchProfile);
  yield takeLatest(social.getProfileMe.type, getProfileMeSaga);
  yield fork(() => watchPages(social.getFennikMedia.type, getFennikMedia));
  yield fork(() => watchPages(social.getFollowersByUserID.type, getFollowerByUserId));
  yield fork(() => watchPages(social.getFollowingByUserID.type, getFollowingByUserId));
  yield fork(() =>
    watchPages<PageRequest & { search?: string }>(chatUsers.getChatUserList.type, getChatUserCall),
  );
}

/** The root saga. A reset cancels every load, so that no late answer fills the next member's lists. */
export function* watch(): SagaIterator {
  // The reset wins the race, which cancels watchLists, and the loop then starts fresh watchers for
  // the next member.
  while (true) yield race([call(watchLists), take([resetData.type, ACCOUNT_SWITCH_RESET])]);
}
