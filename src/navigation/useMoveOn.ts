import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/**
 * Goes on to another screen after slow work: at once, or when the member comes back to this one, should they have
 * gone elsewhere meanwhile.
 */
export function useMoveOn() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const waiting = useRef<() => void>(undefined);

  useEffect(() => {
    if (!isFocused) return;
    const move = waiting.current;
    waiting.current = undefined;
    move?.();
  }, [isFocused]);

  return (move: () => void) => {
    if (navigation.isFocused()) move();
    else waiting.current = move;
  };
}
