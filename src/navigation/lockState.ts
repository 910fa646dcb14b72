import { isWithin } from '@/lib/isWithin';

const LONG_ABSENCE_MS = 5 * 60 * 1000;

export interface LockState {
  /**
   * `open`: the member has proved who they are, or no lock is set up. `asking`: the app came back after
   * a long absence and the unlock prompt is undecided. `covered`: it was refused, and the lock lies over the app,
   * which is beneath as the member left it. `locked`: the app is empty, and the lock is its only screen.
   */
  status: 'open' | 'asking' | 'covered' | 'locked';
  /** How often the root has been mounted in this process. */
  starts: number;
  /** When the app went behind. Absent while it is in front. */
  leftAt?: number;
}

export type LockEvent =
  /** The root was mounted, by a new process or by one that had outlived its screens. */
  | { type: 'started' }
  | { type: 'left'; at: number }
  | { type: 'returned'; at: number }
  /** The prompt after a long absence ended. Without a lock, no answer keeps the member out. */
  | { type: 'answered'; mayPass: boolean }
  /** Whoever holds the phone cannot pass, and the app lets go of its screens. */
  | { type: 'gaveUp' }
  | { type: 'unlocked' }
  | { type: 'sessionEnded' };

/** Whether the lock lies over screens that are still there. */
export const isCovering = ({ status }: LockState) => status === 'asking' || status === 'covered';

export const INITIAL_LOCK_STATE: LockState = { status: 'locked', starts: 0 };

export function isLongAbsence({ leftAt }: LockState, now: number): boolean {
  return leftAt !== undefined && !isWithin(leftAt, LONG_ABSENCE_MS, now);
}

export function nextLockState(state: LockState, event: LockEvent): LockState {
  switch (event.type) {
    case 'left':
      return { ...state, leftAt: event.at };
    case 'returned': {
      const mustAsk = state.status === 'open' && isLongAbsence(state, event.at);
      return { ...state, status: mustAsk ? 'asking' : state.status, leftAt: undefined };
    }
    case 'answered':
      // A prompt that something else has overtaken decides nothing.
      return isCovering(state) ? { ...state, status: event.mayPass ? 'open' : 'covered' } : state;
    case 'gaveUp':
      return isCovering(state) ? { ...state, status: 'locked' } : state;
    case 'unlocked':
      return { ...state, status: 'open' };
    case 'started':
      return { status: 'locked', starts: state.starts + 1 };
    case 'sessionEnded':
      return { ...state, status: 'locked' };
  }
}
