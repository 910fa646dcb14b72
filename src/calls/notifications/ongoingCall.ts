import { createStore } from '@/lib/createStore';

/** The notification that keeps a call, a meeting or a live going while the app is not in front. */
export const ONGOING_CALL = 'ongoing-call';

interface OngoingCall {
  /** Brings its screen back above all others. */
  show: () => void;
}

/** Who needs it, the newest last. */
export const ongoingCalls = createStore<readonly OngoingCall[]>([]);
