import { goBack } from './navigate';
import { useMoveOn } from './useMoveOn';

/**
 * Goes back after slow work: at once, or when the member comes back to this screen from another one. A form that
 * stayed open could be sent a second time.
 */
export function useLeaveScreen() {
  const moveOn = useMoveOn();
  return () => moveOn(goBack);
}
