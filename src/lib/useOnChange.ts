import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `callback` each time `value` changes, but not for the first value. */
export function useOnChange(value: unknown, callback: () => unknown) {
  const last = useRef(value);
  const onChange = useEffectEvent(callback);

  useEffect(() => {
    if (last.current !== value) onChange();
    last.current = value;
  }, [value]);
}
